/*
 * Opens the chronicle from the options and plays stories from it, checking what is listed, what a
 * locked row says and where the player comes back to. Rows are found by their visible title
 * through Row, which waits for them. The tests change the settings before the window opens, so
 * that chapters are locked or missing when the rows are built.
 */
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using SettingSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;
using Vyr.Ui;

namespace Client.Tests.Story;

public sealed class ReviewTests : TalkTest
{
    private static string BarTitle => TopStatusBar.Instance!.WindowTitle.Content;

    [Fact]
    public void WhatWasReachedPlaysAndLeadsBackWhileTheRestSaysWhyNot()
    {
        Get<MapManager>().UpdateStage(new StageData { StageId = 100101, Rate = 1 });
        var chapter = Settings.ReviewS.Find(1u)!;
        // Makes three cases of one chapter: the first story can be played, the second is closed
        // but listed, and the third needs a stage that can't be reached and is not listed.
        chapter.GroupObjs[1].Open = Solution.NO;
        chapter.GroupObjs[2].MainStagePreId = uint.MaxValue;
        var window = OpenChronicle();
        Player.Press(Row(Settings.ReviewS.Find(2u)!.ChapterName));
        // The locked chapter names the stage that is still to be won.
        Assert.Contains(Settings.Stages.Find(100201u)!.Name, Player.Read<SimpleTipObj>("Val"));

        Player.PressTwice(Row(chapter.ChapterName));
        // A closed story shows one question mark for each character of its name, so a name of five
        // is found as "？？？？？".
        Player.Press(Row(new string('？', chapter.GroupObjs[1].ReviewName.Length)));
        Player.Await<SimpleTipObj>(tip => Player.Read(tip, "Val") == Settings.GetString(2566));
        Assert.DoesNotContain(Player.All<ReviewObj>(), row => row.NowGroupObj == chapter.GroupObjs[2]);

        // The second press must not open a second talk, which the count below checks.
        Player.PressTwice(Row(chapter.GroupObjs[0].ReviewName));
        Player.Await<DialogWnd>(talk => talk.m_CanClick);
        Assert.Single(Player.All<DialogWnd>());
        // The window is hidden during the talk and not closed; the same one must be active again
        // afterwards, with its chapter open.
        Assert.False(window.Object.Active);
        Player.Press<DialogWnd>("SkipBtn");
        Player.AwaitGone<DialogWnd>();
        Assert.Equal((true, chapter.ChapterName), (window.Object.Active, BarTitle));

        Player.Press<TopStatusBar>("ReturnBtn");
        // Used for its wait alone: the first return leads from the stories to the list of
        // chapters, the second out to the options.
        Row(chapter.ChapterName);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Await<OptionWnd>();
        Assert.Equal((254, -1), (Character.m_ReviewPage, Character.m_ReviewNowReviewSettingIndex));
    }

    [Fact]
    public void AfterAStoryOnAMapItsChapterIsOpenAgain()
    {
        var window = OpenChronicle();
        Player.PressTab(Spot.In(window, "TabBox"), (int)ReviewWnd.PageType.Chara);
        Player.Press(Row("Rowan: Tall Tales"));
        Player.Press(Row("How Rowan Tells It"));
        Player.Await<DialogWnd>(talk => talk.m_CanClick);
        Player.Press<DialogWnd>("SkipBtn");

        // This story takes the player away from the screen, so a new window must come up, opened
        // at the same chapter.
        Player.Await<ReviewWnd>(again => again != window);
        Row("How Rowan Tells It");
        Assert.Equal("Rowan", BarTitle);
    }

    [Fact]
    public void AStoryPressedWhileAPageSlidesInLeavesNoLoadingPanel()
    {
        var window = OpenChronicle();
        Player.PressTab(Spot.In(window, "TabBox"), (int)ReviewWnd.PageType.Chara);
        Player.Press(Row("Rowan: Tall Tales"));
        var story = Row("How Rowan Tells It");
        // Lets the page come to rest, so that the next slide is the one begun by the button below.
        Player.Pass(1);
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.Pass(0.15f);
        // The page is 0.15 seconds into its slide, when its row is still there but must not start
        // the story.
        Player.PressInVain(story);
        // Can be pressed only if no loading panel was left over the screen.
        Player.Press<RoomWnd>("OptionBtn");
    }

    [Fact]
    public void HeroesWhoAreNotOwnedHaveNoChapterAndOnlyEventsSayThatThereIsNone()
    {
        // Ties this chapter to a hero the player does not own; it must then be missing from the
        // page of characters.
        Settings.ReviewS.Find(4u)!.ChapterPicId = 20004;
        // Locks all event chapters, so that the event page is empty and has to show its hint.
        foreach (var chapter in Settings.ReviewS.Where(chapter => chapter.ReviewType == ReviewType.EventReview))
            chapter.MainStagePreId = uint.MaxValue;
        var window = OpenChronicle();
        foreach (var page in new[] { ReviewWnd.PageType.Chara, ReviewWnd.PageType.Event })
        {
            Player.PressTab(Spot.In(window, "TabBox"), (int)page);
            Assert.DoesNotContain(Player.All<ReviewObj>(), row => row.NowReviewSetting!.Id is 3 or 4);
            Assert.Equal(page == ReviewWnd.PageType.Event, Player.Sees<ReviewWnd>("Hint"));
        }
    }

    private static ReviewWnd OpenChronicle()
    {
        OptionWnd.Open();
        Player.Press<OptionWnd>("ReviewBtn");
        return Player.Await<ReviewWnd>();
    }

    /// <summary>
    /// Waits until a row with this title is there, and so serves as a check even where the result
    /// is not used.
    /// </summary>
    private static Spot Row(string title) => Spot.In(Player.Await<ReviewObj>(row => row.Object.Find("ReviewTitle")!.Get<Text>()!.Content == title), "Btn");
}
