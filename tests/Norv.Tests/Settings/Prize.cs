/*
 * One reward row of the prize table, kept in the group of its Rank, so several prizes may share
 * one.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace Norv.Tests.Settings;

[XmlSettingFile("prize.xml")]
public class Prize : IGroupingSettingEntry<uint>
{
    [XmlAttribute("rank")] public uint Rank;
    [XmlAttribute("item")] public uint Item;

    public uint GroupKey => Rank;

    public bool OnLoadFinished() => true;
}
