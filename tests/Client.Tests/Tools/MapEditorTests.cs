/*
 * Plays a designer's work in the map editor: maps and stages are loaded, drawn, exported and read
 * back, and the warnings, refusals and questions on the way are checked. The constructor starts
 * the editor; the tests then call LoadMap and change between the map half and the stage half with
 * MapEditorSwitchBtn and StageEditorSwitchBtn. The actions come from MapEditorPlay, and what
 * reached the disk is read through Files and parsed with BattleMapFile or StageLayout. Where work
 * or a file could be lost the editor opens an AlertYesNo, which a test has to answer before it
 * goes on.
 */
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Tools;
using Vyr.Ui;
using static Client.Tests.Tools.MapEditorPlay;

namespace Client.Tests.Tools;

public sealed class MapEditorTests : ToolTest
{
    private const uint Wolf = 30008090, Queen = 30009101;

    public MapEditorTests() => ContentCopy.StartTool<MapEditor>();

    [Fact]
    public void Every_map_and_stage_comes_back_as_it_was_loaded()
    {
        // The stage files that no round has exported yet. Each is struck off when its turn comes,
        // and the list must be empty at the end, so a file that no stage uses fails the test.
        var untouched = ToolFolders.Stages.ListNames();
        foreach (var map in ToolFolders.Maps.ListNames())
        {
            // The round before ended in the stage half, and maps are loaded and exported in the
            // map half.
            Press("MapEditorSwitchBtn");
            LoadMap(map);
            ExportAnew($"BattleVyr/{map}.txt", "ExportBattleInfo");
            Press("StageEditorSwitchBtn");
            foreach (var stage in Settings.Stages.Where(stage => stage.BattleInfo == map))
            {
                LoadStage(stage.Id);
                Assert.Equal("", Warning);
                // Remove succeeds once per name, so a file shared by several stages is exported
                // only for the first. The later ones fail this and the next condition and are
                // merely loaded.
                if (untouched.Remove(stage.StageInfo))
                {
                    ExportAnew($"StageInfoVyr/{stage.StageInfo}.txt", "ExportStageInfo");
                }
                else if (!ToolFolders.Stages.Has(stage.StageInfo))
                {
                    // Without a file the editor falls back on the text in the stage's row, says
                    // so, and puts no things on the board.
                    Assert.Equal($"載入關卡字串，從關卡編號 {stage.Id} (loaded from its row)", LogLine);
                    Assert.Empty(EditedBoard.AllBattleObjs);
                    Forgive("enemyData null : 0");
                }
            }
        }

        Assert.Empty(untouched);

        void ExportAnew(string file, string button)
        {
            var before = Files.Read(file);
            // Deleted first, so the comparison can't pass on the old file if the export writes
            // nothing.
            File.Delete(Files.PathOf(file));
            Press(button);
            Assert.True(File.Exists(Files.PathOf(file)), $"{file}: {LogLine}");
            Assert.Equal(before, Files.Read(file));
        }
    }

