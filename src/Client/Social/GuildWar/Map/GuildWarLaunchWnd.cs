/*
 * Presents a war stage with its conditions and rewards, and starts the battle through the map
 * window. The opener calls SetData, which stores the stage for Launch or, when a setting is
 * missing, blanks the page and disables the button. ShowReward fills both reward cells and also
 * tells SetData whether there was anything to show.
 */
using Assets.Modules.Characters;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using ItemSpace;
using MapSpace;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

/// <summary>A stage of the war before its battle. Whether the player may fight there is for the server to say.</summary>
[Window("GUI/GuildWar/GuildWarLaunchWnd")]
public sealed class GuildWarLaunchWnd : SlowPopup
{
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Text RecommendLvVal = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Text Completion = null!;
    [Wired] private ItemObj m_CompleteRewardObj = null!;
    [Wired] private Text CompleteRewardName = null!;
    [Wired] private SceneObject Clear = null!;
    [Wired] private ItemObj m_AllKillRewardObj = null!;
    [Wired] private Text AllKillRewardName = null!;
    [Wired] private CellGroup WinGrid = null!;
    [Wired] private Button LaunchBtn = null!;
    [Wired("Hero")] private ImageHeroAni m_ImageHeroAni = null!;

    /// <summary>
    /// The stage that Launch will start, or null when SetData was not given both settings.
    /// </summary>
    private StageSetting? m_StageSetting;

    /// <param name="warStageData">Nothing while the guild has not fought there.</param>
    public void SetData(StageAreaSetting? stageAreaSetting, StageSetting? stageSetting, GuildWarStageData? warStageData)
    {
        if (stageAreaSetting == null || stageSetting == null)
            EngineLog.Error(stageAreaSetting == null ? "stage area setting is null" : "stage sttting is null");
        // A missing area also discards the stage. From here on a stage that isn't null therefore
        // guarantees an area, which the icon relies on.
        var stage = m_StageSetting = stageAreaSetting == null ? null : stageSetting;
        LaunchBtn.IsInteractable = stage != null;
        RecommendLvVal.Content = $"{stage?.RecommendLv}";
        Icon.Load(stage == null ? null : stageAreaSetting!.PointPicPath(), isResized: true);
        StageName.Content = stage?.Name ?? "";
        Completion.Content = stage == null ? "" : Settings.GetWarCompletion(stage, warStageData);
        WinGrid.ShowConditions(stage?.WinTexts ?? []);
        // ShowReward comes first because it fills the cell even when the stage isn't cleared. It
        // returns true only for a reward of an existing stage, so the stage can be used after it.
        // The clear mark thus needs both a shown reward and a cleared stage.
        Clear.Active = ShowReward(stage?.GuildWarReward, m_CompleteRewardObj, CompleteRewardName) && stage!.IsClearedBy(warStageData);
        ShowReward(stage?.GuildWarAllKillReward, m_AllKillRewardObj, AllKillRewardName);
    }

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        LaunchBtn.Clicked = Launch;
        m_ImageHeroAni.SetData(Settings.Heros.Find(Service<Character>().SetHeroSettingId));
    }

    /// <param name="reward">An item and its count.</param>
    private static bool ShowReward(uint[]? reward, ItemObj cell, Text name)
    {
        // Needs at least two entries: [501, 3] means three of item 501. Null, a shorter array or
        // an unknown id hides the cell and empties the name.
        var item = reward is [var id, _, ..] ? Settings.Items.Find(id) : null;
        name.Content = item?.ItemName ?? "";
        if (item != null)
            cell.SetData(item, (int)reward![1]);
        return cell.Object.Active = item != null;
    }

    private void Launch()
    {
        if (m_StageSetting is not { } stage)
            return;
        // The map window sends the request, so the wait for the answer outlives this pop-up. If no
        // map is open, nothing is sent and the pop-up still goes.
        WindowHost.Find<GuildWarMapWnd>()?.Launch(stage);
        Object.Destroy();
    }
}
