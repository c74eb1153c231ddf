using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>One fighter on the board: its model, its place and its side.</summary>
public partial class BattleUnit : Component
{
    public Guid UniqueId => m_UniqueId;

    /// <summary>The unit that defeated this one.</summary>
    public Guid KilledGuid { get; set; }

    /// <summary>An event of the stage is playing with the unit.</summary>
    public bool m_IsEventing { get; set; }

    public UnitType UnitType { get; private set; }

    /// <summary>The unit has ended its actions for this turn.</summary>
    public bool IsStandBy { get; set; }

    /// <summary>On each side, the lowest acts first.</summary>
    public uint ActionOrder { get; private set; }

    public uint HeroId => m_BHero?.uHeroID ?? 0;

    public ForceType MoveType => m_BHero?.UnitMoveType ?? ForceType.Army;

    public bool IsAlive => m_BHero is { m_HP: > 0 };

    /// <summary>Nothing is left to do for the unit in this turn. A full special gauge is worth an action of its own.</summary>
    public bool IsEnd => m_BHero == null || IsStandBy || CannotAction || IsSpent;

    public bool CannotMove => m_BHero?.CannotMove == true;

    public bool CannotAction => m_BHero?.CannotAction == true;

    public bool CannotSkill => m_BHero?.CannotSkill == true;

    public bool CanCapture => UnitType == UnitType.Enemy && m_BHero is { MonsterId: not 0 } && IsAlive;

    public bool Captured => m_BHero?.Captured == true;

    public bool HasFullAoyi => m_BHero is { m_MaxAoyi: > 0 } hero && hero.m_AoyiPower >= hero.m_MaxAoyi;

    private bool IsSpent => !HasMoveRAP() && !HasFullAoyi;

    public void ChangeUnitType(UnitType type) => UnitType = type;

    public void SetActionOrder(uint actionOrder) => ActionOrder = actionOrder;

    /// <summary>Whether the unit is one that the battle's end depends on.</summary>
    public bool IsSpecificDead(BHero.DataType dataType, int heroId) => m_BHero?.dataType == dataType && HeroId == heroId;

    public bool HasMoveRAP() => m_BHero is { m_RAP: >= ActionCost.RapOfAMove };

    /// <param name="nMovedCost">What a move before the attack changes; 0 or less.</param>
    public bool HasATKRAP(int nMovedCost) => m_BHero?.GetSkill(BSKType.AtkSkill) is { } attack && HasSkillRAP(attack, nMovedCost, 0);

    /// <param name="nTactic">What the side has gathered for tactics.</param>
    /// <inheritdoc cref="HasATKRAP"/>
    public bool HasSkillRAP(BSkill bskill, int nMovedCost, uint nTactic)
    {
        if (m_BHero is not { } hero)
            return false;
        var rap = Math.Max(0, hero.m_RAP + nMovedCost);
        return ActionCost.Of(hero, bskill, rap).IsCovered(rap, hero.m_AoyiPower, nTactic);
    }

    public override string ToString() => $"{base.ToString()} {new { m_Pos, m_BHero, m_UniqueId }}";
}