    [Fact]
    public void Passage_and_ways_keep_the_neighbours_in_step()
    {
        LoadMap("7");
        Assert.Equal(("無對應資料 載入預設地圖 (no such map yet: a new one was begun)", "map10003"), (LogLine, EditedBoard.m_InfoData!.MeshMap));
        NewGrid(-1, 2);
        // Refused as a whole: 2 is in range, yet the grid isn't made 2 cells high, so the bad
        // width isn't just raised to 1.
        Assert.Equal((new GridPos(1, 1), "A grid has 1 to 50 cells each way."), (EditedBoard.MapSize, LogLine));
        NewGrid(3, 2);
        Click(1, 1);
        // Each press goes one further round: closed to ground troops, closed to ground and air,
        // open. The first state leaves the ways alone.
        Press("CellSetMove");
        Assert.Equal(("陸軍禁止", "0000"), (Player.Read<MapEditor>("CellSetMove"), Ways(1, 1)));
        Press("CellSetMove");
        // Closing the cell closes its own four ways and, in each neighbour, the one that leads
        // back: the third of (2, 1) and the second of (1, 2). Opening it again must clear them
        // all.
        Assert.Equal(("陸空禁止", "2222", "0020", "0200"), (Player.Read<MapEditor>("CellSetMove"), Ways(1, 1), Ways(2, 1), Ways(1, 2)));
        Press("CellSetMove");
        Assert.Equal((true, "0000", "0000"), (Point(1, 1).canMove, Ways(1, 1), Ways(2, 1)));

        // There is no row below 1, so Down changes nothing and Right leads to (2, 1). W then
        // changes the way up from there, and with it the way down from (2, 2).
        Player.Press(Key.Down);
        Player.Press(Key.Right);
        Player.Press(Key.W);
        Assert.Equal(("1000", "0100"), (Ways(2, 1), Ways(2, 2)));
        Click(1, 1);
        Click(2, 1, Key.LeftControl);
        // AutoSet4WayBtn ends the coupling of neighbours: (2, 1) goes on to 2 while (2, 2) keeps
        // its 1. Both chosen cells get the same value, though they began at 0 and 1.
        Press("AutoSet4WayBtn", "CellTo/Direction1");
        Assert.Equal(("2000", "2000", "0100"), (Ways(1, 1), Ways(2, 1), Ways(2, 2)));
        Press("CellTo/Direction2", "CellTo/Direction3", "SetCell4WaySameBtn");
        Assert.Equal("1111", Ways(2, 1));

        Type("SizeX", 3);
        // The cursor is still in the SizeX box, so D is text there and must not change a way.
        Player.Press(Key.D);
        Assert.Equal("1111", Ways(2, 1));
        Click(2, 1);
        InputFeed.Press(Key.LeftControl);
        InputFeed.Press(Key.A);
        // Control goes up while A is still down. A was pressed as part of Control+A, so it must
        // not count as the key for a way in the step that follows.
        InputFeed.Release(Key.LeftControl);
        Step();
        InputFeed.Release(Key.A);
        Step();
        Assert.Equal("1111", Ways(2, 1));

        // One digit for each of the four ways. The first leads to the next higher row and the
        // second to the next lower one, so the first of (2, 1) and the second of (2, 2) are the
        // two sides of one border.
        static string Ways(int x, int y) => string.Concat(Point(x, y).m_Point4WayType.Select(way => (int)way));
    }

    [Fact]
    public void A_gap_in_a_wall_leaves_the_rest_of_it_closed()
    {
        LoadMap("10001");
        NewGrid(3, 2);
        Click(1, 1);
        Click(3, 1, Key.LeftShift);
        // Two presses take all three cells past the first state to closed for ground and air.
        Press("CellSetMove", "CellSetMove");
        Click(2, 1);
        // One press more opens the middle cell only; its neighbours must stay closed, though their
        // ways to it are changed.
        Press("CellSetMove");
        // The button shows the state of the chosen cell, so each cell is clicked before it is
        // read.
        Assert.Equal([(1, "陸空禁止"), (2, "陸空可走"), (3, "陸空禁止")], Enumerable.Range(1, 3).Select(x =>
        {
            Click(x, 1);
            return (x, Player.Read<MapEditor>("CellSetMove"));
        }));
    }

