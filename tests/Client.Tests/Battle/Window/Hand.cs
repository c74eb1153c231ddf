using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.Ui;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Window;

/// <summary>Commands in a battle, with the pointer.</summary>
internal static class Hand
{
    public static BattleUnit Chosen => Board.m_NowFocusUnit!;

    public static IEnumerable<BattleUnit> Enemies => Board.GetEnemyBattleUnitList.Where(enemy => enemy.IsAlive);

    private static BattleWnd Wnd => BattleWnd.Instance!;

    private static BattleBase Board => Wnd.m_battleBase;

    private static bool IsOver => BattleWnd.Instance == null || Board.ctrlState == CtrlState.BattleEnd;

    private static bool IsCalm => !Wnd.m_bIsAniming && Board.ctrlState != CtrlState.Moving;

    /// <summary>Waits until the panels rest and the range has spread.</summary>
    public static void Settle()
    {
        Player.WaitFor(() => IsCalm);
        Player.Pass(1.2f);
    }

    public static void Press(string button)
    {
        Player.Press<BattleWnd>(button);
        Settle();
    }

    public static bool Sees(string part) => Player.Sees<BattleWnd>(part);

    public static void Tap(BattleUnit unit) => Assert.True(TryTap(unit.m_Pos, unit.m_ClickBox!) || TryTap(unit.m_Pos), $"{unit} is covered.");

    /// <summary>The first of the cells that no figure covers.</summary>
    public static GridPos Tap(IEnumerable<BattleCell> cells) => cells.ToList().First(cell => TryTap(cell.m_Pos)).m_Pos;

    public static IEnumerable<BattleCell> NearCells() => Board.AllCells.Where(cell => cell is { IsMove: true, IsMoveFar: false } && cell.m_Pos != Chosen.m_Pos);

    /// <summary>Waits until the confirmed command has played and the player is asked again, or the battle is over.</summary>
    public static void AwaitHand()
    {
        Player.WaitFor(() => IsOver
            || (IsCalm && Board.IsPlayersTurn && Board.ctrlState is CtrlState.None or CtrlState.ViewMove && !Sees("ClickInputLock")) || Player.Sees<AlertYesNo>());
        if (!IsOver)
            Player.Pass(1.2f);
    }

    /// <summary>Strikes whoever is within reach, and else walks on, until the battle is over.</summary>
    /// <param name="strike">Confirms the attack on an enemy, whose forecast shows.</param>
    public static void FightToTheEnd(Action<BattleUnit>? strike = null)
    {
        AwaitHand();
        for (var commands = 0; !IsOver; commands++, AwaitHand())
        {
            Assert.InRange(commands, 0, 120);
            if (Player.Sees<AlertYesNo>())
            {
                Player.Press<AlertYesNo>("OKClickBtn");
                Player.AwaitGone<AlertYesNo>();
            }
            else if (Enemies.FirstOrDefault(enemy => Board.GetBattleCell(enemy.m_Pos)!.IsAtk) is { } enemy)
            {
                Tap(enemy);
                if (strike == null)
                    Player.Press<BattleWnd>("BottomTipAlertOK");
                else
                    strike(enemy);
            }
            else
            {
                Advance();
            }
        }
    }

    /// <summary>Takes the chosen unit towards the enemies, or ends the turn if it can't walk.</summary>
    public static void Advance()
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
    public static void Bring(BattleUnit unit, BattleUnit to, int steps, Func<GridPos, bool>? where = null)
    {
        var cell = Board.AllCells.First(cell => where?.Invoke(cell.m_Pos) != false && SkillAreas.VerticalDistance(cell.m_Pos, to.m_Pos) == steps && Board.GetAliveBattleUnitByPos(cell.m_Pos) == null
            && Board.m_BattleMap.CheckCellCanStayUnit(cell.m_Pos.x, cell.m_Pos.y) && Board.HeightOf(cell.m_Pos) == Board.HeightOf(to.m_Pos));
        unit.CloseTwPMove(cell.Object.LocalPosition + BattleUnit.UnitOffset);
        unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        Choose(Chosen);
    }

    public static void Choose(BattleUnit unit)
    {
        Wnd.ClickPlayerUnit(unit);
        Settle();
    }

    private static bool TryTap(GridPos pos, SceneObject? figure = null)
    {
        Board.CameraToFocusCell(pos);
        Player.Pass(0.5f);
        var spot = figure ?? Board.GetBattleCell(pos)!.Object;
        if (!Player.CanPress(spot))
            return false;
        Player.Press(spot);
        Settle();
        return true;
    }
}
