/*
 * Gives the map editor tests short calls for its buttons, boxes and cells. It keeps no state: the
 * editor and its board are looked up at each use. LoadMap comes first, since Click, Point and
 * LoadStage need a board.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.Tools;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace Client.Tests.Tools;

/// <summary>What a designer's hands do in the map editor.</summary>
internal static class MapEditorPlay
{
    public static MapEditor Editor => Scenes.FindComponent<MapEditor>()!;

    public static BattleBase EditedBoard => Editor.m_battleBase!;

    public static string LogLine => Player.Read<MapEditor>("LogPrint");

    /// <summary>Empty if there is none.</summary>
    public static string Warning => Player.Sees<MapEditor>("WarningPrint") ? Player.Read<MapEditor>("WarningPrint") : "";

    /// <summary>
    /// Doesn't wait between buttons, so whatever loads needs a wait of its own, as in LoadMap.
    /// </summary>
    public static void Press(params string[] buttons) => Array.ForEach(buttons, Player.Press<MapEditor>);

    /// <summary>
    /// Leaves out Enter; a test that needs the text rounded or committed by it presses the key
    /// itself.
    /// </summary>
    public static void Type(string field, object text) => Player.Type<MapEditor>(field, $"{text}");

    public static void LoadMap(string id)
    {
        Type("LoadBattleInfoInput", id);
        Press("LoadBattleInfoBtn");
        Player.WaitFor(() => !Editor.IsLoading);
    }

    public static void NewGrid(int x, int y)
    {
        Type("SizeX", x);
        Type("SizeY", y);
        Press("CreateCellBtn");
        // Time for the new cells, or for the question that comes instead if a drawn map would be
        // lost.
        Player.Pass(1);
    }

    public static void LoadStage(uint id)
    {
        Type("StageSettingInput", id);
        Press("LoadStageSetting");
        // A chest that is still on its way when the test ends would miss its pictures.
        Player.WaitFor(() => EditedBoard.AllBattleObjs.All(thing => thing.Animator != null || thing.m_ObjData.ObjType != BattleObjType.Box));
    }

    public static void Click(int x, int y, Key? held = null)
    {
        var cell = EditedBoard.GetBattleCell(x, y)!.Object;
        // The key is down only for this click. Shift chooses the whole block from the last clicked
        // cell to this one, Control adds a single cell.
        if (held != null)
            InputFeed.Press(held.Value);
        Player.Press(Spot.InWorld(cell.Position, cell, EditedBoard.m_BCamera));
        if (held != null)
            InputFeed.Release(held.Value);
    }

    /// <summary>
    /// The map's data for the cell, as opposed to the object that Click aims at.
    /// </summary>
    public static BattlePoint Point(int x, int y) => EditedBoard.m_BattleMap.GetBattlePoint(x, y)!;
}