    [Fact]
    public void Shape_offset_and_locks_reach_the_file()
    {
        LoadMap("10001");
        NewGrid(3, 2);
        Click(2, 2);
        Click(3, 1, Key.LeftShift);
        Click(2, 1, Key.LeftControl);
        // Angles snap to halves and wrap at 360: 12.74 goes to 12.5, 12.75 to 13, and -0.3 to
        // -0.5, shown as 359.5. Heights snap to tenths, so 0.36 becomes 0.4.
        foreach (var (field, typed, shown) in new[] { ("CellRX", "12.74", "12.50"), ("CellRX", "12.75", "13.00"), ("CellRY", "-0.3", "359.50"), ("CellHeight", "0.36", "0.40") })
        {
            Type(field, typed);
            Player.Press(Key.Enter);
            Assert.Equal(shown, Editor.Object.Find(field)!.Get<InputField>()!.Text);
        }

        Press("CellHeightAdd", "CellRotationXMinus", "CellSetHide", "CameraLock2", "CameraLock4");
        Type("OffsetAreaV32", "-1.5");
        Type("ExportBattleInfoInput", "../7");
        Press("ExportBattleInfo");
        Assert.Equal("關卡編號格式錯誤 (the id must be a number)", LogLine);
        // A map's id is taken as a number, so 007 is saved as 7.txt. Stages differ: their name
        // keeps its zeros.
        Type("ExportBattleInfoInput", "007");
        Press("ExportBattleInfo");

        var map = new BattleMap();
        Assert.Equal("7.battleinfo 匯出完成 (saved)", LogLine);
        Assert.True(BattleMapFile.TryRead(Files.Read("BattleVyr/7.txt"), map, out var info));
        // The new file still carries the id of the map it was made from, 10001, not the 7 it was
        // saved under.
        Assert.Equal(("10001", -1.5f, new GridPos(3, 2)), (info!.uID, info.CellOffsetY, map.m_Size));
        // The buttons count from 1 and the locks from 0, so CameraLock2 and CameraLock4 set the
        // second and fourth entries.
        Assert.Equal([false, true, false, true], info.LockRotes);
        var edited = map.GetBattlePoint(2, 1)!;
        Assert.Equal((true, false), (edited.m_PointHide, map.GetBattlePoint(1, 1)!.m_PointHide));
        // Rounded because sums of floats are rarely exact. The angle was 13 before
        // CellRotationXMinus took off one step of 0.5.
        Assert.Equal((0.3, 12.5), (Math.Round(edited.m_PointHeight, 3), Math.Round(edited.m_PointRV3.X, 2)));
        Assert.Empty(TextCheck.Run());
    }

    [Fact]
    public void A_stage_is_checked_counted_and_copied()
    {
        LoadMap("10001");
        NewGrid(3, 3);
        Press("StageEditorSwitchBtn");
        Click(1, 1);
        // Shift takes in the whole column, so the party gets three places: (1, 1), (1, 2) and (1,
        // 3).
        Click(1, 3, Key.LeftShift);
        Press("PlayerSetBtn");
        Click(3, 1);
        Type("EnemyIDInputs1", Wolf);
        Type("EnemyIDInputs3", Queen);
        Type("ThisPosEnemyShowProb", 80);
        // Set twice on the same cell, which must still leave a single figure there.
        Press("EnemySetBtn", "EnemySetBtn");
        Assert.Equal(MoveDirect.RIGHT, Assert.Single(EditedBoard.AllUnitList).aUnitMoveDirect);
        Press("UnitDefaultMD/Direction1", "UnitMDType", "UnitMDType");
        Type("UnitMDAngleInput", 45);
        var figure = Assert.Single(EditedBoard.AllUnitList);
        Assert.Equal(($"->{Wolf}\n{Queen}\n80%", 2, MoveDirect.UP), (Player.Read(figure, "EditProb"), figure.m_BHero!.m_RAP, figure.aUnitMoveDirect));

        // At most a third of the party's places may go to monsters. With three places that is 1,
        // so 2 is refused and 1 is copied.
        Type("MonsterCountInput", 2);
        Press("CopyStageBtn");
        Assert.StartsWith("可出擊魔獸數量超過玩家出擊數三分之一，請確認", LogLine);
        Type("MonsterCountInput", 1);
        Press("CopyStageBtn");
        // Places are joined by # and start with 0 for the party or 1 for enemies, then the cell;
        // the number of monsters follows the slash. Three places and one enemy make the total of
        // 4.
        Assert.Equal(($"0-1,1-0-3-0#0-1,2-0-3-0#0-1,3-0-3-0#1-3,1-{Wolf}-0-80/1", "戰場訊息已複製, 總筆數:4 (copied)"), (Clipboard.Text, LogLine));

        Press("MapEditorSwitchBtn");
        // The grid loses its third row and with it the party's place at (1, 3). Of the four places
        // three are saved, the warning counts the one that was dropped, and the enemy moves up to
        // index 2.
        NewGrid(3, 2);
        Press("StageEditorSwitchBtn", "WinLoseCloseBtn");
        Player.Choose(Spot.In<MapEditor>("WinConditions2"), 4);
        Assert.Equal("回合數", Player.Read<MapEditor>("CondiText2"));
        // A condition whose parameter is no number stops the export. The same export succeeds once
        // it is 5.
        Type("ConditionsParam2", "x");
        Type("ExportStageInput", "007");
        Press("ExportStageInfo");
        Assert.StartsWith("第二欄勝敗條件格式錯誤", LogLine);
        Type("ConditionsParam2", 5);
        Press("ExportStageInfo");

        Assert.Equal("注意 : 7目前沒有對應的關卡表編號 (stage.xml had no such row when the editor started)\n戰場訊息 007.txt 已產生, 出生點:3,事件:0,魔獸數量:1 (saved: places, events, monsters)", LogLine);
        Assert.Contains("birth points 1", Warning);
        var saved = StageLayout.FromFileText(Files.Read("StageInfoVyr/007.txt"));
        Assert.Equal((MapUnitBirthPos.AngleType.Custom3D, 45), (saved.BirthPoints[2].aDefaultAT, saved.BirthPoints[2].nAngleTypeParam));
        // The second row of conditions on screen is index 1 in the file.
        Assert.Equal((BattleFinishCondition.ResultCondition.Round, 5), (saved.FinishCondition.WinCondition[1], saved.FinishCondition.WinParam[1]));
        Assert.Empty(TextCheck.Run());
    }

