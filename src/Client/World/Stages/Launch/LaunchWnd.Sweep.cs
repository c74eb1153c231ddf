using System.Collections;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.World;

namespace MapSpace;

// Winning a stage again without playing it.
public sealed partial class LaunchWnd
{
    private const uint ToShopString = 3109;

    /// <summary>All that the player sees of the window; it gives way to the choice of the count.</summary>
    [Wired] private SceneObject Face = null!;

    [Wired] private Button SkipBtn = null!;
    [Wired] private SceneObject SkipBlock = null!;
    [Wired] private Text SkipItemCount = null!;

    public void AlertForGoToShop() =>
        AlertYesNo.Create(null, Settings.Strings.Format(ToShopString, Settings.GetString(StageExtensions.NoTicketString)), okFunc: () => Routine.StartFree(GoToShop()));

    private static IEnumerator GoToShop()
    {
        // This window, and the lists and prompts that led to it, would stand before the shop.
        while (WindowHost.Find<Popup>() is { } popup)
            popup.Close(null);
        yield return MainScreen.Instance?.MapWnd?.CloseStagePage();
        if (MainScreen.Instance is not { } screen)
            yield break;
        // The adventure menu and the event switch the side pages off, and are not left by their own way back.
        screen.SetInterfaceAction(true);
        screen.OpenShopWndForExtensions();
    }

    private void ShowSkip(StageSetting stage)
    {
        SkipBtn.Object.Active = stage.StageType != StageType.Main_Simple;
        SkipBlock.Active = !m_StageData.CanSkip();
        SkipItemCount.Content = $"{StageExtensions.SkipTickets}";
    }

    private void OpenSkipWnd()
    {
        if (m_StageSetting is not { } stage)
            return;
        if (!m_StageData.CanSkip())
            AlertMessage.Create(stage.DescribeSweepNeed());
        else if (StageExtensions.FindOpenPreStage() is { } first)
            AlertMessage.Create(Settings.Format(StageExtensions.PreStageString, first.Name));
        else if (StageExtensions.CheckStage(stage, m_MapManager, useSkipTicked: true, AlertForGoToShop) && Stamina.Check(stage.GetCostAp()))
            Face.Active = SkipWnd.Open(stage, m_StageData, count => Skip(stage, count), ShowFace) == null;
    }

    private void ShowFace()
    {
        Face.Active = true;
        ShowWnd(true);
    }

    private void Skip(StageSetting stage, int count)
    {
        var request = Ask<M2C_BattleFinish>(
            () => m_MapManager.SendBattleSkip(stage.Id, (uint)count, m_TargetMaterialItemId, stage.GetEnemyAppearProbs()), _ => Close(), ShowFace);
        if (request == null)
            ShowFace();
    }
}
