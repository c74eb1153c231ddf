using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Where the unit looks, and which cells it guards by it.</remarks>
public partial class BattleUnit
{
    private MoveDirect m_MoveDirect = MoveDirect.LEFT;

    public MoveDirect aUnitMoveDirect
    {
        get => m_MoveDirect;
        set
        {
            m_MoveDirect = value;
            ShowFacing();
        }
    }

    public void ChangeDirectForBattle(GridPos target) => ChangeDirectForBattle(m_Pos, target);

    /// <summary>Turns the unit as if it looked from one cell to another.</summary>
    public void ChangeDirectForBattle(GridPos from, GridPos target)
    {
        if (from == target)
            return;
        var (dx, dy) = (target.x - from.x, target.y - from.y);
        aUnitMoveDirect = Math.Abs(dx) > Math.Abs(dy)
            ? dx > 0 ? MoveDirect.RIGHT : MoveDirect.LEFT
            : dy > 0 ? MoveDirect.UP : MoveDirect.DOWN;
    }

    /// <summary>The cells on which an enemy's move must end: those around the unit, except behind it.</summary>
    public GridPos[] GetZOCPos()
    {
        var behind = m_MoveDirect switch
        {
            MoveDirect.UP => new GridPos(0, -1),
            MoveDirect.DOWN => new GridPos(0, 1),
            MoveDirect.LEFT => new GridPos(1, 0),
            _ => new GridPos(-1, 0),
        };
        GridPos[] around = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];
        return [.. around.Where(side => side != behind).Select(side => m_Pos + side)];
    }
}
