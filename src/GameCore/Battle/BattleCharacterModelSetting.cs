/*
 * Holds one row of herosd_3d.xml, found by its id: the offsets and the scale of a unit's model.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

/// <summary>Where a unit's 3D model stands on its cell.</summary>
[XmlSettingFile("herosd_3d.xml")]
public class BattleCharacterModelSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("ox")] public float OffsetX;
    [XmlAttribute("oy")] public float OffsetY;
    [XmlAttribute("oz")] public float OffsetZ;
    /// <summary>
    /// Stays 0, not 1, when the attribute is missing.
    /// </summary>
    [XmlAttribute("scale")] public float Scale;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Id 0 is what a row without an id keeps, so it reports false.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[herosd_3d#{Id} ]";
}
