using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>
/// The price of an action. Whoever shows it, asks about it, tests or pays it asks here. A special takes its gauge, a tactic the
/// side's pool, and all others action points and perhaps blood.
/// </summary>
/// <param name="LeastRap">So many action points must be there, also for a skill that takes all of them.</param>
/// <param name="LeastAoyi">Badges let a special begin before its gauge is full. It takes the whole gauge all the same.</param>
public readonly record struct ActionCost(int Rap, int Aoyi, int Tactics, int Hp, int LeastRap, int LeastAoyi)
{
    /// <summary>What one go of up to a unit's move costs. Who has less can't walk.</summary>
    public const int RapOfAMove = 2;

    /// <param name="rapAfterWalk">The action points that are left when the skill is used.</param>
    public static ActionCost Of(BHero hero, BSkill skill, int rapAfterWalk) =>
        skill.xmlData is { } row ? Of(hero, row, skill.cBSKType, rapAfterWalk) : default;

    /// <inheritdoc cref="Of(BHero, BSkill, int)"/>
    public static ActionCost Of(BHero hero, SkillSetting row, BSKType kind, int rapAfterWalk)
    {
        if (kind == BSKType.SPSKill)
            return new ActionCost { Aoyi = hero.m_MaxAoyi, LeastAoyi = row.Cost - hero.BadgeAoyiSkillCost };
        if (kind == BSKType.TacticsSkill)
            return new ActionCost { Tactics = row.Cost };
        return new ActionCost
        {
            Rap = row.costType switch { CostType.Fixed => row.Cost, CostType.CostAllRAP or CostType.CostAllRapAoyiPower => rapAfterWalk, _ => 0 },
            Aoyi = row.costType == CostType.CostAllRapAoyiPower ? hero.m_MaxAoyi : 0,
            Hp = (int)(row.CostHpPercent * hero.TotalHPMax + row.CostHp),
            // The blow is multiplied by the points: without any it would be nothing.
            LeastRap = row.costType == CostType.CostAllRAP ? Math.Max(1, row.Cost) : row.Cost,
        };
    }

    public static int OfWalk(BHero hero, int steps) => steps > 0 ? RapOfAMove * (int)MathF.Ceiling(steps / (float)Math.Max(1, hero.TotalMove)) : 0;

    /// <summary>How far the gauge of a special or a tactic has come to what it needs; 100 for all other skills.</summary>
    public int PercentFull(int aoyi, uint tactics) =>
        LeastAoyi > 0 ? Math.Min(100, aoyi * 100 / LeastAoyi) : Tactics > 0 ? (int)Math.Min(100, tactics * 100 / Tactics) : 100;

    /// <summary>Whether the gauges pay for it. Blood is another question: a player may not spend the last drop.</summary>
    public bool IsCovered(int rap, int aoyi, uint tactics) => rap >= LeastRap && aoyi >= LeastAoyi && tactics >= Tactics;
}