    [Fact]
    public void Events_are_numbered_on_take_the_shown_side_and_never_stack_their_things()
    {
        LoadMap("10003");
        Press("StageEditorSwitchBtn");
        LoadStage(100108);
        Click(5, 4);
        Press("EventTypeRadio", "EventTypeRadio", "EventConditionRadio");
        Type("EventParamInput1", 3);
        Type("EventParamInput2", 301);
        // Changes the side after the event is set. Clicking the cell must bring back the side that
        // the event was saved with.
        Press("EventSetBtn", "EventConditionRadio");
        Click(5, 4);
        Assert.Equal(("敵方用", 2), (Player.Read<MapEditor>("EventConditionRadio"), EditedBoard.AllBattleObjs.Count));
        Click(6, 4);
        // Takes the side that is shown, which the click on (5, 4) had just set to the enemy's.
        Press("EventSetBtn");
        Click(5, 4);
        Press("EventCancelBtn", "ExportStageInfo");
        Player.Press<AlertYesNo>("OKClickBtn");

        var events = StageLayout.FromFileText(Files.Read("StageInfoVyr/100108.txt")).Events;
        // The new events got 3 and 4. Cancelling 3 leaves a gap, and 4 keeps its number.
        Assert.Equal([1, 2, 4], events.Select(saved => saved.nIndex));
        Assert.Equal((BattleEventPos.EvensPosForce.ForEnemy, "3 301 0 0"), (events[2].cEvensPosForce, string.Join(' ', events[2].pParam)));
        // The thing of event 3 left the board together with its event.
        Assert.Equal([2, 4], EditedBoard.AllBattleObjs.Select(thing => thing.m_nIndex));
    }

    [Fact]
    public void An_event_is_corrected_in_place_and_a_second_of_its_kind_is_reported()
    {
        LoadMap("10003");
        Press("StageEditorSwitchBtn");
        Click(5, 4);
        Press("EventTypeRadio", "EventTypeRadio");
        Type("EventParamInput1", 3);
        Type("EventParamInput2", 101);
        Type("EventParamInput3", 555);
        Press("EventSetBtn");
        Assert.Contains("special_value.xml, not 555", Warning);
        Type("EventParamInput3", 901);
        // Update rewrites the event that is shown, where EventSetBtn would add another; the count
        // therefore stays at 1.
        Press("EventUpdateBtn");
        Assert.Equal(("", "Event 1 of 1"), (Warning, Player.Read<MapEditor>("ShownEventBtn")));

        Type("EventParamInput3", 902);
        Press("EventSetBtn");
        Assert.Contains("2 events of one kind", Warning);
        Assert.Empty(TextCheck.Run());
        // The second event is shown after it was added, so the next one is the first again, with
        // its 901.
        Press("ShownEventBtn");
        Assert.Equal("901", Player.Read<MapEditor>("EventParamInput3"));
        // With its second parameter changed from 101 to 1, the first event is no longer of the
        // same kind as the second, and that warning ends as well.
        Type("EventParamInput2", 1);
        Type("EventDialog", 7999);
        Press("EventUpdateBtn");
        Assert.Contains("there is no talk 7999", Warning);
        // 0 means that the event has no talk, so there is nothing left to look up.
        Type("EventDialog", 0);
        Press("EventUpdateBtn");
        Assert.Equal("", Warning);
        Type("ExportStageInput", 7);
        Press("ExportStageInfo");
        var saved = StageLayout.FromFileText(Files.Read("StageInfoVyr/7.txt")).Events;
        Assert.Equal(["3 1 901 0", "3 101 902 0"], saved.Select(boardEvent => string.Join(' ', boardEvent.pParam)));
    }

