/*
 * A unit row that covers the kinds of members a table can have: numbers, text, an enum, a list
 * within one attribute and repeated child elements. Two files feed the same table, and Index gives
 * the key that must be unique across both.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace Norv.Tests.Settings;

[XmlSettingFile("unit.xml")]
[XmlSettingFile("unit_more.xml", "unit")]
public class Unit : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("speed")] public float Speed;
    [XmlAttribute("kind")] public UnitKind Kind;
    [XmlAttribute("skills")] public uint[] Skills = [];
    [XmlElement("step")] public Step[] Steps = [];

    public uint Index => Id;

    /// <summary>
    /// Returning false drops the row from the table, as happens to a row without an id.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public enum UnitKind : byte
    {
        /// <summary>
        /// The XML must use this name instead of Knight. A row without a kind is a Knight too,
        /// because that is the value 0.
        /// </summary>
        [XmlEnum("騎士")] Knight,
        Archer,
    }

    public class Step
    {
        [XmlAttribute("x")] public int X;
        [XmlAttribute("y")] public int Y;
    }
}
