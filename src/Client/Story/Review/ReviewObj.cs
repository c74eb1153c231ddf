/*
 * Shows one row of the review list. Either SetData overload stores its own record and clears the
 * other before Show runs, because Show picks the mark by which of the two is set. The button reads
 * OnClick at the moment of the click, so a refilled row calls its newest handler.
 */
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>A row of the stories that can be seen again: a chapter, or an entry of one.</summary>
public sealed class ReviewObj : Component
{
    private const char Unknown = '\uFF1F';

    [Wired] private Button Btn = null!;
    [Wired] private Text ReviewTitle = null!;
    [Wired] private SceneObject Block = null!, ChapterMark = null!, EntryMark = null!;

    public Action<ReviewObj>? OnClick { get; private set; }

    public ReviewSetting? NowReviewSetting { get; private set; }

    public GroupObj? NowGroupObj { get; private set; }

    public void SetData(ReviewSetting chapter, bool isLocked, Action<ReviewObj> clicked)
    {
        (NowReviewSetting, NowGroupObj) = (chapter, null);
        Show(chapter.ChapterName, isLocked, clicked);
    }

    public void SetData(GroupObj entry, bool isLocked, Action<ReviewObj> clicked)
    {
        (NowReviewSetting, NowGroupObj) = (null, entry);
        // An entry that isn't open shows one full-width question mark per character, so a name of
        // 5 gives 5 marks.
        Show(entry.OpenReview ? entry.ReviewName : new string(Unknown, entry.ReviewName.Length), isLocked, clicked);
    }

    protected override void OnCreated() => Btn.Clicked = () => OnClick?.Invoke(this);

    private void Show(string title, bool isLocked, Action<ReviewObj> clicked)
    {
        (ReviewTitle.Content, Block.Active, OnClick) = (title, isLocked, clicked);
        (ChapterMark.Active, EntryMark.Active) = (NowReviewSetting != null, NowGroupObj != null);
    }
}
