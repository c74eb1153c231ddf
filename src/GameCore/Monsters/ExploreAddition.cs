/*
 * XmlSerializer reads and writes the members by their XmlEnum text, and none by its own name.
 */
using System.Xml.Serialization;

namespace GameCore.MonstersGameCore;

/// <summary>The exploration that a monster helps.</summary>
public enum ExploreAddition : byte
{
    none = 0,

    [XmlEnum("所有探索項目")]
    AllExplore = 1,

    [XmlEnum("探索項目一")]
    Explore1 = 2,

    [XmlEnum("探索項目二")]
    Explore2 = 3,

    [XmlEnum("探索項目三")]
    Explore3 = 4,
}
