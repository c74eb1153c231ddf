/*
 * Places an event between two areas, as a row of event_point.xml. The type tells a battle, a
 * dialogue and an item pickup apart, while the two parameters are kept as plain numbers that this
 * class does not interpret.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>Something that waits on the road between two areas.</summary>
[XmlSettingFile("event_point.xml")]
public class EventPointSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("groupid")] public uint GroupId;
    [XmlAttribute("icon")] public string Icon = "";
    [XmlAttribute("premainflag")] public uint PreMainFlag;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("from")] public uint FromStageArea;
    [XmlAttribute("to")] public uint ToStageArea;
    [XmlAttribute("type")] public EventType EventPointType;
    [XmlAttribute("param1")] public uint Param1;
    [XmlAttribute("param2")] public uint Param2;

    [XmlIgnore]
    public uint Index => Id;

    public enum EventType : byte
    {
        /// <summary>
        /// Also the value when the attribute is missing.
        /// </summary>
        None = 0,
        [XmlEnum("戰鬥")] BattleEvent = 1,
        [XmlEnum("對話")] DialogEvent = 2,
        [XmlEnum("獲得道具")] GetItemEvent = 3,
    }

    /// <summary>
    /// Checks the id only, so a row of type None still passes.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[eventpoint#{Id} ]";
}
