/*
 * Brings talks to their end by reading, skipping or failing, and checks where the player lands.
 * Most tests open a talk, press one of its buttons and wait until the talk and the loading overlay
 * are gone. Finish is handed to the talk as its callback, and Finished counts its calls, so a test
 * sees both a missing call and a double one. EndAfterWin sets up the special case of a talk that
 * follows a won battle.
 */
using System.Reflection;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using GameCore.Tests.Sample;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Sound;
using Vyr.Story;
using Vyr.Ui;

namespace Client.Tests.Story;

public sealed class TalkEndingTests : TalkTest
{
    /// <summary>
    /// NoTalk has no script, while ShortTalk has one but no step 99; FirstStage can be begun by the
    /// player of these tests and LastStage is refused.
    /// </summary>
    private const uint ShortTalk = 1002, NoTalk = 4711, FirstStage = 100101, LastStage = 100208;

    private static bool IsCovered => Get<LoadingCanvas>().m_LoadingShowObj.Active;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryTalkOfTheSampleComesToItsEnd(bool isRead)
    {
        Get<PlayerSetting>().SimpleSetting!.WordPrintSpeed = Get<PlayerSetting>().DetailSetting!.WordPrintSpeed = 0;
        // The file name is the id of the talk, and the index counts the talks that have ended
        // before it.
        foreach (var (index, file) in Directory.GetFiles(Path.Combine(SampleData.Content, "Bundles", "DialogVyr"), "*.txt").Index())
        {
            var talk = Open(uint.Parse(Path.GetFileNameWithoutExtension(file)));
            Player.Press(talk, isRead ? "AutoBtn" : "SkipBtn");
            // Goes on step by step and not in one long wait, so that a talk that hangs is reported
            // with the step it hangs at.
            while (!talk.ReadyToSkip)
            {
                var step = talk.PlayingInfo;
                Player.WaitFor(() => talk.ReadyToSkip || talk.PlayingInfo != step || Player.Sees<DialogOption>(), $"the end of step {step.uDialogInfoID}");
                // A choice stops even a talk in auto mode, so the first answer is taken.
                if (Player.Sees<DialogOption>())
                    Player.Press(Player.All<DialogOption>()[0]);
            }

            // The next talk may begin only when the hub is back and uncovered.
            Player.WaitFor(() => !talk.Alive() && !IsCovered && MainScreen.Instance.Alive(), $"the way back from {file}");
            // The count grows by exactly one for each talk; a callback called twice would show
            // here.
            Assert.Equal(index + 1, Finished);
        }

        Assert.DoesNotContain(Warnings, text => text.Contains("not found") || text.Contains("NotFound"));
    }

    [Fact]
    public void TheScreenAndItsMusicComeBackAfterASkip()
    {
        var music = Get<SoundManager>().GetPlayingBgmName();
        var talk = Open(1001);
        // The talk must have changed the music first, or its return would prove nothing.
        Player.WaitFor(() => Get<SoundManager>().GetPlayingBgmName() == "vyr05");
        Assert.True(GameWindow.StaysAwake);
        // The second press falls into the ending that the first began, and must not finish the
        // talk again.
        Player.PressTwice(Spot.In(talk, "SkipBtn"));
        Player.WaitFor(() => !talk.Alive() && !IsCovered);
        Assert.Equal((1, music, false), (Finished, Get<SoundManager>().GetPlayingBgmName(), GameWindow.StaysAwake));
    }

    [Fact]
    public void ATalkInABattleEndsWithoutTheOverlay()
    {
        Routine.StartFree(DialogWnd.Create(1501, null, Finish, endNoShowLoading: true, nowBGM: "vyr11"));
        Player.Press<DialogWnd>("SkipBtn");
        Assert.Equal(1, Finished);
        // Also ends if the overlay comes up, so that the check below can fail at once and not
        // after a long wait.
        Player.WaitFor(() => IsCovered || !Player.Sees<DialogWnd>());
        Assert.Equal((false, "vyr11"), (IsCovered, Get<SoundManager>().GetPlayingBgmName()));
    }

    [Theory]
    [InlineData(NoTalk, 0u)]
    [InlineData(ShortTalk, 99u)]
    public void ATalkThatCannotBePlayedStillLeadsOn(uint id, uint startFrom)
    {
        var hub = MainScreen.Instance;
        Routine.StartFree(DialogWnd.Create(id, null, Finish, startFrom: startFrom, toSceneName: MainScreen.SceneName));
        // Compares with the old hub, which is still there at first; the way on has to load a new
        // one.
        Player.WaitFor(() => MainScreen.Instance != hub && MainScreen.Instance.Alive() && !IsCovered);
        Assert.Equal((1, false), (Finished, Player.Sees<DialogWnd>()));
        // Expects a complaint that names the missing talk.
        Forgive($"{NoTalk}");
    }