    [Fact]
    public void A_thing_that_is_placed_anew_while_its_picture_loads_stands_there_once()
    {
        LoadMap("10002");
        Press("StageEditorSwitchBtn");
        LoadStage(100108);
        // LoadStage has waited for the chests by now, so this is the count with everything in
        // place.
        var roots = Scenes.Current.Roots.Count;
        Asset.LoadsAtOnce = false;
        Asset.Refresh();
        // Leaving the stage half and coming back at once places the things again while their
        // pictures are still loading. A late picture for a thing already replaced would show as an
        // extra root.
        Press("MapEditorSwitchBtn", "StageEditorSwitchBtn");
        Player.Pass(1);
        Assert.Equal(roots, Scenes.Current.Roots.Count);
    }

    [Fact]
    public void A_new_map_stays_chosen_and_a_grid_off_its_land_is_pointed_out()
    {
        LoadMap("10001");
        // Exporting is still allowed with such an offset; the editor only warns that the grid lies
        // off its land.
        Type("OffsetAreaV32", -24);
        Press("ExportBattleInfo");
        Assert.Contains("far from its land", Warning);

        LoadMap("19001");
        Assert.Contains("19001 needs a row in Grounds/grounds.series.xml", Warning);
        // Gives the new map a folder and an empty scene, after which loading it must no longer
        // warn.
        Directory.CreateDirectory(Files.PathOf("BattleMap/map19001"));
        File.WriteAllText(Files.PathOf("BattleMap/map19001/map19001.xml"), "<scene/>");
        // As for a designer, whose tools read the content itself.
        Get<Vyr.Net.ServerOption>().AssetLoaderSource = Vyr.Net.AssetSource.AssetDatabase;
        LoadMap("19001");
        Assert.Equal("", Warning);
        Press("ExportBattleInfo", "StageEditorSwitchBtn");
        Type("ExportStageInput", 190010);
        Press("ExportStageInfo");
        var list = Editor.Object.GetBelow<BattleInfoLoader>()!.Object.GetBelow<Dropdown>()!;
        // Both exports have run by now. The list must contain the new map and must not have gone
        // back to another choice.
        Assert.Equal("19001", list.Options[list.Value]);
    }

    [Fact]
    public void What_is_not_open_is_replaced_only_if_the_designer_says_so()
    {
        var (map, stage) = (Files.Read("BattleVyr/10001.txt"), Files.Read("StageInfoVyr/100101.txt"));
        LoadMap("10002");
        Type("ExportBattleInfoInput", "10001");
        // The warning comes while the id is typed, before anything is exported, because 10001
        // exists and 10002 is the map that is open.
        Assert.Contains("10001.txt exists", Warning);
        Click(2, 2);
        var way = Point(2, 2)[MoveDirect.LEFT.ToWay()];
        Press("ExportBattleInfo");
        // The question is open, so the key must not reach the board behind it and change the way
        // of the chosen cell.
        Player.Press(Key.A);
        Assert.Equal(way, Point(2, 2)[MoveDirect.LEFT.ToWay()]);
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal((map, "10001.txt is left as it was."), (Files.Read("BattleVyr/10001.txt"), LogLine));
        Press("ExportBattleInfo");
        Player.Press<AlertYesNo>("OKClickBtn");
        // After the consent the open map, 10002, is written whole under the other name. Nothing
        // was changed in it, so the two files are equal.
        Assert.Equal(Files.Read("BattleVyr/10002.txt"), Files.Read("BattleVyr/10001.txt"));

        // The map that the stage was made for is no longer the one that it is exported from.
        LoadMap("10001");
        Press("StageEditorSwitchBtn");
        LoadStage(100101);
        LoadMap("10003");
        Press("ExportStageInfo");
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal(stage, Files.Read("StageInfoVyr/100101.txt"));
    }

