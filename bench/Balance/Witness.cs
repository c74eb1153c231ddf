using Assets.Modules.Battle;
using BattleSpace;

namespace Bench.Balance;

/// <summary>Sees who hurts whom, and whom the enemies choose.</summary>
internal sealed class Witness
{
    private readonly BattleBase _battle;
    private readonly Dictionary<Guid, int> _hp = [];
    private readonly Dictionary<uint, long> _damage = [];

    /// <summary>For each enemy that had a choice in this round, the weakest of those whom it could reach.</summary>
    private readonly Dictionary<Guid, (int Round, BattleUnit? Weakest)> _choices = [];

    private BattleUnit? _attacker;

    public Witness(BattleBase battle)
    {
        _battle = battle;
        battle.OnSetBattleWndInfoUnit += LookAround;
        battle.OnUnitSkillPos += (attacker, _, _) =>
        {
            CountDamage();
            _attacker = attacker;
        };
        battle.OnCtrlStateChange += () =>
        {
            CountDamage();
            _attacker = null;
        };
    }

    public int Choices { get; private set; }

    public int WeakestStruck { get; private set; }

    public HashSet<BattleUnit> Attacked { get; } = [];

    public Dictionary<uint, double> GetDamageShares() => _damage.ToDictionary(part => part.Key, part => (double)part.Value / Math.Max(1, _damage.Values.Sum()));

    /// <summary>All that changed since the last look is the work of whoever acted.</summary>
    private void CountDamage()
    {
        foreach (var unit in _battle.AllUnitList)
        {
            var lost = _hp.GetValueOrDefault(unit.m_UniqueId, unit.m_BHero!.m_HP) - unit.m_BHero.m_HP;
            _hp[unit.m_UniqueId] = unit.m_BHero.m_HP;
            if (lost <= 0 || _attacker == null || _attacker.UnitType == unit.UnitType)
                continue;
            if (_attacker.UnitType == UnitType.Player)
                _damage[_attacker.HeroId] = _damage.GetValueOrDefault(_attacker.HeroId) + lost;
            else
                CountStrike(_attacker, unit);
        }
    }

    private void CountStrike(BattleUnit attacker, BattleUnit target)
    {
        Attacked.Add(target);
        if (_choices.TryGetValue(attacker.m_UniqueId, out var choice) && choice.Weakest == target)
        {
            WeakestStruck++;
            _choices[attacker.m_UniqueId] = choice with { Weakest = null };
        }
    }

    /// <summary>At an enemy's first action in a round: could it choose between the nearest and somebody weaker?</summary>
    private void LookAround(BattleUnit unit)
    {
        if (unit.UnitType != UnitType.Enemy || (_choices.TryGetValue(unit.m_UniqueId, out var last) && last.Round == _battle.m_nRound))
            return;
        var targets = _battle.AllAliveUnits.Where(other => other.UnitType == UnitType.Player && _battle.Threatens(unit, other.m_Pos)).ToList();
        var nearest = targets.MinBy(target => SkillAreas.VerticalDistance(unit.m_Pos, target.m_Pos));
        var weakest = targets.MinBy(target => target.m_BHero!.m_HP);
        _choices[unit.m_UniqueId] = (_battle.m_nRound, weakest == nearest ? null : weakest);
        if (weakest != nearest)
            Choices++;
    }
}
