/*
 * Lists the stages of an event's area and lets the player start those that are unlocked. Open
 * stores the close action and passes the event to SetData, which fills the cells and blocks the
 * locked ones with a reason. A stage needs both an open time and enough logged items; IsUnlocked
 * tests this when a cell is drawn and again when it is clicked, because time and items move on
 * while the window is up.
 */
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Units;
using Vyr.World;

namespace Vyr.Activities;

/// <summary>The battles of an event.</summary>
[Window("GUI/WeeklyActivity/WeeklyActivityStageListWnd")]
public sealed class WeeklyActivityStageListWnd : Popup
{
    private const uint NeededItemsString = 9404;

    private readonly MapManager MapManager = Service<MapManager>();

    [Wired] private Atlas BgSpriteAtlas = null!;
    [Wired] private Image BgImage = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private ListView StageView = null!;
    [Wired] private Text TitleText = null!;
    [Wired] private WeeklyActivityHeroSpineObj SpineArea = null!;

    private Action? CloseAction;

    public static void Open(WeeklyActivitySetting activity, Action? closeAction = null)
    {
        if (WindowHost.Open<WeeklyActivityStageListWnd>() is not { } window)
            return;
        window.CloseAction = closeAction;
        window.SetData(activity);
    }

    public override void Close()
    {
        base.Close();
        // Runs after the window has closed. The front page passes its UpdateCoinText here, so its
        // counts and reward alert are brought up to date on return.
        CloseAction?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ReturnBtn.Clicked = Close;
        // A sweep brings items, which may open the next stage.
        Listen(Service<Assets.Modules.Battle.BattleManager>().OnBattleFinish, _ => StageView.Refresh());
    }

    private void SetData(WeeklyActivitySetting activity)
    {
        BgImage.SetImage(BgSpriteAtlas[activity.LevelBackground], isResize: false);
        TitleText.Content = Settings.StageAreas.Find(activity.StageAreaId)?.Name ?? "";
        var stages = Settings.Stages.Where(stage => stage.StageAreaId == activity.StageAreaId).ToArray();
        StageView.Show<StageObj>(stages.Length, (cell, i) =>
        {
            cell.OnClickStageObj = ClickStageObj;
            cell.SetData(stages[i]);
            // The block is laid on after SetData has filled the cell, and the test runs again
            // whenever the list redraws it.
            if (!IsUnlocked(stages[i]))
                cell.SetMainBlock(LockText(stages[i], activity));
        });
        SpineArea.Host(activity.LevelSd, activity.LevelCharacteDialogue, activity.LevelCharacteExpression);
    }

    private static bool HasItems(StageSetting stage) => Service<ItemLogManager>().CheckActivityStageIsOpen(stage.ActivityItemId, stage.ActivityItemCount);

    /// <summary>
    /// Meant for locked stages: if the items suffice, the time must be what locks it, so the stage
    /// gives the reason. Otherwise the needed count is appended to the text, such as 30 after the
    /// item's name.
    /// </summary>
    private static string LockText(StageSetting stage, WeeklyActivitySetting activity) => HasItems(stage)
        ? stage.WhyClosed()
        : Settings.Format(NeededItemsString, Settings.Items.Find(activity.ItemId)?.ItemName ?? "") + stage.ActivityItemCount;

    private bool IsUnlocked(StageSetting stage) => MapManager.ActivityStageIsOpen(stage.Id, Service<ServerTimeManager>().ServerTime) && HasItems(stage);

    private void ClickStageObj(StageSetting stage)
    {
        // The stage may have closed since its cell was drawn. Redrawing then shows the lock and
        // its reason instead of opening the launch window.
        if (!IsUnlocked(stage))
            StageView.Refresh();
        else if (StageExtensions.CheckStage(stage, MapManager))
            LaunchWnd.Open(stage);
    }
}
