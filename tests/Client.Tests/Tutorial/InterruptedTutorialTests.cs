/*
 * Breaks off the main tutorial at steps around a change on the server, and checks where the guide
 * takes up again. ComeBackAfter sets the last finished group in the stored record, while
 * ComeBackWith and an empty action is a plain return. Wish brings up a summoning proposal and Keep
 * accepts it, so a test can break off before, between or after the two.
 */
using BattleSpace;
using Client.Tests.Battle.Window;
using DrawCardSpace;
using GameCore.TalkRelatedGameCore;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Ui;
using static Client.Tests.Tutorial.Pupil;
using static GameCore.CharactersGameCore.CharacterData;

namespace Client.Tests.Tutorial;

/// <summary>The game or the line ends at the steps around which the server changes something.</summary>
public sealed class InterruptedTutorialTests : SignedInScreenTest
{
    [Fact]
    public void WhoQuitsOverAProposalWishesAgainAndWhoHasKeptItGoesToTheBattle()
    {
        ComeBackAfter(TutorialGroup.Battle3);
        Wish();
        ComeBackWith(_ => { });
        Wish();
        Keep();
        Follow(415, 415);
        ComeBackWith(_ => { });
        Follow(501, 501);
    }

    /// <param name="wasKept">An earlier request came through, and only its answer did not.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AProposalThatTheServerNoLongerHoldsCanBeLeft(bool wasKept)
    {
        ComeBackAfter(TutorialGroup.Battle3);
        Wish();
        // Takes the proposal out of the server's record while its window is still open, so that
        // Keep asks for something that is gone. TStep separates the cases: with Draw_Card the
        // group counts as finished and the guide goes on at 415, with Battle3 the guide closes.
        LoseLine(record => (record.DrawProposal, record.Character.TStep) = (null, (byte)(wasKept ? TutorialGroup.Draw_Card : TutorialGroup.Battle3)));
        Keep();
        Player.ReadMessage();
        Player.AwaitGone<DrawCardResult>();
        if (wasKept)
            Follow(415, 415);
        else
            Assert.Null(TutorialWnd.Instance);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<DrawCardWnd>();
    }

    [Fact]
    public void WhoQuitsAtTheClockOrOverTheEmptiedMailBoxCanFinish()
    {
        ComeBackAfter(TutorialGroup.Hero_Level_Up);
        Player.WaitFor(() => Shown == 901);
        ComeBackWith(_ => { });
        Follow(901, 901);
        Player.PressUntil(FirstQuarterHour.Greetings, () => Shown == 1001);
        Follow(1001, 1006);
        Player.Await<AlertRewardList>();
        // The mails are collected by now, but steps 1007 and 1008 are not done, so the group
        // starts over at 1001 with nothing left to collect.
        ComeBackWith(_ => { });
        Follow(1001, 1008);
        Player.WaitFor(() => !Character.NeedTutorial && TutorialWnd.Instance == null);
    }

    [Fact]
    public void WhoRetreatsKeepsTheirPartyAndNeedNotChooseAnother()
    {
        ComeBackAfter(TutorialGroup.Draw_Card);
        Follow(501, 526);
        // Party() reads the current BattleWnd only when enumerated, so the names are copied before
        // the retreat replaces that window.
        string[] party = [.. Party()];
        Player.Press<BattleWnd>("LaunchBtn");
        Hand.AwaitHand();
        Player.Press<BattleWnd>("MenuButton");
        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<BattleWnd>();

        // The guide returns to the launch at 526, not to 501, where choosing a party begins.
        Player.WaitFor(() => Shown == 526);
        Assert.Equal(party, Party());

        static IEnumerable<string> Party() => BattleWnd.Instance!.m_battleBase.PlayerBirthUnits.Select(unit => unit.m_BHero!.pName);
    }

    /// <param name="hasFrame">Or the way out is still to be shown.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoLeavesTheHeroesForTheRoomIsNotShownTheWayOut(bool hasFrame)
    {
        ComeBackAfter(TutorialGroup.Battle5);
        Follow(802, 813);
        // Step 823 can be current before its frame appears; leaving must lead to 901 from either
        // state.
        Player.WaitFor(() => Shown == 823 && TutorialWnd.Instance!.HasFrame == hasFrame);
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.WaitFor(() => Shown == 901);
    }

    private static void Wish()
    {
        Follow(402, 413);
        FirstQuarterHour.SeeResult(null);
    }

    private static void Keep()
    {
        Player.Press<DrawCardResult>("OkBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
    }

    /// <summary>
    /// The guide opens with the group after the given one: Battle3 leads to step 402, Draw_Card to
    /// 501.
    /// </summary>
    private void ComeBackAfter(TutorialGroup group) =>
        ComeBackWith(record => (record.Character.TStep, record.Character.SkipTutorial) = ((byte)group, SkipTutorialState.NoSkipTutorial));
}
