using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Where the unit stands, and where it returns to when a move is taken back.</remarks>
public partial class BattleUnit
{
    /// <summary>From a cell to the unit that stands on it. On the board, heights grow towards -z.</summary>
    public static readonly Vector3 UnitOffset = new(0, 0, -1.1f);

    /// <summary>The cell that the unit stands on.</summary>
    public GridPos m_Pos { get; set; }

    /// <summary>The cell that a walk has reached so far.</summary>
    public GridPos m_MovePos { get; set; }

    public GridPos InitialPos { get; set; }

    public Vector3 InitialPosition { get; set; }

    public MoveDirect InitialPMoveDirect { get; set; } = MoveDirect.LEFT;

    public void SetPos(int x, int y, bool isBackUp)
    {
        m_Pos = new GridPos(x, y);
        if (isBackUp)
            BackupTransPosAndDirect();
    }

    /// <summary>Turns the unit and counts one step of its walk.</summary>
    public void MoveToDirect(MoveDirect direct)
    {
        aUnitMoveDirect = direct;
        if (Enum.IsDefined(direct))
            m_MovePos += direct.ToStep();
        else
            EngineLog.Error($"Unknow MoveDirect type({direct}) for UnitMovePos.");
    }

    public void BackupTransPosAndDirect()
    {
        if (!IsOnStage)
            return;
        (InitialPosition, InitialPMoveDirect, InitialPos) = (Object.LocalPosition, m_MoveDirect, m_Pos);
        View?.BackupLookAt();
    }

    public void RestoreTransPosAndDirect(bool directRestore)
    {
        if (!IsOnStage)
            return;
        CloseTwPMove(InitialPosition);
        (m_Pos, VisibleOrder) = (InitialPos, 0);
        aUnitMoveDirect = directRestore ? InitialPMoveDirect : m_MoveDirect;
        View?.RestoreLookAt();
    }
}
