/*
 * Moves between the pages of the own guild and refuses clicks that follow each other too fast.
 * ChangePage turns to a tab and remembers it in NowPage. The pages for applicants and settings are
 * opened through Show alone, which leaves NowPage as the place that the back button returns to.
 * Show also starts a short wait, and Lock holds until it ends.
 */
using System.Collections;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace GuildSpace;

// From page to page: three tabs, and two pages for those who run the guild, which lie over the tabs until they are left.
public sealed partial class GuildInfoPage
{
    private const uint OnlyLeaderString = 4057;
    private const float TurnTime = 0.25f;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Button BackBtn = null!;

    private PageType NowPage;
    private Routine? _turning;

    public enum PageType : byte
    {
        Member = 0,
        Message = 1,
        Request = 2,
    }

    /// <summary>
    /// _turning holds only the latest wait, so each call of Show starts the quarter of a second
    /// anew. ChangePage does not ask Lock itself; the click handlers do.
    /// </summary>
    private bool Lock => _turning is { IsRunning: true } || IsLeaving;

    private void ClickOnTab(TabBtn tab)
    {
        // A refused click sets the selection back to NowPage, so that tab and page agree.
        if (Lock || tab is CommonTabBtn { IsLock: true } || (PageType)tab.m_nIndex == NowPage)
            TabBox.SetSelect((int)NowPage);
        else
            ChangePage((PageType)tab.m_nIndex);
    }

    private void ChangePage(PageType page)
    {
        NowPage = page;
        TabBox.SetSelect((int)page);
        switch (page)
        {
            case PageType.Request:
                Show(RequestPage);
                RequestPage.SetData(SelfGuild);
                break;
            case PageType.Message:
                Show(MessagePage);
                MessagePage.SetData(SelfGuild);
                MessagePage.OpenSelectMsgPicArea(false);
                break;
            default:
                Show(MemberPage);
                MemberPage.SetData(SelfGuild);
                break;
        }
    }

    private void ClickOnJoiners()
    {
        if (JoinerPage.Object.Active)
            return;
        CheckUnsaved(() =>
        {
            // Asked only here, because the answer about unsaved settings may come while a turn or
            // the leaving is under way.
            if (Lock)
                return;
            Show(JoinerPage);
            JoinerPage.SetData(SelfGuild);
        });
    }

    private void ClickOnSettings()
    {
        if (SetLock.Active)
        {
            SimpleTipObj.Create(Settings.GetString(OnlyLeaderString));
        }
        else if (!Lock && !SetPage.Object.Active)
        {
            // Show comes first: enabling the page clears what it remembers as shown, so the
            // SetData after it fills every field afresh.
            Show(SetPage);
            SetPage.SetData(SelfGuild, SelfMember);
        }
    }

    private void ClickOnBack()
    {
        if (!Lock)
            CheckUnsaved(() => ChangePage(NowPage));
    }

    private void CheckUnsaved(Action next) => AlertYesNo.AskUnsaved(SetPage.Unsaved, () =>
    {
        // The answer may come when the page no longer runs.
        if (IsRunning)
            next();
    });

    private void Show(GuildPart shown)
    {
        foreach (var page in new GuildPart[] { MemberPage, MessagePage, RequestPage, JoinerPage, SetPage })
            page.Object.Active = page == shown;
        // Back button and tabs exclude each other, and the close button goes with the tabs.
        BackBtn.Object.Active = shown == JoinerPage || shown == SetPage;
        TabBox.Object.Active = CloseBtn.Object.Active = !BackBtn.Object.Active;
        _turning = StartRoutine(Turn());
    }

    private static IEnumerator Turn()
    {
        yield return Wait.Seconds(TurnTime);
    }
}
