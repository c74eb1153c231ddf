using System.Numerics;
using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>A clip that takes the battle camera to one of the board's four sides, by the short way. It needs an attacker.</summary>
public abstract class CameraSideTurn : CameraTurn
{
    protected sealed override bool TellsBattle => !m_FollowTime;

    /// <summary>The side, in quarter turns; whole rounds don't count.</summary>
    protected abstract int SideFor(BattleUnit attacker);

    protected sealed override Vector3? GoalFrom(Vector3 angles) => Director.Attacker is { } attacker
        ? ShortWay.To(new Vector3(0, 90 * (SideFor(attacker) & 3), 0), angles)
        : null;
}
