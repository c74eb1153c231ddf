/*
 * Prints the tables from Findings to the console: stages, three comparisons of two questions, then
 * heroes. Each row is a group of fights reduced to percentages, means or a median. PrintPairs
 * serves all three comparisons, so a new one only needs a title and two questions.
 */
using static Bench.Balance.Findings;

namespace Bench.Balance;

/// <summary>How each stage and each hero did.</summary>
internal static class Tables
{
    public static void Print(Findings all)
    {
        PrintStages(all);
        PrintPairs(all, "The same party with other elements", ("best", Question.BestElement), ("worst", Question.WorstElement));
        PrintPairs(all, "Two parties of different build", ("holds a line", Question.Line), ("strikes from afar", Question.Afar));
        // The rush comes first because the first question decides which stages get a row.
        PrintPairs(all, "The usual party without a plan, and as usual", ("only runs at the nearest", Question.Rush), ("with skills and cures", Question.Stage));
        PrintHeroes(all);
    }

    private static void PrintStages(Findings all)
    {
        Console.WriteLine("\nStages, with the usual party\n");
        Console.WriteLine($"{"stage",-38} level won % rounds fallen HP left % weakest struck % ward attacked/lost %");
        // A stage fought at several level offsets gets a row for each of them.
        foreach (var fights in all[Question.Stage].GroupBy(fight => (fight.Trial.Stage, fight.Trial.LevelsAbove)))
        {
            var stage = all.StageOf(fights.First());
            // Blank unless a battle of the row had somebody to protect.
            var ward = fights.Any(fight => fight.Outcome.HasWard) ? $"{Percent(fights, fight => fight.IsWardAttacked):0} / {Percent(fights, fight => fight.IsWardLost):0}" : "";
            Console.WriteLine(
                $"{stage.Id} {stage.ShortName,-31} {stage.RecommendLv + fights.Key.LevelsAbove,5} {WonPercent(fights),5:0} {Rounds(fights),6:0.0} "
                + $"{fights.Average(fight => fight.Outcome.Fallen),6:0.0} {MedianHpLeft(fights),9:0} {WeakestStruckPercent(fights),16:0} {ward,20}");
        }
    }

    private static void PrintPairs(Findings all, string title, (string Name, Question Question) one, (string Name, Question Question) other)
    {
        Console.WriteLine($"\n{title}: won %, rounds, HP left %\n");
        foreach (var fights in all[one.Question].GroupBy(fight => fight.Trial.Stage))
        {
            // Matched by stage alone, so fights at different level offsets fall together. Each
            // stage of the first question needs fights of the second, since Describe averages them
            // and would throw on none.
            var others = all[other.Question].Where(fight => fight.Trial.Stage == fights.Key);
            Console.WriteLine($"{fights.Key} {all.StageOf(fights.First()).ShortName,-31} {one.Name} {Describe(fights)}   {other.Name} {Describe(others)}");
        }

        // The HP here is a mean, unlike the median in the stage table, so the two can differ for
        // the same fights.
        static string Describe(IEnumerable<Fought> fights) => $"{WonPercent(fights),3:0} {Rounds(fights),4:0.0} {HpLeft(fights),3:0}";
    }

    private static void PrintHeroes(Findings all)
    {
        Console.WriteLine("\nHeroes beside the same companions, and alone\n");
        Console.WriteLine("hero       rarity won % rounds HP left % damage % of the median   wins alone in");
        // Holds no heroes of the lowest rarity, so the lookup below fails for them and leaves
        // their column blank.
        var relative = all.GetRelativeShares();
        // Rows exist only for heroes tested beside companions, the largest share first.
        foreach (var (hero, share) in all.GetDamageShares().OrderByDescending(hero => hero.Value))
        {
            var fights = all[Question.Hero].Where(fight => fight.Trial.Heroes[0] == hero.Id);
            // Stages that the hero won alone at least once, each named once.
            var alone = all[Question.Alone].Where(fight => fight.Trial.Heroes[0] == hero.Id && fight.Outcome.IsWon).Select(fight => fight.Trial.Stage).Distinct();
            Console.WriteLine(
                $"{hero.Name,-10} {hero.Rare,6} {WonPercent(fights),5:0} {Rounds(fights),6:0.0} {HpLeft(fights),9:0} {100 * share,8:0} "
                + $"{(relative.TryGetValue(hero, out var ratio) ? $"{ratio:0.00}" : ""),13}   {string.Join(' ', alone)}");
        }
    }

    private static double Rounds(IEnumerable<Fought> fights) => fights.Average(fight => fight.Outcome.Rounds);

    /// <summary>
    /// Lost battles pull the mean down with their 0: 60 and a defeat give 30.
    /// </summary>
    private static double HpLeft(IEnumerable<Fought> fights) => fights.Average(fight => fight.Outcome.HpLeft);
}
