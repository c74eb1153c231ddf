using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <summary>
/// What a planned action will come to if nobody hits critically. Whoever may strike back does so, but a friend counts only
/// if he joins in for certain, so that it promises too little rather than too much. It asks the rules of the action itself
/// and draws nothing. The attacker must stand where it acts from.
/// </summary>
public sealed class Forecast
{
    private readonly BattleBase _battle;

    /// <param name="results">What the skill does to each of its targets.</param>
    public Forecast(BattleBase battle, BattleUnit attacker, BSkill skill, IReadOnlyList<DefenderInfo> results, GridPos aim)
    {
        (_battle, Skill) = (battle, skill);
        var (row, user) = (skill.xmlData!, attacker.m_BHero!);
        var main = results.FirstOrDefault(result => result.Control!.m_Pos == aim) ?? results.FirstOrDefault(result => result.Control == battle.m_NowFocusTarget) ?? results[0];
        var target = main.Control!;
        ElementScale = BattleCalcs.GetElementScale(battle.m_Settings, (int)skill.GetShowElement(user.Element), (int)target.m_BHero!.Element);

        // Nobody joins in or answers a skill that spreads. Friends can join in one that hits several in a line, but don't promise it.
        var isDuel = results.Count == 1 && row.SpreadRange == 0;
        var supporters = battle.AllAliveUnits
            .Where(unit => isDuel && row.Atktype == AtkType.Dmg && battle.MaySupport(unit, attacker, target) && battle.AttackOf(unit, target) != null).ToList();
        Supporters = [.. supporters.Select(unit => (unit, battle.HeightOf(unit.m_Pos)))];
        var blood = ActionCost.Of(user, skill, user.m_RAP).Hp;
        var targetHp = HpAfter(target, supporters.Where(unit => unit.m_BHero!.SurelySupports).Sum(unit => BlowOf(unit, target)));
        var isAnswered = isDuel && targetHp > 0 && battle.CheckCanCounter(attacker, target, true) && battle.AttackOf(target, attacker) != null;
        var counter = isAnswered ? target.m_BHero.GetSkill(BSKType.AtkSkill) : null;

        Attacker = SideOf(attacker, HpAfter(attacker, counter == null ? 0 : BlowOf(target, attacker)), skill, target, counter);
        Target = SideOf(target, targetHp, counter, attacker, skill);
        Others = [.. results.Where(result => result != main).Select(result => (result, HpAfter(result.Control!, 0), battle.HeightOf(result.Control!.m_Pos)))];

        // Who uses a skill may be one of its targets.
        int HpAfter(BattleUnit unit, long answers) => BattleCalcs.GetHpAfter(
            unit.m_BHero!, answers + results.Where(result => result.Control == unit).Sum(result => result.HpChange), unit == attacker ? blood : 0);
    }

    public BSkill Skill { get; }

    public Side Attacker { get; }

    public Side Target { get; }

    /// <summary>Above 1 the elements favour the attacker.</summary>
    public float ElementScale { get; }

    public List<(BattleUnit Unit, int Height)> Supporters { get; }

    /// <summary>The other targets of the skill.</summary>
    public List<(DefenderInfo Result, int HpAfter, int Height)> Others { get; }

    private long BlowOf(BattleUnit unit, BattleUnit target) => unit.m_BHero!.GetSkill(BSKType.AtkSkill)?.xmlData is { } attack
        ? _battle.m_BattleCalc.CalculateAttackResult(_battle, unit, unit.m_Pos, attack, false, [target])[0].HpChange
        : 0;

    private Side SideOf(BattleUnit unit, int hpAfter, BSkill? skill, BattleUnit opponent, BSkill? theirs) => new(
        unit.m_BHero!, hpAfter, _battle.HeightOf(unit.m_Pos), skill,
        skill?.xmlData is { } row ? CritPercentOf(unit, opponent, row) : 0, theirs?.xmlData?.CriticalRate > 0);

    /// <summary>Cut to a whole number, but 8% and 1% are 9%, though their sum lies a trace below.</summary>
    private int CritPercentOf(BattleUnit unit, BattleUnit opponent, SkillSetting skill) =>
        (int)MathF.Round(_battle.m_BattleCalc.GetCritChance(_battle, unit, opponent, skill) * 100, 3);

    /// <param name="Skill">None for a target that does not strike back.</param>
    /// <param name="IsExposed">The opponent's skill has a critical rate of its own.</param>
    public sealed record Side(BHero Unit, int HpAfter, int Height, BSkill? Skill, int CritPercent, bool IsExposed);
}
