/*
 * Walks through tutorial groups as a player would and checks that they end once and never trap the
 * player. Open starts the tutorial window at a given step and hands it a callback that counts in
 * _finished. Steps go on by presses, by the windows they open and by replies from the server,
 * which the tests feed in by hand. The last step of a group keeps its window open until the server
 * answers, refuses or stays silent too long.
 */
using Assets.Modules.Characters;
using Assets.Modules.Mails;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Social;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Client.Tests.Hub;

public sealed class TutorialTests : MainScreenTest
{
    /// <summary>
    /// Must be 1 at the end: with 0 the player would be stuck, and with 2 whatever follows the
    /// tutorial would run twice.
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
        // This step waits for the answer to the mail request. An empty one without rewards is
        // enough to go on from 1006 to 1007.
        Get<MailManager>().Recv(new() { Mails = [], RewardItems = [] });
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
        // The reply has to carry SetTutorialFlag; it closes the window and calls the callback.
        Get<Character>().Receive(new M2C_ChangeCharacterData { ChangeType = ChangeDataType.SetTutorialFlag, CharacterData = Get<Character>().ToData() });
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(1, _finished);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARefusedOrMissingAnswerDoesNotHoldThePlayerUp(bool isRefused)
    {
        // Clears the flags, so that the one checked at the end can only come from this run.
        Get<Character>().TFlag = 0;
        Open(TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Shop, 10210);
        Player.Press<TutorialWnd>("ClickPageBtn");
        Assert.NotNull(TutorialWnd.Instance);
        // A refusal ends the wait at once, while silence ends it within eleven seconds.
        if (isRefused)
            Get<Character>().Receive(new M2C_ChangeCharacterData { Result = M2C_ChangeCharacterData.ResultType.DataError, ChangeType = ChangeDataType.SetDispersionTutorialFlag });
        else
            Pass(11);
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(1, _finished);
        // The client keeps the flag although the server has not confirmed it.
        Assert.True(Get<Character>().HaveTFlag((int)DispersionTutorialGroup.Shop));
    }

    /// <summary>
    /// Compared with 1280 x 720, the wide screen moves the frame 40 further left (-506 to -546) and
    /// leaves its height alone. The narrow one moves it 120 further down (-290 to -410) and leaves
    /// x alone.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, -506, -290)]
    [InlineData(2400, 1080, -546, -290)]
    [InlineData(960, 720, -506, -410)]
    public void AFrameKeepsToItsSideOfTheScreen(int width, int height, float x, float y)
    {
        Vyr.Engine.Screen.Resize(width, height);
        Pass(0.5f);
        Open(TutorialKind.Main, (uint)TutorialGroup.Mail, 993);
        Assert.Equal(new(x, y), TutorialWnd.Instance!.Object.Find("ClickFrame")!.Box!.AnchoredPosition);
    }

    private void Open(TutorialKind kind, uint group, uint step)
    {
        // The window is built by a routine on the main screen, so a moment must pass before
        // Instance can be used.
        Screen.StartRoutine(TutorialWnd.CreateSingleton(Screen.StatusAreaWnd, kind, group, step, () => _finished++));
        Pass(0.1f);
    }
}
