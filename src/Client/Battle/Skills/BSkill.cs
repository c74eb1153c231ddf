/*
 * Ties one skill of a unit to its settings row and answers questions about it from that row. The
 * constructors either look the row up by id or take it ready made; a missing row is only logged,
 * so the object exists in any case. The properties therefore read the row through a null check and
 * fall back to a neutral value. The rest counter nCD starts at 0 and is not changed here.
 */
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Assets.Modules.Battle;

/// <summary>A skill of one unit, and how long it still rests after its last use.</summary>
public class BSkill
{
    /// <summary>
    /// Without settings the lookup by id finds no row, and the texts that need settings come out
    /// empty.
    /// </summary>
    private readonly GameSettingContext? Settings;

    public BSKType cBSKType;
    public uint uXID;

    /// <summary>The place among the unit's skills.</summary>
    public int nIndex;

    /// <summary>Turns until the skill can be used again.</summary>
    public int nCD;

    public SkillSetting? xmlData;

    public BSkill(BSKType bskType, uint xid, int index, GameSettingContext? settings)
    {
        Settings = settings;
        cBSKType = bskType;
        uXID = xid;
        nIndex = index;
        xmlData = Settings?.Skills.Find(xid);
        // Id 0 passes without a warning; another id that has no row is logged, and the skill then
        // lives on fallbacks.
        if (xid != 0 && xmlData == null)
            EngineLog.Warning($"Load Skill#{new { xid, bskType, index }} setting of BSkill .ctor not found.");
    }

    /// <summary>
    /// Takes back what ToBData gave. The rest counter is not part of that data, so it starts at 0
    /// again.
    /// </summary>
    public BSkill(BSkillData skillData, GameSettingContext? settings)
        : this(skillData.BSKType, skillData.uXID, skillData.nIndex, settings)
    {
    }

    /// <summary>
    /// Takes the id from the row, or 0 without one. No index is passed, so nIndex stays 0.
    /// </summary>
    public BSkill(BSKType bskType, SkillSetting? skillSetting, GameSettingContext? settings)
    {
        Settings = settings;
        cBSKType = bskType;
        xmlData = skillSetting;
        uXID = skillSetting?.Id ?? 0;
        if (skillSetting == null)
            EngineLog.Warning($"Load Skill#{new { bskType }} setting of BSkill .ctor not found.");
    }

    public uint GroupId => xmlData?.GroupID ?? 0;

    public string pName => xmlData?.Name ?? "";

    public int nCost => xmlData?.Cost ?? 0;

    public int ShowCost => xmlData?.ShowCost(cBSKType) ?? 0;

    public string AreaPicName => xmlData?.AreaPicName() ?? "";

    public SkillElement Element => xmlData?.Element ?? SkillElement.None;

    public int CDTime => xmlData?.CDTime ?? 0;

    /// <summary>
    /// Without a row this is 1, as is the level, where cost and rest time fall back to 0.
    /// </summary>
    public uint CastDistance => xmlData?.CastDistance ?? 1;

    public uint Level => xmlData?.Level ?? 1;

    public SkillType SkillType => xmlData?.Skilltype ?? SkillType.ACTIVE;

    public SkillEffectTarget Target => xmlData?.aTarget ?? SkillEffectTarget.All;

    public string IconPath => xmlData?.IconPath() ?? "";

    public string SkillTypeWord => Settings == null ? "" : cBSKType.GetBSKTypeWord(Settings);

    /// <summary>Where the show of the skill lies, below the folder of all skills.</summary>
    public string SkillTimeLinePath => xmlData is { SkpicID: var id } ? $"{id / 100}/{id}/{id}" : "";

    public BSkillData ToBData => new() { BSKType = cBSKType, uXID = uXID, nIndex = nIndex };

    public HeroElement GetShowElement(HeroElement heroElement) => xmlData?.GetShowElement(heroElement) ?? HeroElement.None;

    public string GetSkillComment(DamageType damageType) =>
        xmlData == null || Settings == null ? "" : xmlData.GetSkillComment(damageType, cBSKType, Settings);
}
