/*
 * Lists the review chapters of the chosen tab and, inside a chapter, its entries, both in the same
 * scroller. SetClickPage fills the chapter list and GetSubReview enters a chapter; TurnTo switches
 * between the two levels and lets SetAni replace the content halfway through the slide. _chapter
 * tells the levels apart: it is null on the chapter list. Tab and chapter are kept on the
 * character, and OnStart restores the tab first, then SetToSave the chapter.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace SettingSpace;

/// <summary>
/// The stories that the player has reached, to be seen again. The character remembers tab and chapter, since a story on a
/// battle map takes the hub and this window with it.
/// </summary>
[Window("GUI/Setting/ReviewWnd")]
public sealed partial class ReviewWnd : SlidingWindow
{
    private const uint TitleString = 2499;
    private const uint FirstTabString = 2560;
    private const uint NoEventsString = 2567;
    /// <summary>
    /// Marks that no tab is remembered; OnStart then selects Main.
    /// </summary>
    private const byte NoPage = 254;
    private const int NoChapter = -1;

    private static readonly Wait SwapTime = Wait.Seconds(0.25f);
    private static readonly Wait ReopenDelay = Wait.Seconds(0.3f);

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private Text Hint = null!;
    [Wired] private CommonHeroPicSet HeroPicSet = null!;
    [Wired] private TweenPosition TabTwnP = null!, PicTwnP = null!, ListTwnP = null!;
    [Wired("ListTwnP")] private TweenAlpha ListTwnA = null!;

    private readonly Character _character = Service<Character>();
    private readonly ReviewLocks _locks = new(Service<GameSettingContext>(), Service<MapManager>(), Service<QuestManager>());
    private List<ReviewSetting> reviewSettings = [];
    private ReviewSetting? _chapter;
    private Routine? _swap;

    public enum PageType : byte
    {
        Main = 1,
        Chara = 2,
        Event = 3,
    }

    /// <summary>
    /// A character chapter is titled with the hero's name, and with the general title if its
    /// ChapterPicId matches no hero.
    /// </summary>
    protected override string BarTitle => _chapter switch
    {
        { ReviewType: not ReviewType.CharaReview } => _chapter.ChapterName,
        not null when Settings.Heros.Find(_chapter.ChapterPicId) is { } hero => hero.Name,
        _ => Settings.GetString(TitleString),
    };

    protected override UITweener[] Slides => [TabTwnP, PicTwnP, ListTwnP];

    public static void Open() => WindowHost.Open<ReviewWnd>();

    /// <summary>Out of a chapter first, then back to the option menu.</summary>
    public override void Close()
    {
        // A swap or reopening still under way would otherwise fill the list after the player has
        // turned back.
        _swap?.Stop();
        if (_chapter != null)
        {
            TurnTo(null, _character.SetHeroSettingId, SetClickPage);
            return;
        }

        // The memory is cleared only on this way out, so a window that goes down with the hub
        // finds its tab and chapter again.
        Leave(() =>
        {
            (_character.m_ReviewPage, _character.m_ReviewNowReviewSettingIndex) = (NoPage, NoChapter);
            OptionWnd.Open();
            Object.Destroy();
        });
    }

    public void GetSubReview(ReviewSetting chapter)
    {
        // The silent checks stand before Refuses, which shows a tip as soon as it gets a reason.
        if (_chapter != null || IsLeaving || Refuses(_locks.Of(chapter)) || chapter.GroupObjs.Length == 0)
            return;
        // Holds the chapter's id, not a position in the list; SetToSave searches by it.
        _character.m_ReviewNowReviewSettingIndex = (int)chapter.Id;
        // Entries beyond the player's progress are left out, while locked ones stay listed. With a
        // MainTalkFlag of 10, an entry with MainStagePreId 10 is in and one with 11 is not.
        var groupObjs = chapter.GroupObjs.Where(entry => entry.MainStagePreId <= _character.MainTalkFlag).ToList();
        TurnTo(chapter, chapter.ChapterPicId, () => ShowEntries(groupObjs));
    }

    protected override void OnStart()
    {
        // The tab names follow FirstTabString by page number: Main is 2561, Chara 2562 and Event
        // 2563.
        foreach (var page in Enum.GetValues<PageType>())
            CommonTabBtnPrefab.Copy<CommonTabBtn>().Init(Settings.GetString(FirstTabString + (uint)page), (int)page, TabBox);
        // Selected before the handler is attached, so the list is filled by the direct call to
        // SetClickPage further down.
        TabBox.SetSelect(_character.m_ReviewPage == NoPage ? (int)PageType.Main : _character.m_ReviewPage);
        TabBox.OnClickTab += _ => SetClickPage();
        Hint.Content = Settings.GetString(NoEventsString);
        ShowHero(_character.SetHeroSettingId);
        SetClickPage();
        if (_character.m_ReviewNowReviewSettingIndex != NoChapter)
            _swap = StartRoutine(SetToSave());
    }

    private static bool Refuses(string? reason)
    {
        if (reason != null)
            SimpleTipObj.Create(reason);
        return reason != null;
    }

    private void SetClickPage()
    {
        var page = (PageType)TabBox.m_nSelect;
        // The page number is cast straight to ReviewType, so both enumerations must keep the same
        // numbers.
        reviewSettings = [.. Settings.ReviewS.Where(chapter => chapter.ReviewType == (ReviewType)page && IsListed(chapter))];
        _character.m_ReviewPage = (byte)page;
        Hint.Object.Active = page == PageType.Event && reviewSettings.Count == 0;
        Scroller.Show<ReviewObj>(reviewSettings.Count, (row, i) =>
            row.SetData(reviewSettings[i], _locks.Of(reviewSettings[i]) != null, clicked => GetSubReview(clicked.NowReviewSetting!)));
    }

    /// <summary>
    /// A character chapter with a ChapterPicId also needs at least one hero of that setting in
    /// HeroManager; with 0 progress alone decides.
    /// </summary>
    private bool IsListed(ReviewSetting chapter) =>
        chapter.MainStagePreId <= _character.MainTalkFlag
        && (chapter is not { ReviewType: ReviewType.CharaReview, ChapterPicId: not 0 }
            || Service<HeroManager>().GetAll(hero => hero.SettingId == chapter.ChapterPicId).Any());

    private void ShowEntries(List<GroupObj> groupObjs) => Scroller.Show<ReviewObj>(groupObjs.Count, (row, i) =>
        row.SetData(groupObjs[i], _locks.Of(groupObjs[i]) != null, clicked => PlayReview(clicked.NowGroupObj!)));

    private void ShowHero(uint heroId)
    {
        // An unknown id leaves the present picture.
        if (Settings.Heros.Find(heroId) is { } hero)
            HeroPicSet.SetPic(hero);
    }

    /// <param name="chapter">None for the list of chapters.</param>
    private void TurnTo(ReviewSetting? chapter, uint heroId, Action fillList)
    {
        // Set before TakeBar, as BarTitle depends on it.
        _chapter = chapter;
        TakeBar();
        TabBox.Object.Active = chapter == null;
        // Only the latest swap may fill the list. Coming from SetToSave, this stops the routine
        // that is making the call, which is its last step.
        _swap?.Stop();
        _swap = StartRoutine(SetAni(heroId, fillList));
    }

    private IEnumerator SetAni(uint heroId, Action fillList)
    {
        Slide(false);
        yield return SwapTime;
        // Picture and list change here, between the backward and the forward run of the tweens.
        ShowHero(heroId);
        fillList();
        Slide(true);

        void Slide(bool forward)
        {
            foreach (var tween in (UITweener[])[PicTwnP, ListTwnP, ListTwnA])
                tween.ResetToPlay(forward);
        }
    }

    private IEnumerator SetToSave()
    {
        yield return ReopenDelay;
        // Searches only the restored tab's listed chapters; if the saved one isn't among them, the
        // chapter list stays. GetSubReview checks the locks again.
        if (reviewSettings.Find(chapter => chapter.Id == _character.m_ReviewNowReviewSettingIndex) is { } saved)
            GetSubReview(saved);
    }
}
