/*
 * Previews a stage's board, once with marks for ranges and a path, once with floor objects. Both
 * samples build a SampleBattle, change its cells and then point the camera. Read, which turns
 * environment variables into numbers, also serves samples elsewhere.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace Vyr.Tools.Preview;

/// <summary>
/// A stage's board with every kind of mark on it. The variables STAGE, TURNS and ZOOM choose the stage, the camera's quarter turns
/// and its size.
/// </summary>
internal sealed class VyrBattleSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var sample = new SampleBattle((uint)Read("STAGE", 100101)).Deploy();
        var battle = sample.Battle;
        var middle = new GridPos(battle.MapSize.x / 2, battle.MapSize.y / 2);
        // The steps go from wide to narrow because each round first takes the attack mark off its
        // area. Cells that only the range of 4 reaches keep Atk, while those also within 3 lose it
        // to a move mark.
        foreach (var (steps, type) in new[] { (4, SetCellType.Atk), (3, SetCellType.MoveFar), (2, SetCellType.MoveNear) })
        {
            var area = BattleMap.TransRangePos([middle], steps).FindAll(pos => battle.m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y));
            battle.SetCellsStatus(area, SetCellType.Atk, false);
            battle.SetCellsStatus(area, type, true);
        }
        battle.GetBattleCell(middle)!.ShowFocusCell(true);
        battle.GetBattleCell(middle)!.ShowMoveRailStart(MoveDirect.RIGHT);
        battle.GetBattleCell(middle + new GridPos(1, 0))!.ShowMoveRailTurn(MoveDirect.RIGHT, MoveDirect.UP);
        battle.GetBattleCell(middle + new GridPos(1, 1))!.ShowMoveRailFinal();
        for (var turn = Read("TURNS", 0); turn > 0; turn--)
            battle.CamereRotation(bLeft: false);
        battle.CameraToFocusCell(middle, Read("ZOOM", 0));
    }

    /// <summary>
    /// Gives the fallback when the variable is unset or no whole number; a negative number is
    /// passed on as it is.
    /// </summary>
    public static int Read(string variable, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(variable), out var value) ? value : otherwise;
}

/// <summary>All that a stage can put on its cells, with the second chest being opened.</summary>
internal sealed class FloorObjectsSample : ISample
{
    string ISample.Layout => "Scenes/VyrBattle";

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var sample = new SampleBattle(400101);
        var battle = sample.Battle;
        // Lays the objects out four to a row, with a free row between: i = 5 lands on x = 4, y =
        // 6.
        var events = battle.m_Settings.BattleObjs.Select((row, i) => SampleBattle.ObjectAt(row.Id, 3 + i % 4, 4 + i / 4 * 2));
        sample.Run(battle.SetBattleObjS(events, editor: true));
        battle.StartRoutine(battle.AllBattleObjs[1].OpenBoxAnim(null));
        battle.CameraToFocusCell(new GridPos(4, 5));
    }
}
