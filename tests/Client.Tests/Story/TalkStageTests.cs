/*
 * Plays short talks made of the tests' own steps and checks the stage behind the words. Each test
 * builds steps with OnMap and Figure, hands them to Play, which numbers them from 1 and returns
 * once the first takes taps, and then moves time and taps through Player while it reads the open
 * DialogWnd. Taking taps and being at rest are different moments: a step accepts a tap while its
 * figures, camera or cover still move, and many of the tests look at just that span.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Sound;
using Vyr.Story;

namespace Client.Tests.Story;

/// <summary>What happens behind the words: maps, figures, skills, transitions and music.</summary>
public sealed class TalkStageTests : TalkTest
{
    private const uint Line = 100601, Slash = 1000101;

    [Fact]
    public void FiguresWalkNearGoalsAndAreSetOnFarOnesBeforeTheLineBegins()
    {
        // The lengths of the ways decide the result: a has two cells to go and is still walking
        // after 0.4 seconds, while b has five and already stands on its goal. c has no goal here
        // and gets a list of cells to jump along in the next statement.
        var (walker, far, jumper) = (Figure("a", 1, 3, to: new(3, 3)), Figure("b", 1, 4, to: new(6, 4)), Figure("c", 1, 5));
        (jumper.cMovingMode, jumper.vTargetPosList) = (2, [new(4, 5), new(7, 5)]);
        var talk = Play(OnMap(walker, far, jumper), OnMap(Figure("a", 3, 3), Figure("other", 6, 4), Figure("new", 2, 2)));
        // A copy is needed, because the list is compared and read again after the second step has
        // changed it.
        var figures = talk.m_SDCharaList.ToArray();
        Player.Pass(0.4f);
        Assert.Equal([BattleUnit.State.Move, BattleUnit.State.Wait, BattleUnit.State.Jump], figures.Select(figure => figure.m_Unit.m_NowStae));
        AssertStands(talk, 1, new(6, 4));
        // By now 1.6 seconds have passed, and the words must still be held back because c has not
        // finished its jumps.
        Player.Pass(1.2f);
        Assert.False(talk.TalkArea.Active);

        AwaitRest(talk, 1);
        AssertStands(talk, 0, new(3, 3));
        // Of the two cells in the jumper's list, the last is where it has to end.
        AssertStands(talk, 2, new(7, 5));

        // One stays by its id, one is taken over where it stands, and one goes.
        Player.Press(Tap);
        AwaitRest(talk, 2);
        Assert.Equal(figures[..2], talk.m_SDCharaList[..2]);
        // c ended on (7, 5). The second step has neither its id nor a figure on that cell, so
        // nothing takes it over.
        Assert.False(figures[2].Alive());
        AssertStands(talk, 2, new(2, 2));
    }

    [Fact]
    public void ATapPutsFiguresAndCameraWhereTheStepLeavesThem()
    {
        // One figure is to appear on its way and the other to vanish on its own, so a tap has to
        // settle colour as well as place: alpha 1 for the first and 0 for the second.
        var (comer, goer) = (Figure("a", 1, 3, to: new(3, 3)), Figure("b", 1, 4));
        (comer.cShowAction, goer.cShowAction, goer.vTargetPosList) = (1, 2, [new(3, 4), new(5, 4)]);
        var step = OnMap(comer, goer);
        (step.aCameraMovePos, step.aCameraSizeChange) = (new(5, 4), 35);
        var talk = Play(step);
        // Play returns while the step is still running, so the tap lands in the middle of the
        // movement and not after it.
        Player.Pass(0.7f);
        Player.Press(Tap);
        Player.Pass(1);

        AssertStands(talk, 0, new(3, 3));
        AssertStands(talk, 1, new(5, 4));
        Assert.Equal([1, 0], talk.m_SDCharaList.Select(figure => figure.m_Unit.GetColor().A));
        var board = talk.m_battleBase!;
        // The camera doesn't stop on the cell (5, 4) itself but 2 units below it, in the local
        // space of the board.
        Assert.Equal(board.GetBattleCell(new GridPos(5, 4))!.Object.Position - Vector3.UnitY * 2, board.m_BCameraObj.LocalPosition);
        Assert.Equal((3, 3), (board.m_BCamera.Size, board.m_BInfoCamera!.Size));
    }

    [Fact]
    public void EveryTimelineLeadsToTheLineWhetherItPlaysOrNot()
    {
        // The first two strikes can play, one under a transition and one without. The third names
        // an attacker who is not among the figures, and the fourth asks for timeline 77, which is
        // expected not to play.
        DialogInfo[] steps = [Strike(Slash, "a"), Strike(Slash, "a"), Strike(Slash, "nobody"), Strike(77, "a")];
        steps[0].cStageEffectType = (byte)StageEffectType.BlackScreenStepInOut;
        var talk = Play(steps);
        foreach (var step in steps)
        {
            // Null is in the set from the start, so the count doesn't depend on whether a moment
            // without a timeline was seen: 2 means that one timeline played, 1 that none did.
            HashSet<TimeLineEditor?> shows = [null];
            Player.WaitFor(() =>
            {
                // The condition is also the probe: each time WaitFor tries it, it notes what is
                // playing at that moment.
                shows.Add(talk.m_battleBase?.nowPlayingTL);
                return talk.PlayingInfo == step && !talk.bPlaying;
            });
            Assert.Equal(step.uDialogInfoID <= 2 ? 2 : 1, shows.Count);
            Assert.Equal(LineOf(Line), Player.Read<DialogWnd>("TalkDialog"));
            Player.Press(Tap);
        }

        Forgive("0/77/77");

        // The attacker is given by the id of a figure, the goal and the defender by their cell, so
        // both point at b on (2, 3).
        static DialogInfo Strike(uint timeline, string attacker)
        {
            var step = OnMap(Figure("a", 1, 3), Figure("b", 2, 3));
            (step.uTimeLime, step.pAttacker, step.pPos, step.pDefandersPos) = (timeline, attacker, new(2, 3), [new(2, 3)]);
            return step;
        }
    }

    [Fact]
    public void EveryTransitionChangesThePictureUnderItsCoverAndOpensAgain()
    {
        // The kinds are read from the enum, so a newly added one is tested without a change here.
        var kinds = Enum.GetValues<StageEffectType>().Except([StageEffectType.None]);
        // The pictures take turns, or the wait for a step's picture would be met at once by that
        // of the step before. ToArray matters too: Play writes the numbers into these very
        // objects, and a lazy query would make new ones without numbers in the loop below.
        var steps = kinds.Select((kind, i) => new DialogInfo
        {
            cStageEffectType = (byte)kind, cStageModeType = 1, pBackgroundPic = i % 2 == 0 ? "Inn" : "Cave", uTalkSettingId = Line, aCameraFocusPos = new(99, 99),
        }).ToArray();
        // The bare map comes first and takes number 1, so the first transition leads from a map to
        // a picture and the others from picture to picture.
        var talk = Play([OnMap(), .. steps]);
        var (cover, lids) = (Part<Image>(talk, "FullScreen"), talk.Object.Find("StageEffectAnchor")!);
        AwaitRest(talk, 1);
        foreach (var step in steps)
        {
            Player.Press(Tap);
            Player.WaitFor(() => talk.BGBackPic.Object.Active && talk.BGBackPic.Sprite?.Name == step.pBackgroundPic);
            // When the new picture is first seen, it has to be hidden either by the full-screen
            // image or by an object hung into the anchor.
            Assert.True(Covered() > 0.6f || lids.Children.Count == 1, $"{(StageEffectType)step.cStageEffectType}");
            AwaitRest(talk, step.uDialogInfoID);
            Assert.Equal((0, 0), (Covered(), lids.Children.Count));
        }

        // Filling and alpha both thin the cover out, so they are multiplied: half filled at full
        // alpha gives 0.5, which would be too little above.
        float Covered() => cover.Object.Active ? cover.FillAmount * cover.Get<CanvasGroup>()!.Alpha : 0;
    }

    [Fact]
    public void ASteppedZoomIsFollowedByItsPan()
    {
        var talk = Play(new DialogInfo
        {
            cCameraZoomFuncType = (byte)CameraZoomFuncType.NormalStepTooNear, cCameraMoveType = (byte)CameraMoveType.LeftToRight, uTalkSettingId = Line,
        });
        // After 1.2 seconds the zoom has reached 1.5 and the pan has not begun. At 3 seconds the
        // stage is about 100 to the left, and at 4.2 it is back in the middle.
        Player.Pass(1.2f);
        Assert.Equal((1.5f, 0), (talk.ActionArea.LocalScale.X, talk.ActionArea.LocalPosition.X));
        Player.Pass(1.8f);
        Assert.InRange(talk.ActionArea.LocalPosition.X, -115, -85);
        Player.Pass(1.2f);
        Assert.Equal(0, talk.ActionArea.LocalPosition.X);
    }

    [Fact]
    public void MusicFadesWithoutThePlayersVolumeEvenIfTheFadeIsCutOff()
    {
        var volume = SoundManager.BgmVolume;
        var talk = Play(new DialogInfo { pBackgroundBGM = "vyr10", uTalkSettingId = Line }, new DialogInfo { pBackgroundBGM = "vyr11", uTalkSettingId = Line });
        AwaitRest(talk, 1);
        Assert.Equal("vyr10", Get<SoundManager>().GetPlayingBgmName());
        Player.Press(Tap);
        // The skip has to come in the middle of the fade, so the test waits until less than half
        // of the music's loudness is left.
        Player.WaitFor(() => SoundManager.BgmFade < 0.5f);
        Assert.Equal(volume, SoundManager.BgmVolume);
        talk.Skip();
        // The fade is static and outlasts the talk, so a skip has to set it back to 1.
        Assert.Equal(1, SoundManager.BgmFade);
    }

    [Fact]
    public void AMapIsOnlySceneryWhileABattleIsPendingAndTheWayLeadsHome()
    {
        // The battle is set before the talk opens, so the map is loaded while one is waiting, and
        // still no LoadVyrBattle may turn up in it.
        Get<BattleManager>().SetSrtting(new() { uStageID = 100101 });
        var talk = Play(OnMap(Figure("a", 1, 3)));
        AwaitRest(talk, 1);
        Assert.Null(Scenes.FindComponent<LoadVyrBattle>());
        talk.Skip();
        Player.Await<MainScreen>();
    }

    [Fact]
    public void AMissingMapLeavesPictureAndSceneAlone()
    {
        var step = OnMap(Figure("a", 1, 3));
        step.pBackgroundMapScene = "404";
        var talk = Play(new DialogInfo { pBackgroundPic = "Inn", uTalkSettingId = Line }, step);
        AwaitRest(talk, 1);
        // Taken after the first step has come to rest, so a later difference could only come from
        // the step with the missing map.
        var scene = Scenes.Current;
        Player.Press(Tap);
        AwaitRest(talk, 2);
        Assert.Equal((true, scene, 0), (talk.BGBackPic.Object.Active, Scenes.Current, talk.m_SDCharaList.Count));
        Assert.Single(Warnings, text => text.Contains("404"));
    }

    private static DialogInfo OnMap(params DialogSDHeroInfo[] figures) => new() { pBackgroundMapScene = "10001", uTalkSettingId = Line, aDialogSDList = [.. figures] };

    /// <summary>
    /// Without a goal the figure's target is its own cell, so it stays where it is.
    /// </summary>
    private static DialogSDHeroInfo Figure(string id, int x, int y, GridPos? to = null) =>
        new() { pSDHeroInfoId = id, uSDHeroId = 10001, vPos = new(x, y), vTargetPos = to ?? new(x, y) };

    /// <summary>
    /// The place is kept three times and all must agree: in the unit, in the step's own data and in
    /// the position on the board. After a walk from (1, 3) to (3, 3), vPos in the data must
    /// therefore read (3, 3) too.
    /// </summary>
    private static void AssertStands(DialogWnd talk, int index, GridPos cell)
    {
        var figure = talk.m_SDCharaList[index];
        Assert.Equal((cell, cell), (figure.m_Unit.m_Pos, figure.m_SDInfo.vPos));
        Assert.Equal(talk.m_battleBase!.PlaceOn(cell), figure.m_Unit.Object.LocalPosition);
    }
}
