using BattleSpace;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>One use of a skill.</summary>
public class UseSkillData
{
    public BattleUnit? attacker;
    public List<BattleUnit> targetUnits = [];

    /// <summary>Who steps in for a target.</summary>
    public BattleUnit? guardUnit;

    public SkillSetting? useSkill;

    /// <summary>Where the skill is aimed.</summary>
    public BattleCell? SkillCenter;

    /// <summary>None when the skill is not one of the unit's own.</summary>
    public BSKType cBsktype;
}
