/*
 * Pairs an enemy's id with its chance to appear, as protocol data.
 */
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class EnemyAppearProb : ProtocolBase
{
    public uint uEnemyId;
    public int nAppearProb;

    /// <summary>
    /// Leaves both values at 0, to be filled in afterwards.
    /// </summary>
    public EnemyAppearProb()
    {
    }

    public EnemyAppearProb(uint enemyId, int appearProb)
    {
        uEnemyId = enemyId;
        nAppearProb = appearProb;
    }
}
