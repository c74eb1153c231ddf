using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Window;

/// <summary>A player who commands with the pointer.</summary>
public abstract class HandPlayTest : BattleFlowTest
{
    protected static BattleUnit Chosen => Board.m_NowFocusUnit!;

    protected static IEnumerable<BattleUnit> Enemies => Board.GetEnemyBattleUnitList.Where(enemy => enemy.IsAlive);

    private static TurnType OwnTurn => Board.Manager.BattleType == GameCore.BattleGameCore.BattleType.MonsterPvp ? TurnType.PLAYERPET : TurnType.PLAYER;

    private static bool IsCalm => !Wnd.m_bIsAniming && Board.ctrlState != CtrlState.Moving;

    /// <summary>Waits until the panels rest and the range has spread.</summary>
    protected static void Settle()
    {
        Player.WaitFor(() => IsCalm);
        Player.Pass(1.2f);
    }

    protected static void Press(string button)
    {
        Player.Press<BattleWnd>(button);
        Settle();
    }

    protected static bool Sees(string part) => Player.Sees<BattleWnd>(part);

    protected static void Tap(BattleUnit unit) => Assert.True(TryTap(unit.m_Pos, unit.m_ClickBox!) || TryTap(unit.m_Pos), $"{unit} is covered.");

    /// <summary>The first of the cells that no figure covers.</summary>
    protected static GridPos Tap(IEnumerable<BattleCell> cells) => cells.ToList().First(cell => TryTap(cell.m_Pos)).m_Pos;

    protected static IEnumerable<BattleCell> NearCells() => Board.AllCells.Where(cell => cell is { IsMove: true, IsMoveFar: false } && cell.m_Pos != Chosen.m_Pos);

    /// <summary>Waits until the confirmed command has played and the player is asked again, or the battle is over.</summary>
    protected static void AwaitHand()
    {
        Player.WaitFor(() => Board.ctrlState == CtrlState.BattleEnd
            || (IsCalm && Board.m_NowTurn == OwnTurn && Board.ctrlState is CtrlState.None or CtrlState.ViewMove && !Sees("ClickInputLock")) || Player.Sees<Vyr.Ui.AlertYesNo>());
        if (Board.ctrlState != CtrlState.BattleEnd)
            Player.Pass(1.2f);
    }

    /// <summary>Takes the chosen unit towards the enemies, or ends the turn if it can't walk.</summary>
    protected static void Advance()
    {
        if (Chosen.HasMoveRAP() && NearCells().Any())
        {
            Tap(NearCells().OrderBy(cell => Enemies.Min(enemy => SkillAreas.VerticalDistance(enemy.m_Pos, cell.m_Pos))));
            Player.PressTwice<BattleWnd>("CmdEndMoveBtn");
        }
        else
        {
            Player.Press<BattleWnd>("TurnEndButton");
        }
    }

    /// <summary>Puts a unit on a free cell so many steps from another, and chooses the chosen one anew.</summary>
    protected static void Bring(BattleUnit unit, BattleUnit to, int steps)
    {
        var cell = Board.AllCells.First(cell => SkillAreas.VerticalDistance(cell.m_Pos, to.m_Pos) == steps && Board.GetAliveBattleUnitByPos(cell.m_Pos) == null
            && Board.m_BattleMap.CheckCellCanStayUnit(cell.m_Pos.x, cell.m_Pos.y) && Board.HeightOf(cell.m_Pos) == Board.HeightOf(to.m_Pos));
        unit.CloseTwPMove(cell.Object.LocalPosition + BattleUnit.UnitOffset);
        unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        Choose(Chosen);
    }

    protected static void Choose(BattleUnit unit)
    {
        Wnd.ClickPlayerUnit(unit);
        Settle();
    }

    private static bool TryTap(GridPos pos, SceneObject? figure = null)
    {
        Board.CameraToFocusCell(pos);
        Player.Pass(0.5f);
        var spot = figure ?? Cell(pos.x, pos.y);
        if (!Player.CanPress(spot))
            return false;
        Player.Press(spot);
        Settle();
        return true;
    }
}
