/*
 * Lets the player sweep the stage again from the result screen. ShowButtons decides which buttons
 * the stage offers, OpenSkipWnd asks for a number of runs, and Skip sends them off. A finish
 * message comes in through recvBattleFinish, which renews the ticket count and hands the answer to
 * SkipResultWnd.
 */
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.World;

namespace BattleSpace;

// Winning the stage again without playing it.
public sealed partial class BattleResult
{
    [Wired] private Button DropSkipBtn = null!;
    [Wired] private SceneObject DropSkipBlock = null!;
    [Wired] private Text SkipItemCount = null!;

    public void UpdateSkipItemCount() => SkipItemCount.Content = $"{StageExtensions.SkipTickets}";

    private void ShowButtons(StageSetting stage)
    {
        // A missing or unreadable setting turns sweeps off; 0 turns them on, and another number
        // does so only if a stage has that id.
        var hasSweeps = uint.TryParse(Settings.SysValS.Find((uint)SysValSetting.ID.BattleSkipPreStage)?.pSpVal, out var gate)
            && (gate == 0 || Settings.Stages.Find(gate) != null);
        var mayGoOn = stage.GetAttemptsLeft(MapManager.GetStage(stage.Id)) != 0;
        DropSkipBtn.Object.Active = mayGoOn && hasSweeps && stage.StageType is not (StageType.Main_Simple or StageType.Quest_Stage or StageType.Dungeon);
        DropSkipBlock.Active = StageExtensions.FindOpenPreStage() != null;
        DropLaunchBtn.Object.Active = mayGoOn && stage.StageType is not (StageType.Main_Simple or StageType.PVP or StageType.Dungeon);
        UpdateSkipItemCount();
    }

    private void OpenSkipWnd()
    {
        // The callback keeps this stage, so the count goes to it even if StageSetting changes
        // meanwhile.
        if (StageSetting is { } stage && stage.CheckSweep())
            SkipWnd.Open(stage, MapManager.GetStage(stage.Id), count => Skip(stage, count));
    }

    private void Skip(StageSetting stage, int count) =>
        Ask<M2C_BattleFinish>(() => MapManager.SendBattleSkip(stage.Id, (uint)count, 0, stage.GetEnemyAppearProbs()));

    private void recvBattleFinish(M2C_BattleFinish reply)
    {
        // Both branches only log: an error result goes on to SkipResultWnd too.
        if (reply.Result is BattleFinishResult.Win or BattleFinishResult.Lose or BattleFinishResult.Retreat)
            EngineLog.Info($"Battle {reply.Result}");
        else
            EngineLog.Error($"Battle Error: {reply.Result}");
        UpdateSkipItemCount();
        SkipResultWnd.Answer(reply);
    }
}
