/*
 * Tries out skill timelines in the effect editor on a loaded board. The constructor starts the
 * editor and waits for the cells; Place then puts units next to the middle, TypeTimeLine picks a
 * timeline, and UseSKill plays it. The tests follow the play through the board's nowPlayingTL,
 * which is null when nothing plays, and through the notes and the buttons that can be pressed. The
 * chosen timeline is kept in Preferences, where a test may also set it directly.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class EffectEditorTests : ToolTest
{
    private readonly EffectEditor _bench;

    public EffectEditorTests()
    {
        _bench = ContentCopy.StartTool<EffectEditor>();
        Player.Press<EffectEditor>("LoadBattleInfoBtn");
        // Middle and Place need the board's size and cells, which arrive some time after the
        // press.
        Player.WaitFor(() => _bench.m_battleBase is { AllCells.Count: > 0 });
        Player.Pass(1);
    }

    private BattleBase Board => _bench.m_battleBase!;

    /// <summary>
    /// Cells count from 1, so the middle of 5 is (5 + 1) / 2 = 3; for an even 4 the division rounds
    /// down to 2.
    /// </summary>
    private GridPos Middle => new((Board.MapSize.x + 1) / 2, (Board.MapSize.y + 1) / 2);

    [Fact]
    public void A_typed_timeline_plays_between_two_units_and_is_remembered()
    {
        var attacker = Place(0, "SetLeftUnitTOPlayer");
        var target = Place(1, "SetRightUnitTOEnemy");
        TypeTimeLine("1000201");

        // The folder is the timeline's id without its last two digits, filled up with zeros to
        // seven: 1000201 gives 10002 and so 0010002.
        Assert.Equal(("0010002", "1000201"), (Preferences.GetText("FOLDER_ID"), Preferences.GetText("Skill_ID")));
        Player.Press<EffectEditor>("UseSKill");
        Player.WaitFor(() => Board.nowPlayingTL != null);

        Assert.Equal((attacker, target), (Board.nowPlayingTL!.Attacker, Board.nowPlayingTL.Defenders.Single().Control));
        Assert.StartsWith("1000201", Board.nowPlayingTL.Object.Name);
        // The button is locked while a timeline plays and comes back when it is over, by which
        // time nowPlayingTL must be null again.
        Assert.False(Player.CanPress<EffectEditor>("UseSKill"));
        Player.WaitFor(() => Player.CanPress<EffectEditor>("UseSKill"));
        Assert.Null(Board.nowPlayingTL);
    }

    [Fact]
    public void An_unknown_timeline_plays_nothing_and_says_when_new_ones_count()
    {
        Place(0, "SetLeftUnitTOPlayer");
        TypeTimeLine("1000199");
        // Both units are there, so the unknown timeline is all that can keep the button locked.
        Place(1, "SetRightUnitTOEnemy");

        Assert.False(Player.CanPress<EffectEditor>("UseSKill"));
        Assert.Contains("New ones count after a restart", Player.Read<EffectEditor>("PlayNote"));
    }

    [Fact]
    public void A_timeline_that_was_saved_anew_is_played_as_it_is_now()
    {
        Place(0, "SetLeftUnitTOPlayer");
        // No id is typed in this test, so this has to be the timeline that the editor starts with.
        // It is written after the editor was started, so an answer from an earlier read would lack
        // the new track.
        var file = Files.PathOf("Skill/10005/1000505/1000505.xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, """<timeline><TimeLineEditor/><track name="Anew"><UnitAction Duration="1" State="a"/></track></timeline>""");
        Player.Press<EffectEditor>("UseSKill");
        Player.WaitFor(() => Board.nowPlayingTL != null);

        // The track's name becomes the name of an object below the timeline, which shows that the
        // new text was played.
        Assert.NotNull(Board.nowPlayingTL!.Object.Find("Anew"));
    }

    [Fact]
    public void A_cut_in_without_a_skill_still_shows_its_hero_and_its_name()
    {
        // Set past the input boxes, so the choice must be read from Preferences when the timeline
        // is played.
        Preferences.Set("FOLDER_ID", "0010005");
        Preferences.Set("Skill_ID", "1000531");
        Place(0, "SetLeftUnitTOPlayer");
        Player.Press<EffectEditor>("UseSKill");
        // The cut-in may come later than the timeline itself, so this waits for both.
        Player.WaitFor(() => Board.nowPlayingTL?.SetInObj != null);

        Assert.False(Board.nowPlayingTL!.SetInObj!.Object.Find("SmallFigure")!.Active);
        Assert.Equal(Board.m_Settings.Skills.First(skill => skill.Id == 1000531).Name, Board.nowPlayingTL.SetInObj.m_SkillName.Content);
    }

    [Fact]
    public void Roles_show_as_elements_pass_to_who_takes_the_cell_and_end_with_a_reset()
    {
        Place(0, "SetLeftUnitTOPlayer");
        Player.Press<EffectEditor>("toggleButton");
        Assert.Equal("選擇目標", Player.Read<EffectEditor>("LogText"));
        var target = Place(1, "SetLeftUnitTOEnemy");
        // The cell is taken already: the new unit replaces the old one and takes over its part as
        // attacker, so the board still counts 2 units.
        var attacker = Place(0, "SetLeftUnitTOPlayer");
        Assert.Equal((HeroElement.Fire, HeroElement.Air, 2), (attacker.m_BHero!.Element, target.m_BHero!.Element, Board.AllUnitList.Count));

        // The attacker's cell is still the chosen one, so both buttons act on that unit. It ends
        // up among the enemies with the other, which makes 2.
        Player.Press<EffectEditor>("UnitIsNotDefender");
        Player.Press<EffectEditor>("UnitIsPlayer");
        Assert.Equal((HeroElement.Light, 2), (attacker.m_BHero.Element, Board.GetEnemyBattleUnitList.Count));

        Player.Press<EffectEditor>("ResetButton");
        Assert.Empty(Board.GetEnemyBattleUnitList);
        Assert.False(Player.CanPress<EffectEditor>("UseSKill"));
    }

    [Fact]
    public void Without_an_attacker_the_way_out_is_named()
    {
        Place(0, "SetLeftUnitTOPlayer");
        Place(1, "SetRightUnitTOEnemy");
        // The cell is empty after this, so Place returns null despite its type; the result must
        // not be used.
        Place(0, "UnitDelete");
        // A unit placed after the deletion doesn't get the attacker's part by itself. The note
        // says so, and UnitIsNotAttacker hands the part over.
        Place(0, "SetLeftUnitTOPlayer");
        Assert.Contains("Attacks: no", Player.Read<EffectEditor>("PlayNote"));
        Player.Press<EffectEditor>("UnitIsNotAttacker");
        Assert.True(Player.CanPress<EffectEditor>("UseSKill"));
    }

    [Fact]
    public void The_reset_view_shows_the_middle_of_the_board()
    {
        // Taken before the camera is moved, so it is the view that the board was loaded with.
        var middle = Board.m_BCameraObj.LocalPosition;
        Board.MoveCameraObj(middle + new System.Numerics.Vector3(5, 5, 0));
        Player.Press<EffectEditor>("ResetCamera");
        Player.Pass(1);
        Assert.Equal(middle, Board.m_BCameraObj.LocalPosition);
    }

    [Fact]
    public void Unknown_maps_and_scenes_are_named()
    {
        _bench.OnClickLoadMap("7");
        Player.Pass(1);

        Assert.Equal("無對應資料 (no such map)", Player.Read<EffectEditor>("LogText"));
        Assert.Null(FirstScene.From(["--scene", "Nowhere"]));
        Assert.Contains("EffectEditor", FirstScene.Help);
    }

    private void TypeTimeLine(string id)
    {
        // Only the first box is pressed. The digits go in one at a time, with steps in between for
        // the editor to take each.
        Player.Press(_bench.Object.Find("TimeLineIDInputs")!.Children[0]);
        foreach (var digit in id)
        {
            InputFeed.Type($"{digit}");
            Step(2);
        }
    }

    private BattleUnit Place(int aside, string button)
    {
        var cell = Board.GetBattleCell(Middle + new GridPos(aside, 0))!;
        Player.Press(Spot.InWorld(cell.Object.Position, cell.Object, Board.m_BCamera));
        Player.Press<EffectEditor>(button);
        // Looked up after the press, so it is the unit that stands there now, not one that was
        // replaced.
        return Board.GetBattleUnitByPos(cell.m_Pos)!;
    }
}
