/*
 * Shows the reply to a sweep and lets the same stage be swept again. Answer opens the window only
 * for a won sweep and sends other results to the stage checks or an alert. SetData then keeps the
 * reply, fills the panel and starts the reveal, during which closing and sweeping again do
 * nothing. The list of all drops and the sweep dialog take the panel's place through
 * ShowWnd(false), and ShowWnd(true) brings it back.
 */
using Assets.Modules.Maps;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using ItemSpace;
using MapSpace;
using Vyr.Engine;
using Vyr.World;

namespace BattleSpace;

/// <summary>What a sweep has brought, after a short show of it. From here the stage can be swept again.</summary>
[Window("GUI/BattleResult/SkipResultWnd", Stacks = true)]
public sealed partial class SkipResultWnd : Popup
{
    private const float FadeTime = 0.25f;
    private const string Refused = "The sweep could not be made.";

    [Wired("Panel")] private TweenAlpha TwnA = null!;
    [Wired] private Text Title = null!;
    [Wired] private SceneObject TargetMaterial = null!;
    [Wired] private Image TargetMaterialRarity = null!;
    [Wired] private Image TargetMaterialIcon = null!;
    [Wired] private Text TargetMaterialCount = null!;
    [Wired] private TotalSkipResultObj m_TotalSkipResultObj = null!;
    [Wired] private Button ExitBtn = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired] private SceneObject SkipBlock = null!;
    [Wired] private Template TotalSkipResultDetailPrefab = null!;

    private M2C_BattleFinish _reply = null!;
    private StageSetting? m_StageSetting;
    private Routine? _reveal;

    public bool IsRevealing => _reveal is { IsRunning: true };

    /// <summary>For the screens from which sweeps are sent: shows what an answer brings, if it is that of a sweep.</summary>
    public static void Answer(M2C_BattleFinish reply)
    {
        if (!reply.Skip)
            return;
        if (reply.Result == BattleFinishResult.Win)
            WindowHost.Open<SkipResultWnd>()?.SetData(reply);
        else if (reply.Result == BattleFinishResult.SaveGetItemFaulted)
            StageExtensions.CheckStageDo(BattleStartResult.BadgeCountIsMax);
        else if (reply.Result == BattleFinishResult.StageNotOpen)
            StageExtensions.CheckStageDo(BattleStartResult.StageNotOpen);
        else
            AlertMessage.Create(Refused);
    }

    public void SetData(M2C_BattleFinish reply)
    {
        _reply = reply;
        Service<Network>().ConfirmSeen();
        // Without both the stage record and its setting nothing is filled and no reveal starts, so
        // IsRevealing stays false and the window can be closed at once.
        if (reply.UpdateStageData is not { } record || (m_StageSetting = record.GetSetting(Settings)) is not { } stage)
        {
            EngineLog.Error(reply.UpdateStageData == null ? "stage data is null" : "stage setting not find");
            return;
        }

        Title.Content = stage.Name;
        SkipBlock.Active = StageExtensions.FindOpenPreStage() != null;
        SkipBtn.Object.Active = stage.GetAttemptsLeft(record) != 0;
        ShowTargetMaterial();
        // An absent list goes in as an empty one, because the total view returns on null before it
        // writes its texts and collapses for the entrance.
        m_TotalSkipResultObj.SetData(reply.GetItemDatas ?? [], reply.GetCharExp, reply.GetNewMonsters);
        _reveal = StartRoutine(ShowSkipRewardObj(stage));
    }

    /// <summary>Lets the panel come, or give way to another window.</summary>
    public void ShowWnd(bool forward)
    {
        // Pointer input switches at once, while the fade still runs, so a panel on its way out
        // takes no clicks. The fade starts from the present alpha, so that turning it round
        // halfway makes no jump.
        BlockBtn!.Object.Active = TwnA.Get<CanvasGroup>()!.BlocksPointer = forward;
        TwnA.PlayOnce(TwnA.value, forward ? 1 : 0, FadeTime);
    }

    public override void Close()
    {
        // A close during the reveal is dropped, not put off: it has to be asked for again
        // afterwards.
        if (!IsRevealing)
            base.Close();
    }

    protected override void OnCreated()
    {
        ExitBtn.Clicked = Close;
        SkipBtn.Clicked = SweepAgain;
        m_TotalSkipResultObj.OnClickShowAllDrop += ShowAllDrops;
    }

    private void ShowTargetMaterial()
    {
        if (Settings.Items.Find(_reply.TargetMaterialItemId) is not { } item)
            return;
        TargetMaterial.Active = true;
        TargetMaterialRarity.Load(item.RarityPicPath());
        TargetMaterialIcon.Load(item.IconPath());
        TargetMaterialCount.Content = $"{_reply.OldTargetMaterialItemCount}";
    }

    private void ShowAllDrops()
    {
        // Each click makes a fresh copy, and its confirm handler destroys that same copy. The
        // handler is attached even when SetData had no list to show, so there is still a way back
        // to the panel.
        var list = TotalSkipResultDetailPrefab.Copy<TotalSkipResultDetail>(Object);
        list.SetData(_reply.GetItemDatas, _reply.GetCharExp);
        list.OnClickConfirm += () =>
        {
            ShowWnd(true);
            list.Object.Destroy();
        };
        ShowWnd(false);
    }

    private void SweepAgain()
    {
        // The dialog is opened last, after the cheaper tests have passed. If Open gives null the
        // panel stays, since no dialog would be there to call it back.
        if (m_StageSetting is { } stage && !IsRevealing && stage.CheckSweep()
            && SkipWnd.Open(stage, _reply.UpdateStageData, count => Skip(stage, count), () => ShowWnd(true)) != null)
            ShowWnd(false);
    }

    /// <summary>Whoever has opened this window hears the answer too, and opens the next.</summary>
    private void Skip(StageSetting stage, int count)
    {
        var request = Ask<M2C_BattleFinish>(
            () => Service<MapManager>().SendBattleSkip(stage.Id, (uint)count, _reply.TargetMaterialItemId, stage.GetEnemyAppearProbs()),
            _ => Object.Destroy(),
            () => ShowWnd(true));
        // Without a request none of the callbacks above will come, so the panel that SweepAgain
        // has hidden must be brought back here.
        if (request == null)
            ShowWnd(true);
    }
}
