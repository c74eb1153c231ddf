/*
 * Fills and shows the daily areas and the stages of a chosen one. A click on an entry goes through
 * ChangeTo, which runs the filling method given to it while the list is out and then calls
 * ShowLevel.
 */
using System.Collections;
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.World;

namespace MapSpace;

// The two levels below the main list: the daily areas, and the stages of one.
public sealed partial class AdventureWnd
{
    private const uint DailyTitleString = 704;
    private const uint DailyLockedString = 720;

    [Wired] private SceneObject MainList = null!;
    [Wired] private CellGroup Areas = null!;
    [Wired] private CellGroup Stages = null!;

    /// <summary>
    /// Kept so that UpdatePage can draw the same stages again after a battle; empty until an area
    /// has been chosen.
    /// </summary>
    private List<StageSetting> NowStages = [];

    private static bool IsDailyOpen => StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Daily_Stage_Open_Need_MainTrigger);

    private void ClickDailyStageArea()
    {
        if (SystemGate.MayEnter(SysValSetting.ID.Daily_Stage_Open_Need_MainTrigger, DailyLockedString))
            ChangeTo(Level.DailyAreas, SetDaliyStageAreas);
    }

    /// <summary>
    /// Needs the main screen and its map to exist. Each cell remembers its own area, and the stages
    /// are read only after the click.
    /// </summary>
    private void SetDaliyStageAreas() =>
        Areas.Show<RemainsPointObj, StageAreaSetting>(StageLists.AreasOf(ShortCutMode.DaliyStage, MainScreen.Instance!.MapScreen!), (cell, area) =>
        {
            cell.SetData(area);
            cell.OnClickRemainsPointObj = _ => ChangeTo(Level.Stages, () => SetStage(area));
        });

    private void SetStage(StageAreaSetting area)
    {
        NowStages = StageLists.OfArea(area, ShortCutMode.DaliyStage);
        UpdatePage();
    }

    private void UpdatePage() => Stages.Show<StageObj, StageSetting>(NowStages, (cell, stage) =>
    {
        cell.OnClickStageObj = chosen => LaunchWnd.CheckAndOpen(chosen);
        cell.SetData(stage);
    });

    /// <summary>
    /// Exactly one of the three lists is active. The scroll position is set last, after the
    /// arranging, so that it applies to the list now shown.
    /// </summary>
    private void ShowLevel()
    {
        (MainList.Active, Areas.Object.Active, Stages.Object.Active) = (_level == Level.Main, _level == Level.DailyAreas, _level == Level.Stages);
        Arranging.Now();
        StageView.VerticalPosition = 1;
    }
}
