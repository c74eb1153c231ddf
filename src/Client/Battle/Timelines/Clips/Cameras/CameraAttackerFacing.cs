/*
 * Picks the quarter turn that shows the attacker from the wanted side, by adding the side relative
 * to the attacker to the attacker's own facing. CameraSideTurn cuts the sum to 0 to 3 and makes an
 * angle of it.
 */
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Turns to the side that shows the attacker as asked.</summary>
public sealed class CameraAttackerFacing : CameraSideTurn
{
    public TargetFrontBack m_FrontBack;
    public TargetLeftRight m_LeftRight;

    // Timelines may carry these; they change nothing.
    public TargetCamera m_TargetCamera;
    public RotationType m_type;

    protected override int SideFor(BattleUnit attacker)
    {
        var isRight = m_LeftRight == TargetLeftRight.Origin ? attacker.IsRight : m_LeftRight == TargetLeftRight.Right;
        var direct = m_FrontBack == TargetFrontBack.Front
            ? isRight ? TargetDirect.FrontRight : TargetDirect.FrontLeft
            : isRight ? TargetDirect.BackRight : TargetDirect.BackLeft;
        // BackLeft (3) for an attacker facing DOWN (3) gives 6, which the base class masks to 2,
        // so 180 degrees.
        return (int)direct + attacker.aUnitMoveDirect switch
        {
            MoveDirect.UP => 1,
            MoveDirect.RIGHT => 2,
            MoveDirect.DOWN => 3,
            _ => 0,
        };
    }
}