    [Fact]
    public void What_others_changed_meanwhile_is_replaced_only_if_the_designer_says_so()
    {
        const string Map = "BattleVyr/10001.txt", Stage = "StageInfoVyr/100101.txt";
        LoadMap("10001");
        Press("StageEditorSwitchBtn");
        LoadStage(100101);
        // The stage comes first because the editor is in the stage half here; the last line of the
        // loop changes to the map half for the second round.
        foreach (var (file, other, button) in new[] { (Stage, "StageInfoVyr/100102.txt", "ExportStageInfo"), (Map, "BattleVyr/10002.txt", "ExportBattleInfo") })
        {
            // Nothing is edited in the editor, so its own version equals the file as it was before
            // the other one was written over it.
            var (mine, theirs) = (Files.Read(file), Files.Read(other));
            File.WriteAllText(Files.PathOf(file), theirs);
            Press(button);
            Assert.Contains("was changed elsewhere", Player.Read<AlertYesNo>("Message"));
            Player.Press<AlertYesNo>("CancelClickBtn");
            Assert.Equal(theirs, Files.Read(file));
            Press(button);
            Player.Press<AlertYesNo>("OKClickBtn");
            // The file now holds what the editor wrote itself, so this export must go through
            // without a question.
            Press(button);
            Assert.Equal((mine, null), (Files.Read(file), WindowHost.Find<AlertYesNo>()));
            Press("MapEditorSwitchBtn");
        }
    }

