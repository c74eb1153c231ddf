/*
 * Reads special values whose targets are spread over four parallel columns and joins them by
 * position into ValueGroups. OnLoadFinished does the joining, so it must run after the columns are
 * filled; until then each slot is null. GetTotalAmount sums over the joined slots and therefore
 * depends on that step.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

/// <summary>A value with a list of weighted targets; the four target columns are parallel.</summary>
[XmlSettingFile("special_value.xml")]
public class SpecialValueSetting : IIndexableSettingEntry<uint>
{
    private const int MaxTargets = 50;

    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("name")]
    public string Name = "";

    [XmlAttribute("sp_val")]
    public int SpecialValue;

    [XmlAttribute("effect_val")]
    public int EffectValue;

    [XmlAttribute("comment")]
    public string Comment = "";

    [XmlElement("tar_type")]
    public ObjType[]? TargetTypes;

    [XmlElement("tar_id")]
    public uint[]? TargetIds;

    [XmlElement("tar_prob")]
    public int[]? TargetProbs;

    [XmlElement("tar_num")]
    public int[]? TargetNums;

    /// <summary>A target stands at its own position; those of no type leave their slot empty.</summary>
    [XmlIgnore]
    public SpecialValueGroup?[] ValueGroups { get; private set; } = new SpecialValueGroup?[MaxTargets];

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        // A missing TargetNums does not end here: its null length differs from any count, so the
        // check below throws.
        if (Id == 0 || TargetTypes == null || TargetIds == null || TargetProbs == null)
            return false;
        var count = TargetTypes.Length;
        if (TargetIds.Length != count || TargetProbs.Length != count || TargetNums?.Length != count)
            throw new ArgumentException($"{this}.Name is Not Same Long. (row {Id} needs as many of each: it has {count} tar_type, {TargetIds.Length} tar_id, " +
                $"{TargetProbs.Length} tar_prob and {TargetNums?.Length ?? 0} tar_num)");
        // ValueGroups has a fixed length of MaxTargets, so a longer row would write past its end.
        if (count > MaxTargets)
            throw new ArgumentException($"{this}#{Id} has more than {MaxTargets} targets.");
        for (var i = 0; i < count; i++)
        {
            // Slots are not closed up: the types None, Item, None fill slot 1 and leave 0 and 2
            // null, so readers must expect gaps.
            if (TargetTypes[i] != ObjType.None)
                ValueGroups[i] = new SpecialValueGroup(TargetTypes[i], TargetIds[i], TargetProbs[i], TargetNums[i]);
        }
        return true;
    }

    /// <summary>
    /// Empty slots and negative amounts count as 0: amounts of 3 and -2 beside an empty slot give
    /// 3.
    /// </summary>
    public int GetTotalAmount() => ValueGroups.Sum(group => Math.Max(group?.TargetNum ?? 0, 0));
}
