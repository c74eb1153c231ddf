/*
 * Plays the first battles under a tutorial table cut down to a few rows, and checks which row the
 * tutorial window shows as the battle moves on. Teach swaps the table in and opens the stage, so
 * it has to run before anything reads the window or the board. Do then performs the step being
 * shown and runs frames until the expected next id appears, and the asserts in between read what
 * that step did to the board.
 */
using Assets.Modules.Characters;
using BattleSpace;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.Ui;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Events;

/// <summary>The lessons of the first battles, with only those steps that the window has a part in.</summary>
public sealed class BattleTutorialTests : BattleWndTest
{
    private static uint Shown => TutorialWnd.Instance!.TutorialId;

    [Fact]
    public void TheFirstLessonPlacesLaunchesAndWalksItsHero()
    {
        Teach(1, 108, 113, 115, 117, 118, 136, 137, 138);
        Until(() => Shown == 108);
        Assert.Equal([10001u], Board.PlayerBirthUnits.Select(unit => unit.HeroId));
        Do(until: 113);
        Do(until: 115);
        Assert.NotNull(WindowHost.Find<UnitInfoWnd>());
        Do(until: 117);
        Do(until: 118);
        Until(() => IsPlayersMove);
        Assert.Equal(new(5, 4), Board.m_MoveTmpPos);
        Wnd.TurnEndAlert = false;
        Wnd.OnClickTurnEndBtn();
        Until(() => Shown == 136);
        Assert.Equal(2, Board.m_nRound);
        Until(() => IsPlayersMove);
        Do(until: 137);
        Assert.True(Unit(10001).m_BHero!.m_AoyiPower >= 100);
        Do(until: 138);
    }

    [Fact]
    public void TheThirdLaunchesByItselfShowsTheMenuAndFillsTheTactics()
    {
        Teach(3, 312, 317, 319, 320, 329, 330);
        Until(() => Shown == 312);
        Assert.Equal((4, 1), (Board.AllPlayerUnitList.Count, Board.m_nRound));
        Do(until: 317);
        Assert.True(Wnd.m_bIsStageInfoing);
        Do(until: 319);
        Until(() => IsPlayersMove);
        Wnd.TurnEndAlert = false;
        Wnd.OnClickTurnEndBtn();
        Until(() => Shown == 329);
        Assert.Equal((10002u, Board.m_TacticsLimit), (Board.m_NowFocusUnit!.HeroId, Board.m_TeamTactics));
        Do(until: 330);
        Until(() => Board.ctrlState == CtrlState.ViewMove && !Wnd.m_bIsAniming);
        // The tactics stood at their limit when step 329 came up, so a lower value proves that
        // performing the step has spent some.
        Assert.True(Board.m_TeamTactics < Board.m_TacticsLimit);
    }

    private static void Teach(byte group, params uint[] steps)
    {
        var rows = $"<root>{string.Concat(steps.Select(id => $"""<tutorial id="{id}" kind="Main" group_id="{group}"/>"""))}</root>";
        // The loader asks for each table through this callback, so the other tables have to be
        // given their usual text again while tutorial.xml gets the short rows.
        Settings.LoadFromXmlFiles(table => table.LoadXml(
            table.FileName == "tutorial.xml" ? rows : Asset.Load<TextAsset>("setting/TW/" + Path.GetFileNameWithoutExtension(table.FileName))!.Text));
        // The character is left one short of the group to be taught: group 1 gives 0 and group 3
        // gives 2.
        Get<Character>().TStep = (byte)(group - 1);
        Open(100101);
    }

    private static void Do(uint until)
    {
        Wnd.SetTutorialEvent(Settings.TutorialS.Find(Shown)!);
        Until(() => Shown == until);
    }
}
