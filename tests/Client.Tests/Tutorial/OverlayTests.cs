/*
 * Opens the guide's window directly at a chosen step, with the test playing the server, and checks
 * how the overlay moves on and how it ends. Open starts the window's routine and counts its end
 * callback in _finished; Answer delivers a protocol through the network and lets a moment pass,
 * while replies about tutorial flags go straight to Character.Receive. At the end of a group the
 * window asks for its flag to be stored, and stays until the reply, a refusal or the end of its
 * patience.
 */
using Assets.Modules.Characters;
using Client.Tests.Hub;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.MailsGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Social;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Client.Tests.Tutorial;

public sealed class OverlayTests : MainScreenTest
{
    /// <summary>
    /// A count instead of a flag, so that an end reported twice for one guide fails the test.
    /// </summary>
    private int _finished;

    [Fact]
    public void WindowsCarryOutTheirStepsAndGoOn()
    {
        Open(TutorialKind.Main, (uint)TutorialGroup.Mail, 1001);
        Assert.Equal(1001u, TutorialWnd.Instance!.TutorialId);
        // Pressing again must not open a second mail box.
        Player.PressTwice<TutorialWnd>("ClickFrameBtn");
        Pass(1);
        Assert.True(MailWnd.Instance.Alive());
        Assert.Equal(1006u, TutorialWnd.Instance.TutorialId);

        Player.Press<TutorialWnd>("ClickFrameBtn");
        // Without reward items there is no reward list to confirm, so the guide is at 1007 right
        // after the answer.
        Answer(new M2C_UpdateMail { Mails = [], RewardItems = [] });
        Assert.Equal(1007u, TutorialWnd.Instance.TutorialId);
        // Pressing the words themselves goes on as well.
        Pass(0.5f);
        Player.Press(Spot.At(0, -240));
        Player.Press<TutorialWnd>("ClickFrameBtn");
        Pass(0.1f);
        Assert.False(MailWnd.Instance.Alive());

        // The end of the group waits for the server.
        Assert.Equal((uint)TutorialGroup.Mail, Assert.IsType<C2M_ChangeCharacterData>(Network.Sent[^1]).ChangeId);
        Assert.NotNull(TutorialWnd.Instance);
        Get<Character>().Receive(new M2C_ChangeCharacterData { ChangeType = ChangeDataType.SetTutorialFlag, CharacterData = Get<Character>().ToData() });
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(1, _finished);
    }

    [Fact]
    public void ADoubleClickLeavesTheNextTextToBeRead()
    {
        Open(TutorialKind.Main, (uint)TutorialGroup.Map_Event_Point, 602);
        // The first press leads from 602 to 603; the second must not reach 603, or its text would
        // be gone unread.
        Player.PressTwice<TutorialWnd>("ClickPageBtn");
        Assert.Equal(603u, TutorialWnd.Instance!.TutorialId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARefusedOrMissingAnswerDoesNotHoldThePlayerUp(bool isRefused)
    {
        // Clears the bits of all side tutorials, so that the flag found at the end can only come
        // from this guide. It must be set even though the server refused it or kept silent.
        Get<Character>().TFlag = 0;
        Open(TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Shop, 10226);
        Player.Press<TutorialWnd>("ClickFrameBtn");
        Assert.NotNull(TutorialWnd.Instance);
        if (isRefused)
            Get<Character>().Receive(new M2C_ChangeCharacterData { Result = M2C_ChangeCharacterData.ResultType.DataError, ChangeType = ChangeDataType.SetDispersionTutorialFlag });
        else
            Pass(11);
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(1, _finished);
        Assert.True(Get<Character>().HaveTFlag((int)DispersionTutorialGroup.Shop));
    }

    /// <summary>
    /// The y values fit a canvas that keeps 1280 by 720 units in view: 960 by 720 is 4:3 and
    /// becomes 1280 by 960, whose upper edge lies at 480 instead of 360 from the middle. These 120
    /// units are the step from 324 to 444. The wide 2400 by 1080 keeps the height of 720, and so
    /// the same y.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, -222, 324)]
    [InlineData(2400, 1080, -262, 324)]
    [InlineData(960, 720, -222, 444)]
    public void AFrameKeepsToItsSideOfTheScreen(int width, int height, float x, float y)
    {
        Vyr.Engine.Screen.Resize(width, height);
        Pass(0.5f);
        Open(TutorialKind.Main, (uint)TutorialGroup.Map_Event_Point, 603);
        Assert.Equal(new(x, y), TutorialWnd.Instance!.Object.Find("ClickFrame")!.Box!.AnchoredPosition);
    }

    [Fact]
    public void ARefusedClaimEndsTheLessonOfTheMailAndFreesTheScreen()
    {
        Open(TutorialKind.Main, (uint)TutorialGroup.Mail, 1001);
        Pupil.Follow(1001, 1006);
        Answer(new M2C_GetMailItem { Result = M2C_GetMailItem.ResultType.BadgeCountMax });
        Player.ReadMessage();
        // No mail update follows the refusal. Within these 11 seconds the lesson must give up and
        // ask for its flag, and the refusal of that request too must take the window away.
        Pass(11);
        Assert.Equal(ChangeDataType.SetTutorialFlag, Assert.IsType<C2M_ChangeCharacterData>(Network.Sent[^1]).ChangeType);
        Get<Character>().Receive(new M2C_ChangeCharacterData { Result = M2C_ChangeCharacterData.ResultType.DataError, ChangeType = ChangeDataType.SetTutorialFlag });
        Assert.Null(TutorialWnd.Instance);
    }

    [Theory]
    [InlineData(TutorialGroup.Draw_Card, 421u, true)]
    [InlineData(TutorialGroup.Draw_Card, 421u, false)]
    [InlineData(TutorialGroup.Map_Event_Point, 621u, true)]
    public void ABattleThatDoesNotBeginLeavesNoMask(TutorialGroup group, uint step, bool isRefused)
    {
        Open(TutorialKind.Main, (uint)group, step);
        Player.Press<TutorialWnd>("ClickFrameBtn");
        // The server either says no or says nothing for over a minute. Both must end in an alert
        // with no guide left over it.
        if (isRefused)
            Answer(new M2C_BattleStart { Result = BattleStartResult.StageNotOpen });
        else
            Pass(61);
        Player.Await<AlertMessage>();
        Assert.Null(TutorialWnd.Instance);
    }

    [Fact]
    public void OfTwoHeroesOnlyTheOneWhoSpeaksHasWords()
    {
        Open(TutorialKind.Main, (uint)TutorialGroup.Battle3, 301);
        TutorialWnd.Instance!.NextGuide();
        Pupil.Follow(301, 301);
        Pass(0.5f);
        // Both figures have a TutorialTalk, so their number does not tell who is speaking; only
        // the visible TalkText does.
        Assert.Equal(2, Player.All<TutorialTalk>().Count());
        Assert.Single(Player.All<TutorialTalk>(), talk => Player.Sees(Spot.In(talk, "TalkText")));
    }

    private void Answer(Norv.Network.Protocols.ProtocolBase answer)
    {
        Network.Receive(answer);
        Pass(0.1f);
    }

    private void Open(TutorialKind kind, uint group, uint step)
    {
        Screen.StartRoutine(TutorialWnd.CreateSingleton(Screen.StatusAreaWnd, kind, group, step, () => _finished++));
        Pass(0.1f);
    }
}
