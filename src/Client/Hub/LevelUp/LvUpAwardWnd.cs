/*
 * Shows the awards of a limited event and lets the player claim them in order. Create opens the
 * window unless the event is over, and SetData fills the slots. A press in a slot leads to Claim,
 * and OnAward takes the answer, refreshes the slots and shows what was won. The character's
 * LvUpAwardIndex ties this together: slots before it are claimed and the slot at it is next.
 * OnUpdate keeps the countdown going independently.
 */
using System.Collections;
using Assets.Modules.Characters;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ProtocolHandler;
using Vyr.Engine;
using Vyr.Quests;

namespace Vyr.Hub;

/// <summary>The event of a new character's first days: levels that are reached in time earn awards, one after the other.</summary>
[Window("GUI/LvUpAward/LvUpAwardWnd")]
public sealed class LvUpAwardWnd : Popup
{
    /// <summary>
    /// Seconds between two updates of the countdown.
    /// </summary>
    private const float UpdateTime = 0.5f;
    private const uint TimeLeftString = 9202;
    private const uint HelpTitleString = 9305;
    private const uint HelpString = 9306;

    [Wired] private Button m_CloseBtn = null!;
    [Wired] private Text m_LastTimeText = null!;
    [Wired] private AwardSet[] Awards = null!;
    [Wired] private DescriptArea DescriptArea = null!;
    [Wired] private Button HelpBtn = null!;

    private readonly ServerTimeManager m_ServerTimeManager = Service<ServerTimeManager>();
    private readonly Character m_Character = Service<Character>();
    /// <summary>
    /// Starts at 0, so the time left is written on an early frame and not only after a full
    /// interval.
    /// </summary>
    private double _nextUpdate;

    private SysValLvUpAward.LvUpAward[] AllAwards => Settings.SysVal.LvUpAward.Awards;

    /// <summary>When the event ends for a character.</summary>
    public static DateTime GetEndTime(Character character, GameSettingContext settings) =>
        character.CreateTime.AddDays(settings.SysVal.LvUpAward.TotalDay);

    /// <summary>Opens the window while the event runs.</summary>
    public static IEnumerator Create(SceneObject parent)
    {
        var end = GetEndTime(Service<Character>(), Settings);
        // Server time decides, not the clock of the device. At the exact end the window still
        // opens.
        if (end < Service<ServerTimeManager>().ServerTime)
            yield break;
        // The mark lasts until the iterator ends, so it covers the whole wait for the window.
        using var mark = LoadingCanvas.Connecting();
        yield return WindowHost.OpenAsync<LvUpAwardWnd>(parent, window => window.SetData());
    }

    /// <summary>Whether an award waits to be claimed.</summary>
    public static bool CheckHaveGet(Character character, GameSettingContext settings) =>
        settings.SysVal.LvUpAward.Awards.ElementAtOrDefault(character.LvUpAwardIndex) is { } next && character.Level >= next.TargetLv;

    protected override void OnCreated()
    {
        m_CloseBtn.Clicked = Close;
        HelpBtn.Clicked = () =>
        {
            DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
            DescriptArea.Object.Active = true;
        };
    }

    protected override void OnUpdate()
    {
        if (Clock.UnscaledTime < _nextUpdate)
            return;
        _nextUpdate = Clock.UnscaledTime + UpdateTime;
        ShowTimeLeft();
    }

    private void SetData()
    {
        // Slots without an award are hidden: with five slots and three awards, the last two
        // disappear.
        for (var i = 0; i < Awards.Length; i++)
        {
            Awards[i].Object.Active = i < AllAwards.Length;
            if (i < AllAwards.Length)
                Awards[i].SetData(AllAwards[i], Claim);
        }

        ShowStates();
    }

    private void ShowStates()
    {
        // Min keeps the index inside both arrays, whichever is longer. With an index of 2 and
        // levels reached for four awards, slots 0 and 1 are claimed, 2 can be claimed, and 3 has
        // to wait.
        for (var i = 0; i < Math.Min(Awards.Length, AllAwards.Length); i++)
            Awards[i].ShowState(m_Character.Level >= AllAwards[i].TargetLv, i < m_Character.LvUpAwardIndex, i == m_Character.LvUpAwardIndex);
    }

    private void ShowTimeLeft()
    {
        // Days are passed separately because "hh" holds only the hours within a day: 51 hours
        // become 2 and "03:00:00". Once the event is over, 0 and an empty text are shown.
        var left = GetEndTime(m_Character, Settings) - m_ServerTimeManager.ServerTime;
        m_LastTimeText.Content = left > TimeSpan.Zero
            ? Settings.Strings.Format(TimeLeftString, left.Days, left.ToString(@"hh\:mm\:ss"))
            : Settings.Strings.Format(TimeLeftString, 0, "");
    }

    private void Claim()
    {
        // One handler serves all slots, since the character's index and not the pressed slot
        // decides which award is due.
        if (CheckHaveGet(m_Character, Settings))
            Ask<M2C_GetLvUpAward>(m_Character.SendGetLvUpAward, OnAward);
    }

    private void OnAward(M2C_GetLvUpAward reply)
    {
        if (reply.Result != M2C_GetLvUpAward.ErrorResult.None)
        {
            ClaimRefusal.Show(reply.Result);
            return;
        }

        // The states are read from the character, so its index has to be up to date before this
        // runs.
        ShowStates();
        // A null or empty list fails the pattern, and then no reward list opens.
        if (reply.ShowItems is [_, ..])
            AlertRewardList.Show(
                [.. reply.ShowItems.Select(item => new ItemData(Guid.Empty, item.ItemId, (uint)item.Count))], CloseWhenAllIsClaimed);
    }

    /// <summary>
    /// Handed to the reward list as its callback. The index equals the number of claimed awards, so
    /// with five of them the window closes at 5.
    /// </summary>
    private void CloseWhenAllIsClaimed()
    {
        if (m_Character.LvUpAwardIndex >= AllAwards.Length)
            Close();
    }
}