    [Fact]
    public void TheWayBackLeadsIntoTheVillage()
    {
        // The ordinary callback is left out: the one for the village has to run, once the player
        // is on the way there.
        Routine.StartFree(DialogWnd.Create(ShortTalk, null, null, finishToVillage: true, villageId: 1, RunAfterToVillage: Finish));
        Player.Press<DialogWnd>("SkipBtn");
        Player.Await<VillageWnd>();
        Player.WaitFor(() => Finished == 1);
    }

    [Fact]
    public void ABattleThatBeginsTellsItsOwnTalkFirst()
    {
        var first = Open(ShortTalk);
        Get<MapManager>().SendBattleStart(FirstStage, BattleType.Normal);
        var second = Player.Await<DialogWnd>(talk => talk != first && talk.m_CanClick);
        // The talk of the battle takes the place of the open one, so a single window remains and
        // it shows the first step of the new script.
        Assert.Equal((second, 100101u), (Assert.Single(Player.All<DialogWnd>()), second.PlayingInfo.uDialogInfoID));
        Player.Press(second, "SkipBtn");
        Player.Await<BattleWnd>();
        Assert.False(Player.Sees<DialogWnd>() || GameWindow.StaysAwake);
    }

    [Theory]
    [InlineData(TutorialGroup.Battle3, false)]
    [InlineData(TutorialGroup.Mail, true)]
    public void AWinWithoutAResultLeadsHome(TutorialGroup step, bool isSwept)
    {
        EndAfterWin(step, isSwept);
        Player.WaitFor(() => MainScreen.Instance.Alive() && !IsCovered);
        Assert.False(Player.Sees<DialogWnd>() || Player.Sees<BattleResult>());
    }

    [Theory]
    [InlineData(FirstStage, true)]
    [InlineData(LastStage, false)]
    public void TheTutorialGoesOnToItsNextBattleOrHomeIfThatIsRefused(uint stage, bool isOpen)
    {
        const uint Next = (uint)SysValSetting.ID.TutorialStage2;
        // Replaces the row in the non-public table, so that the tutorial names the wanted stage as
        // its next; the value is the stage id as text.
        var rows = Settings.SysValS.GetType().GetField("Proxy", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Settings.SysValS);
        ((Dictionary<uint, SysValSetting>)rows!)[Next] = new SysValSetting { Id = Next, pSpVal = $"{stage}" };
        EndAfterWin(TutorialGroup.Battle1);
        Player.ReadsTalks = false;
        // A refused stage is announced by a message, which has to be read before the way home goes
        // on.
        if (!isOpen)
            Player.ReadMessage();
        // Waits for the overlay and the talk to go as well, since the target can exist beneath
        // them before the player is free to act.
        Player.WaitFor(() => (isOpen ? Player.Sees<BattleWnd>() : MainScreen.Instance.Alive()) && !IsCovered && !Player.Sees<DialogWnd>());
    }

    [Fact]
    public void TheTitleTakesAnOpenTalkAway()
    {
        Open(ShortTalk);
        LoadingCanvas.LeaveForTitle();
        Player.AwaitGone<DialogWnd>();
        // Leaving for the title drops the talk without its callback, which would lead on into a
        // game that is being left.
        Assert.Equal(0, Finished);
    }

    private static void EndAfterWin(TutorialGroup step, bool isSwept = false)
    {
        // Leaves the hub first, so that a hub found later is one the talk has led back to.
        Routine.StartFree(Get<LoadingCanvas>().LoadScene("Bundles/Scenes/VyrEmpty"));
        Player.AwaitGone<MainScreen>();
        // The battle result is given to the talk, which decides by it and by the tutorial step
        // where to lead.
        Routine.StartFree(DialogWnd.Create(ShortTalk, null, null, receive: new M2C_BattleFinish { Skip = isSwept }));
        // Set after the talk has begun and put back after the skip, so the ending has to read the
        // step during that press.
        Character.TStep = (byte)step;
        Player.Press<DialogWnd>("SkipBtn");
        Character.TStep = (byte)TutorialGroup.Mail;
    }
}