    [Fact]
    public void The_window_closes_on_unsaved_work_only_if_the_designer_says_so()
    {
        LoadMap("10001");
        AssertCloses();
        Press("StageEditorSwitchBtn");
        LoadStage(100101);
        AssertCloses();

        Click(5, 4);
        Type("EnemyIDInputs1", Wolf);
        Press("EnemySetBtn");
        Loop.Close();
        // Asked to close twice, the editor must show one question only: a single Cancel has to
        // leave no window behind.
        Loop.Close();
        Assert.Equal("You have not saved the stage.", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal((false, null), (Loop.IsQuitting, WindowHost.Find<AlertYesNo>()));
        var enemies = Player.Read<MapEditor>("EnemyCountText");
        // Loading the stage again would also drop the unsaved enemy, so it asks as well, and
        // Cancel keeps the count of enemies.
        Press("LoadStageSetting");
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal(enemies, Player.Read<MapEditor>("EnemyCountText"));
        Loop.Close();
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.True(Loop.IsQuitting);
        // Takes back the wish to quit, so the test can go on to show that a saved stage closes
        // without a question.
        Loop.StayOpen();
        Press("ExportStageInfo");
        AssertCloses();

        static void AssertCloses()
        {
            Loop.Close();
            Assert.True(Loop.IsQuitting);
            Loop.StayOpen();
        }
    }

    [Fact]
    public void A_drawn_map_makes_room_only_if_the_designer_says_so()
    {
        LoadMap("10001");
        Click(3, 2);
        // One change is enough for the map to count as drawn, so both buttons below have to ask.
        Press("CellSetMove");
        var drawn = Player.Read<MapEditor>("CellSetMove");
        foreach (var button in (string[])["LoadBattleInfoBtn", "CreateCellBtn"])
        {
            Press(button);
            Player.Press<AlertYesNo>("CancelClickBtn");
            Assert.Equal((drawn, null), (Player.Read<MapEditor>("CellSetMove"), WindowHost.Find<AlertYesNo>()));
        }

        NewGrid(3, 2);
        Player.Press<AlertYesNo>("OKClickBtn");
        // The answer was given after the pause in NewGrid, so the new grid needs a wait of its
        // own.
        Player.WaitFor(() => !Editor.IsLoading);
        // Nothing has been drawn on the fresh grid, so it may be replaced without a question. If
        // one opened, the size would stay at (3, 2).
        NewGrid(4, 4);
        Assert.Equal(new GridPos(4, 4), EditedBoard.MapSize);
    }

    [Fact]
    public void A_lent_hero_needs_room_and_monsters_get_no_more_than_theirs()
    {
        LoadMap("10106");
        Press("StageEditorSwitchBtn");
        LoadStage(100106);
        // For this stage both ends are bounded: 0 leaves no room for the hero it lends, 3 is above
        // its limit, and 2 satisfies both.
        Type("MonsterCountInput", 0);
        Assert.StartsWith("This stage lends a hero", Warning);
        Type("MonsterCountInput", 3);
        Assert.StartsWith("Monsters to bring: 2 at most", Warning);
        Type("MonsterCountInput", 2);
        Assert.Equal("", Warning);
    }

    [Fact]
    public void A_box_that_is_only_passed_through_changes_nothing()
    {
        LoadMap("10003");
        Click(3, 3);
        // Chooses the cells from 3 to 6 in row 3. A box that wrote its text back on being left
        // would give all four the same shape.
        Click(6, 3, Key.LeftShift);
        var before = Shapes();
        foreach (var box in (string[])["CellHeight", "CellRX", "CellRY", "CellRZ"])
            Player.Press<MapEditor>(box);
        Player.Press(Key.Enter);
        Assert.Equal(before, Shapes());

        // The range starts at 3 and has 4 numbers, so it covers x = 3, 4, 5 and 6, the cells
        // chosen above.
        static string Shapes() => string.Join(' ', Enumerable.Range(3, 4).Select(x => $"{Point(x, 3).m_PointHeight} {Point(x, 3).m_PointRV3}"));
    }

    [Fact]
    public void Mistakes_are_named_until_they_are_mended()
    {
        LoadMap("10003");
        Press("StageEditorSwitchBtn");
        Click(5, 4);
        Press("EnemySetBtn");
        Assert.Contains("Cell (5, 4): type an enemy's id", Warning);
        Type("EnemyIDInputs1", 999);
        Press("EnemySetBtn");
        Assert.Contains("there is no enemy 999. New rows count after a restart.", Warning);
        Type("EnemyIDInputs1", Wolf);
        Type("EnemyIDInputs2", Queen);
        Type("EnemyProbInputs2", 50);
        // With two enemies on one cell each needs a weight to be drawn by, and only the second has
        // one. A single enemy needs none.
        Press("EnemySetBtn");
        Assert.Contains("each needs a weight", Warning);
        Press("ResetSetBtn", "WinLoseCloseBtn");
        Assert.Equal("", Warning);

        // This condition is about goals and the stage has none yet. The event set further down
        // supplies one, which must end the warning.
        Player.Choose(Spot.In<MapEditor>("WinConditions2"), 5);
        Assert.Contains("there is no goal", Warning);
        Assert.DoesNotContain("restart", Warning);
        Assert.Contains("the party has stepped on every goal", Player.Read<MapEditor>("ConditionMeaning"));
        Press("EventCloseBtn", "EventTypeRadio", "EventTypeRadio");
        Type("EventParamInput1", 1);
        Type("EventParamInput2", 1);
        Press("EventSetBtn");
        Assert.Equal("", Warning);
        Forgive("enemyData null");
    }

    [Fact]
    public void Damaged_files_are_reported_and_kept()
    {
        // The map loses its last 200 characters and the stage gets stray text in front, so one
        // file breaks off early and the other starts wrong.
        var (map, stage) = (Files.Read("BattleVyr/10001.txt")[..^200], "{oops" + Files.Read("StageInfoVyr/100101.txt"));
        File.WriteAllText(Files.PathOf("BattleVyr/10001.txt"), map);
        File.WriteAllText(Files.PathOf("StageInfoVyr/100101.txt"), stage);

        LoadMap("10001");
        Assert.StartsWith("10001.txt can't be read, and Export won't replace it.\n", Warning);
        // Export must refuse here: the board doesn't hold what the file held, and saving it would
        // destroy what could still be mended by hand.
        Press("ExportBattleInfo");
        Assert.StartsWith("10001.txt was not saved", LogLine);
        Press("StageEditorSwitchBtn");
        LoadStage(100101);
        // Unlike the map, the stage is read in part. That is no reason to save it either, since
        // the rest would be lost.
        Assert.StartsWith("Some of 100101.txt", Warning);
        Type("MonsterCountInput", 0);
        Press("ExportStageInfo");

        Assert.StartsWith("100101.txt was not saved", LogLine);
        // Compared with the damaged texts, so even a partial rewrite by one of the two exports
        // would show.
        Assert.Equal((map, stage), (Files.Read("BattleVyr/10001.txt"), Files.Read("StageInfoVyr/100101.txt")));
        Forgive("FromJson Error");
    }
}
