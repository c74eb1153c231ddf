/*
 * Prints the balance tables and goals to the console from a list of fought trials. Print groups
 * the fights by question once, and each section reads its part from that lookup, where a question
 * without fights gives an empty sequence. The small helpers below turn groups of fights into
 * percentages, medians and damage shares. Percent, Median and WeakestStruck give 0 for an empty
 * input, but Average, Min and Max throw, so the sections that use these need fights to work on.
 */
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;

namespace Bench.Balance;

/// <summary>The tables, each with its goals.</summary>
internal static class BalanceReport
{
    public static void Print(GameSettingContext settings, List<(Trial Trial, Outcome Outcome)> fights)
    {
        // A lookup and not a dictionary, since a missing question then yields nothing instead of
        // throwing.
        var byQuestion = fights.ToLookup(fight => fight.Trial.Question);
        Console.WriteLine($"balance: {fights.Count} battles, the computer on both sides");
        PrintStages(settings, byQuestion);
        PrintElements(settings, byQuestion);
        PrintHeroes(settings, byQuestion);
        PrintGoals(settings, byQuestion);
    }

    private static void PrintStages(GameSettingContext settings, ILookup<Question, (Trial Trial, Outcome Outcome)> fights)
    {
        Console.WriteLine("\nStages, with the usual party at the recommended level\n");
        Console.WriteLine($"{"stage",-38} {"level",5} {"won %",5} {"rounds",6} {"fallen",6} {"HP left %",9} {"weakest struck %",16} {"ward attacked/lost %",20}");
        // The level offset is part of the key, so a stage fought at several offsets gets a row for
        // each, and the level column can add the offset to the recommended level.
        foreach (var group in fights[Question.Stage].GroupBy(fight => (fight.Trial.Stage, fight.Trial.LevelsAbove), fight => fight.Outcome))
        {
            var stage = settings.Stages.Find(group.Key.Stage)!;
            // Stays blank if no battle of the group had somebody to protect. Otherwise both
            // percentages are taken of the whole group.
            var ward = group.Any(fight => fight.HasWard) ? $"{Percent(group, fight => fight.IsWardAttacked):0} / {Percent(group, fight => fight.IsWardLost):0}" : "";
            Console.WriteLine(
                $"{stage.Id} {stage.ShortName,-31} {stage.RecommendLv + group.Key.LevelsAbove,5} {Percent(group, fight => fight.IsWon),5:0} {group.Average(fight => fight.Rounds),6:0.0} "
                + $"{group.Average(fight => fight.Fallen),6:0.0} {Median(group.Select(fight => fight.HpLeft)),9:0} {WeakestStruck(group),16:0} {ward,20}");
        }
    }

    private static void PrintElements(GameSettingContext settings, ILookup<Question, (Trial Trial, Outcome Outcome)> fights)
    {
        Console.WriteLine("\nThe same party with other elements: won %, rounds, HP left %\n");
        // The rows come from the fights with the best element. Each of these stages needs fights
        // with the worst element too, because Describe averages them and Average throws on an
        // empty list.
        foreach (var stage in fights[Question.BestElement].Select(fight => fight.Trial.Stage).Distinct())
        {
            Console.WriteLine($"{stage} {settings.Stages.Find(stage)!.ShortName,-31} best {Describe(Question.BestElement)}   worst {Describe(Question.WorstElement)}");

            string Describe(Question question)
            {
                var own = fights[question].Where(fight => fight.Trial.Stage == stage).Select(fight => fight.Outcome).ToList();
                return $"{Percent(own, fight => fight.IsWon),3:0} {own.Average(fight => fight.Rounds),4:0.0} {own.Average(fight => fight.HpLeft),3:0}";
            }
        }
    }

