using GameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;

namespace Bench.Balance;

/// <summary>A trial that has been fought.</summary>
internal sealed record Fought(Trial Trial, Outcome Outcome);

/// <summary>All that was fought, and the sums that both the tables and the goals ask for.</summary>
internal sealed class Findings(GameSettingContext settings, IEnumerable<Fought> fights)
{
    private readonly ILookup<Question, Fought> _fights = fights.ToLookup(fight => fight.Trial.Question);

    public GameSettingContext Settings => settings;

    public IEnumerable<Fought> this[Question question] => _fights[question];

    public StageSetting StageOf(Fought fight) => settings.Stages.Find(fight.Trial.Stage)!;

    /// <summary>Each hero's part of the damage, beside the same companions.</summary>
    public Dictionary<HeroSetting, double> GetDamageShares() => this[Question.Hero]
        .GroupBy(fight => fight.Trial.Heroes[0])
        .ToDictionary(hero => settings.Heros.Find(hero.Key)!, hero => hero.Average(fight => fight.Outcome.DamageShares.GetValueOrDefault(hero.Key)));

    /// <summary>That part, measured by the median of the rarity. The companions, all of the lowest one, are left out.</summary>
    public Dictionary<HeroSetting, double> GetRelativeShares()
    {
        var shares = GetDamageShares();
        return shares.Where(hero => hero.Key.Rare > HeroRare.R).ToDictionary(
            hero => hero.Key, hero => hero.Value / Median(shares.Where(other => other.Key.Rare == hero.Key.Rare).Select(other => other.Value)));
    }

    public static double WonPercent(IEnumerable<Fought> fights) => Percent(fights, outcome => outcome.IsWon);

    public static double Percent(IEnumerable<Fought> fights, Func<Outcome, bool> holds) => 100 * fights.Average(fight => holds(fight.Outcome) ? 1.0 : 0);

    public static double WeakestStruckPercent(IEnumerable<Fought> fights) =>
        100.0 * fights.Sum(fight => fight.Outcome.WeakestStruck) / Math.Max(1, fights.Sum(fight => fight.Outcome.Choices));

    public static double MedianHpLeft(IEnumerable<Fought> fights) => Median(fights.Select(fight => fight.Outcome.HpLeft));

    private static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return (sorted[(sorted.Count - 1) / 2] + sorted[sorted.Count / 2]) / 2;
    }
}
