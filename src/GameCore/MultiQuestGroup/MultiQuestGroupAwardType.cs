/*
 * Lists the kinds of award, with the Chinese words that stand for them in XML.
 */
using System.Xml.Serialization;

namespace GameCore.MultiQuestGroupGameCore;

public enum MultiQuestGroupAwardType : byte
{
    None = 0,
    [XmlEnum("道具")] Item = 1,
    [XmlEnum("英雄")] Hero = 2,
    [XmlEnum("魔獸")] Monster = 3,
}