    private static void PrintHeroes(GameSettingContext settings, ILookup<Question, (Trial Trial, Outcome Outcome)> fights)
    {
        Console.WriteLine("\nHeroes beside the same companions, and alone\n");
        Console.WriteLine($"{"hero",-10} {"rarity",6} {"won %",5} {"rounds",6} {"HP left %",9} {"damage %",8} {"of the rarity's median",22}   wins alone in");
        var shares = GetShares(fights);
        // Sorted by share of damage. Heroes without fights count as 0 and end up last, but still
        // get a row, as they may have fought alone.
        foreach (var hero in settings.Heros.Where(hero => hero.SortNum != 0).OrderByDescending(hero => shares.GetValueOrDefault(hero.Id)))
        {
            // The hero under test is the first of the trial's party; the companions follow.
            var own = fights[Question.Hero].Where(fight => fight.Trial.Heroes[0] == hero.Id).Select(fight => fight.Outcome).ToList();
            // The 54 blanks are as wide as the five columns they replace with the spaces between
            // them (5 + 6 + 9 + 8 + 22 and 4), so the last column stays in line. The shares are
            // only read for heroes who fought, as the indexer throws for others.
            var together = own.Count == 0 ? new string(' ', 54)
                : $"{Percent(own, fight => fight.IsWon),5:0} {own.Average(fight => fight.Rounds),6:0.0} {own.Average(fight => fight.HpLeft),9:0} "
                + $"{100 * shares[hero.Id],8:0} {(hero.Rare == HeroRare.R ? "" : $"{shares[hero.Id] / MedianOf(settings, shares, hero.Rare):0.00}"),22}";
            // A stage is fought many times, so Distinct names it once; a single win is enough to
            // be listed.
            var alone = fights[Question.Alone].Where(fight => fight.Trial.Heroes[0] == hero.Id && fight.Outcome.IsWon).Select(fight => fight.Trial.Stage).Distinct();
            Console.WriteLine($"{hero.Name,-10} {hero.Rare,6} {together}   {string.Join(' ', alone)}");
        }
    }

    /// <summary>Of those that the fights can answer.</summary>
    private static void PrintGoals(GameSettingContext settings, ILookup<Question, (Trial Trial, Outcome Outcome)> fights)
    {
        Console.WriteLine("\nGoals\n");
        // Split by type, because story and difficult stages have goals of their own.
        var stages = fights[Question.Stage].ToLookup(fight => settings.Stages.Find(fight.Trial.Stage)!.StageType);
        if (stages[StageType.Main_Simple].Any())
            Console.WriteLine($"\"Pick for me\" wins each story stage in at least {LeastWon(stages[StageType.Main_Simple]):0}% (goal 95)");
        foreach (var (chapter, goal) in new[] { (1, "65 to 85"), (2, "45 to 75") })
        {
            // Medians of battles, not of stages; a lost battle goes in with 0. With no fights in
            // the chapter, Median gives 0.
            var left = stages[StageType.Main_Simple].Where(fight => settings.Stages.Find(fight.Trial.Stage)!.Chapter == chapter).Select(fight => fight.Outcome.HpLeft);
            Console.WriteLine($"HP left, median of chapter {chapter}: {Median(left):0}% (goal {goal})");
        }
        // One line for each level offset, so that a rise from one to the next can be read off.
        foreach (var level in stages[StageType._Difficult].GroupBy(fight => fight.Trial.LevelsAbove))
            Console.WriteLine($"difficult stages are won in {LeastWon(level):0} to {MostWon(level):0}%, {level.Key} levels above their own (goal 40 to 80, rising)");
        if (fights[Question.WorstElement].Any())
        {
            // Lost battles count as 0 HP left, so defeats widen the gap as well as wounds do. If
            // the best element averages 70 and the worst 50, this prints 20.
            var lost = fights[Question.BestElement].Average(fight => fight.Outcome.HpLeft) - fights[Question.WorstElement].Average(fight => fight.Outcome.HpLeft);
            Console.WriteLine($"the worst element loses {lost:0} points of HP more than the best (goal 25), and wins each stage in at least {LeastWon(fights[Question.WorstElement]):0}% (goal 60)");
        }
        // The pattern skips the goal when no hero was tested beside companions.
        if (GetShares(fights) is { Count: > 0 } shares)
        {
            // Those of the lowest rarity are the companions, and so measured by each other.
            var (hero, ratio) = shares.Select(share => (Hero: settings.Heros.Find(share.Key)!, share.Value)).Where(share => share.Hero.Rare > HeroRare.R)
                .Select(share => (share.Hero, share.Value / MedianOf(settings, shares, share.Hero.Rare))).MaxBy(share => share.Item2);
            Console.WriteLine($"{hero.Name} deals {ratio:0.00} times the median damage of the rarity (goal 1.25)");
        }
        if (fights[Question.Alone].Any())
            Console.WriteLine($"alone, heroes win {Percent(fights[Question.Alone], fight => fight.Outcome.IsWon):0}% behind the third stage (goal 0)");
        Console.WriteLine($"with a weaker target in reach, the weakest is struck in {WeakestStruck(fights[Question.Stage].Select(fight => fight.Outcome)):0}% (goal 30)");
        // Here only the battles with somebody to protect are counted, whereas the stage table
        // divides by all in its row.
        foreach (var stage in fights[Question.Stage].Where(fight => fight.Outcome.HasWard).GroupBy(fight => fight.Trial.Stage, fight => fight.Outcome))
        {
            Console.WriteLine(
                $"whom {stage.Key} protects is attacked in {Percent(stage, fight => fight.IsWardAttacked):0}% (goal 50) "
                + $"and lost in {Percent(stage, fight => fight.IsWardLost):0}% (at most 20)");
        }
    }

    private static double LeastWon(IEnumerable<(Trial Trial, Outcome Outcome)> fights) => WonByStage(fights).Min();

    private static double MostWon(IEnumerable<(Trial Trial, Outcome Outcome)> fights) => WonByStage(fights).Max();

    /// <summary>
    /// One percentage for each stage, so a hard stage isn't hidden by easy ones: 10 of 10 and 6 of
    /// 10 give 100 and 60, and LeastWon gives 60, not 80. Min and Max throw without fights, so
    /// callers check first or pass a group.
    /// </summary>
    private static IEnumerable<double> WonByStage(IEnumerable<(Trial Trial, Outcome Outcome)> fights) =>
        fights.GroupBy(fight => fight.Trial.Stage).Select(stage => Percent(stage, fight => fight.Outcome.IsWon));

    /// <summary>
    /// The mean over a hero's battles of the part dealt by that hero. A battle without an entry
    /// counts as 0: 0.3, 0.5 and none give 0.27.
    /// </summary>
    private static Dictionary<uint, double> GetShares(ILookup<Question, (Trial Trial, Outcome Outcome)> fights) => fights[Question.Hero]
        .GroupBy(fight => fight.Trial.Heroes[0])
        .ToDictionary(hero => hero.Key, hero => hero.Average(fight => fight.Outcome.DamageShares.GetValueOrDefault(hero.Key)));

    /// <summary>
    /// The hero being measured is among those of the rarity, so the list isn't empty. With shares
    /// of 0.2, 0.3 and 0.5 the median is 0.3, and the last hero's ratio 1.67.
    /// </summary>
    private static double MedianOf(GameSettingContext settings, Dictionary<uint, double> shares, HeroRare rarity) =>
        Median(shares.Where(hero => settings.Heros.Find(hero.Key)!.Rare == rarity).Select(hero => hero.Value));

    /// <summary>
    /// Sums first and divides afterwards, so a battle with more choices weighs more: 1 of 2 and 3
    /// of 10 give 4 of 12, or 33%, not the mean of 40%. Without choices it is 0.
    /// </summary>
    private static double WeakestStruck(IEnumerable<Outcome> fights) => 100.0 * fights.Sum(fight => fight.WeakestStruck) / Math.Max(1, fights.Sum(fight => fight.Choices));

    /// <summary>
    /// Goes through the sequence twice. The divisor is at least 1, so nothing gives 0 and not NaN.
    /// </summary>
    private static double Percent<T>(IEnumerable<T> all, Func<T, bool> holds) => 100.0 * all.Count(holds) / Math.Max(1, all.Count());

    /// <summary>
    /// An even count takes the mean of the middle two: four values use indexes 1 and 2, five use
    /// index 2 twice.
    /// </summary>
    private static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted.Count == 0 ? 0 : (sorted[(sorted.Count - 1) / 2] + sorted[sorted.Count / 2]) / 2;
    }
}
