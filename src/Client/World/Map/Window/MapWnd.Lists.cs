/*
 * Fills the stage page with either areas or stages, depending on the shortcut mode and on whether
 * an area is chosen. UpdateData decides, and ShowAreas or ShowStages binds the rows and returns
 * their count. Taps on area rows lead on to the stages, to the village or to a walk over the map,
 * and are ignored while IsBusy holds.
 */
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;

namespace MapSpace;

// What the stage page shows.
public sealed partial class MapWnd
{
    [Wired] private ListView StageView = null!;
    [Wired] private ListView AreaView = null!;
    [Wired] private SceneObject NoStage = null!;
    [Wired] private SceneObject AreaCard = null!;
    [Wired] private Image AreaPic = null!;
    [Wired] private Text AreaWord = null!;
    [Wired] private Button VillageBtn = null!;

    private List<StageSetting> m_StageSettings = [];

    /// <summary>Fills the page; false if it needs no list.</summary>
    public bool UpdateData()
    {
        // Town with no area chosen lists areas; once one is chosen, or in None and EventPoint,
        // stages are listed.
        var listsAreas = m_CutMode is not (ShortCutMode.None or ShortCutMode.EventPoint) && !_isAreaChosen;
        var area = listsAreas ? null : m_NowClickStageArea;
        (AreaView.Object.Active, StageView.Object.Active, AreaCard.Active) = (listsAreas, !listsAreas, area != null);
        VillageBtn.Object.Active = m_CutMode == ShortCutMode.None && area != null && m_MapManager.VillageIsOpen(area.VillageID);
        if (area != null)
        {
            AreaPic.Load(RemainsPointObj.PictureOf(area));
            AreaWord.Content = area.StageAreaWord;
        }

        // A chosen area takes precedence over a clicked event; with neither, the list is empty and
        // NoStage shows.
        var count = listsAreas ? ShowAreas(StageLists.AreasOf(m_CutMode, MapScreen))
            : ShowStages(area != null ? StageLists.OfArea(area, m_CutMode) : m_NowClickEventPoint is { } row ? StageLists.OfEvent(row) : []);
        NoStage.Active = count == 0;
        // An empty page still counts as needed once an area is chosen, so false means zero rows
        // and no choice.
        return count > 0 || _isAreaChosen;
    }

    private int ShowStages(List<StageSetting> stages)
    {
        m_StageSettings = stages;
        StageView.Show<StageObj>(stages.Count, (cell, i) =>
        {
            cell.SetStageObj(stages, i);
            cell.OnClickStageObj = ClickStageObj;
        });
        const DispersionTutorialGroup group = DispersionTutorialGroup.MainDifficult;
        if (stages.Exists(stage => stage.StageType == StageType._Difficult) && !m_Character.HaveTFlag((int)group) && TutorialWnd.Instance == null)
            StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)group, 0, null));
        return stages.Count;
    }

    private int ShowAreas(List<StageAreaSetting> areas)
    {
        // Drops the stages of an earlier fill, which would otherwise outlast the switch to areas.
        m_StageSettings = [];
        AreaView.Show<RemainsPointObj>(areas.Count, (row, i) =>
        {
            row.SetData(areas[i], m_CutMode == ShortCutMode.Town ? StageLists.CountTownQuests(areas[i].VillageID) : 0);
            (row.OnClickRemainsPointObj, row.OnClickPointEnterBtn) = (ClickRemainsPoint, ClickEnterBtn);
        });
        return areas.Count;
    }

    private void ClickRemainsPoint(RemainsPointObj row)
    {
        if (IsBusy)
            return;
        if (m_CutMode is ShortCutMode.HardStage or ShortCutMode.DaliyStage)
        {
            Choose(row.m_StageAreaSetting);
            MovePage(SlideToStages());
            return;
        }

        // With closeStage false the page stays open while the hero travels. Unless the map refuses
        // the click, its StandingPoint is already the new goal when the rows refresh.
        MapScreen.ClickRemainsGroupPoint(row.m_RemainsPoint, click: false, closeStage: false);
        AreaView.Refresh();
    }

    private void ClickEnterBtn(RemainsPoint point)
    {
        if (IsBusy)
            return;
        Select(m_CutMode, point);
        if (m_CutMode == ShortCutMode.Town)
            ClickVillageBtn();
        else
            MovePage(SlideToStages());
    }
}
