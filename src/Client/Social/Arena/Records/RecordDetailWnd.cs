/*
 * Shows a player's record and, on request, a second tab with the tier rewards. SetData fills the
 * pages and selects the record; each tab click then starts Turn, which swaps the visible page
 * between two runs of the alpha tween.
 */
using System.Collections;
using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace PvpSpace;

/// <summary>A player's record in the arena, and what its tiers pay.</summary>
[Window("GUI/Arena/RecordDetailWnd")]
public sealed class RecordDetailWnd : Popup
{
    private const uint TabStrings = 8271;
    private const float Pause = 0.05f;

    [Wired] private Button BackBtn = null!;
    [Wired] private TweenAlpha DetailAreaTwnA = null!;
    [Wired] private PersonalRecordDetail PersonalRecord = null!;
    [Wired] private BattleRewardDetail BattleReward = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;

    private Routine? _turn;

    /// <summary>
    /// The values serve as tab ids and as offsets from TabStrings, giving strings 8272 and 8273.
    /// Changing a value changes the caption too.
    /// </summary>
    public enum PageType : byte
    {
        PersonalRecord = 1,
        BattleReward = 2,
    }

    public void SetData(MonsterPvpPlayerData? record, bool hasRewardTab)
    {
        PersonalRecord.SetData(record);
        if (hasRewardTab)
            BattleReward.SetData();
        TabBox.Object.Active = hasRewardTab;
        TabBox.ClickTab((int)PageType.PersonalRecord);
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        foreach (var page in Enum.GetValues<PageType>())
            CommonTabBtnPrefab.Copy<CommonTabBtn>(TabBox.Object).Init(Settings.GetString(TabStrings + (uint)page), (int)page, TabBox);
        TabBox.OnClickTab += _ =>
        {
            // A turn still under way is stopped first, so that quick clicks do not leave two
            // routines driving the same tween.
            _turn?.Stop();
            _turn = StartRoutine(Turn());
        };
    }

    private IEnumerator Turn()
    {
        DetailAreaTwnA.ResetToPlay(false);
        yield return Wait.Seconds(DetailAreaTwnA.duration + Pause);
        // The selection is read only after the wait, when the first tween has had its duration
        // plus the pause, so the pages are not swapped while it is still running.
        PersonalRecord.Object.Active = TabBox.m_nSelect == (int)PageType.PersonalRecord;
        BattleReward.Object.Active = TabBox.m_nSelect == (int)PageType.BattleReward;
        yield return Wait.Seconds(Pause);
        DetailAreaTwnA.ResetToPlay();
    }
}
