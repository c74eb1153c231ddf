using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>Turns to the nearest of the sides from which the show looks right.</summary>
public sealed class CameraAngleSelect : CameraSideTurn
{
    private static readonly int[] Tried = [0, 1, -1, 2];

    public bool _0_enable = true, _90_enable = true, _180_enable = true, _270_enable = true;

    protected override int SideFor(BattleUnit attacker)
    {
        bool[] isAllowed = [_0_enable, _90_enable, _180_enable, _270_enable];
        var now = (int)Battle!.m_CameraRotationType;
        return now + Tried.FirstOrDefault(turn => isAllowed[(now + turn) & 3]);
    }
}
