using System.Text;

namespace BattleSpace;

/// <remarks>The state of the rules, to tell whether two battles went the same way. Ids and all that is only shown stay out.</remarks>
public partial class BattleBase
{
    /// <summary>The same number for the same state, in every run of the program.</summary>
    public ulong StateHash() => DescribeState().Aggregate(14695981039346656037, (hash, letter) => (hash ^ letter) * 1099511628211);

    /// <summary>What <see cref="StateHash"/> is made of, a line for each unit.</summary>
    public string DescribeState()
    {
        var text = new StringBuilder($"round {m_nRound} {m_NowTurn} tactics {m_TeamTactics}");
        text.Append($" draws {Manager.BattleRandom.Draws} {Manager.MonsterRandom.Draws} {Manager.EnemyAppearRandom.Draws} {Manager.BoxRandom.Draws}");
        foreach (var unit in m_AllUnitList)
        {
            if (unit.m_BHero is not { } hero)
                continue;
            text.Append($"\n{unit.UnitType} {unit.HeroId} at {unit.m_Pos.x},{unit.m_Pos.y} {unit.aUnitMoveDirect}");
            text.Append($" hp {hero.m_HP} rap {hero.m_RAP} aoyi {hero.m_AoyiPower} done {unit.IsStandBy} caught {hero.Captured}");
            text.Append(" rests ").AppendJoin(',', hero.AllSkill.Select(skill => skill.nCD));
            text.Append(" buffs ").AppendJoin(',', hero.GetAliveBuffS().Select(buff => $"{buff.XID}:{buff.DurTime}:{buff.EffectValue}"));
        }
        return text.ToString();
    }
}
