/*
 * Measures the fights in Findings against fixed goals and prints a line for each, first for
 * stages, then heroes, then enemies. The averages and medians it borrows from Findings throw on no
 * fights, so each is guarded by a check or runs on a group, which has at least one.
 */
using GameCore.MapGameCore;
using static Bench.Balance.Findings;

namespace Bench.Balance;

/// <summary>What battles should be like. Goals that the chosen stages can't answer are left out.</summary>
internal static class Goals
{
    /// <summary>
    /// Ids of stages. One that is also among the leaders, such as 100206, gets both lines.
    /// </summary>
    private static readonly uint[] Reef = [100204, 100205, 100206];

    private static readonly uint[] Leaders = [100104, 100108, 100203, 100206, 100208];

    public static void Print(Findings all)
    {
        Console.WriteLine("\nGoals\n");
        PrintStages(all);
        PrintHeroes(all);
        PrintEnemies(all);
    }

    private static void PrintStages(Findings all)
    {
        // Only the story stages; the difficult ones have their own goal below.
        var story = all[Question.Stage].Where(fight => all.StageOf(fight).StageType == StageType.Main_Simple).ToList();
        if (story.Count > 0)
            Console.WriteLine($"\"Pick for me\" wins each story stage in at least {WonByStage(story).Min():0}% (goal 95)");
        foreach (var (chapter, goal) in new[] { (1, "65 to 85"), (2, "45 to 75") })
        {
            // The count is checked because the median of an empty list would throw.
            if (story.FindAll(fight => all.StageOf(fight).Chapter == chapter) is { Count: > 0 } fights)
                Console.WriteLine($"the median of the HP left in chapter {chapter} is {MedianHpLeft(fights):0}% (goal {goal})");
        }
        foreach (var fights in story.GroupBy(fight => fight.Trial.Stage))
        {
            if (Reef.Contains(fights.Key))
                Console.WriteLine($"on the reef, {fights.Key} leaves {MedianHpLeft(fights):0}% of the HP (goal 55 to 75)");
            if (Leaders.Contains(fights.Key))
                Console.WriteLine($"the leader of {fights.Key} leaves {MedianHpLeft(fights):0}% of the HP (goal 45 to 65) and is beaten in {WonPercent(fights):0}% (goal 90)");
        }
        // Each stage comes up once per battle, so Distinct keeps it from being counted again. This
        // looks at the layouts only, not at how the battles went.
        var repeated = story.Select(all.StageOf).Distinct().Where(stage => Openings.IsRepeated(all.Settings, stage)).Select(stage => stage.Id).ToList();
        Console.WriteLine($"{repeated.Count} story battles begin from the same cells as the one before (goal 0) {string.Join(' ', repeated)}");
        foreach (var fights in all[Question.Stage].Where(fight => all.StageOf(fight).StageType == StageType._Difficult).GroupBy(fight => fight.Trial.LevelsAbove))
        {
            // The range runs over stages, not battles: stages won in 4 of 10 and 7 of 10 print as
            // 40 to 70. Kept as a list because it is read twice.
            var won = WonByStage(fights).ToList();
            Console.WriteLine($"{fights.Key} levels above their own, difficult stages are won in {won.Min():0} to {won.Max():0}% (goal 40 to 80, then rising)");
        }
        if (all[Question.WorstElement].Any())
        {
            // A lost battle enters with 0 HP, so the price includes defeats. Both questions need
            // fights, though only the worst element is checked.
            var price = all[Question.BestElement].Average(fight => fight.Outcome.HpLeft) - all[Question.WorstElement].Average(fight => fight.Outcome.HpLeft);
            Console.WriteLine($"the worst element costs {price:0} points of HP more than the best (at most 25)");
            Console.WriteLine($"and wins each stage in at least {WonByStage(all[Question.WorstElement]).Min():0}% (goal 60)");
        }
    }

    private static void PrintHeroes(Findings all)
    {
        // MaxBy would throw on an empty dictionary, which is what remains when no hero above the
        // lowest rarity was tested.
        if (all.GetRelativeShares() is { Count: > 0 } shares)
        {
            var (hero, ratio) = shares.MaxBy(hero => hero.Value);
            Console.WriteLine($"{hero.Name} deals {ratio:0.00} times the median damage of the rarity, and nobody more (goal 1.25)");
        }
        if (all[Question.Alone].Any())
            Console.WriteLine($"behind the gentle stages, a hero alone wins {WonPercent(all[Question.Alone]):0}% (goal 0)");
    }

    private static void PrintEnemies(Findings all)
    {
        // Taken over all choices together, and 0 if there were none.
        Console.WriteLine($"with a weaker target in reach, enemies strike the weakest in {WeakestStruckPercent(all[Question.Stage]):0}% (goal 30)");
        // Battles without somebody to protect are left out, so the percentages are of those where
        // it could happen.
        foreach (var fights in all[Question.Stage].Where(fight => fight.Outcome.HasWard).GroupBy(fight => fight.Trial.Stage))
        {
            Console.WriteLine(
                $"whom {fights.Key} protects is attacked in {Percent(fights, fight => fight.IsWardAttacked):0}% (goal 50) "
                + $"and falls in {Percent(fights, fight => fight.IsWardLost):0}% (at most 20)");
        }
        foreach (var fights in all[Question.Unguarded].GroupBy(fight => fight.Trial.Stage))
        {
            // A defeat counts only if somebody of the party still stands, which rules out a party
            // that was wiped out, and only up to round six. The party holds its place here, as
            // Fight gives it the standing plan.
            var taken = Percent(fights, fight => fight is { IsWon: false, IsPartyStanding: true, Rounds: <= 6 });
            Console.WriteLine($"unguarded, the mark of {fights.Key} is taken within six rounds in {taken:0}% (goal 75)");
        }
    }

    /// <summary>
    /// One percentage for each stage. It is empty without fights, and Min or Max would then throw,
    /// so callers make sure of some.
    /// </summary>
    private static IEnumerable<double> WonByStage(IEnumerable<Fought> fights) => fights.GroupBy(fight => fight.Trial.Stage).Select(WonPercent);
}
