using GameCore.BattleGameCore;
using GameCore.MapGameCore;

namespace PracticeServer.Modules.Battle;

/// <summary>Writes a won battle into a player's record of the stage.</summary>
public static class StageRecord
{
    /// <param name="met">Which of the stage's goals were met, in their order.</param>
    public static BattleRate GetRate(IReadOnlyCollection<bool> met) =>
        // Without goals there is nothing to miss.
        met.Count == 0 ? BattleRate.S : (BattleRate)Math.Min((int)BattleRate.C + met.Count(isMet => isMet), (int)BattleRate.S);

    /// <returns>The goals that were met for the first time.</returns>
    public static int[] Update(StageData stage, BattleRate rate, IReadOnlyList<bool> met, DateTime now)
    {
        int[] before = [.. StageData.ReadGoals(stage.OpinionPass).Where(goal => goal.Value).Select(goal => goal.Key)];
        int[] all = [.. Enumerable.Range(0, met.Count).Where(i => met[i] || before.Contains(i))];
        stage.OpinionPass = string.Join('/', all.Select(i => $"{i}#1"));
        stage.Rate = Math.Max(stage.Rate, (byte)rate);
        stage.ClearCnt++;
        stage.FinishTime = now;
        stage.UpdateTime = now;
        return [.. all.Except(before)];
    }
}
