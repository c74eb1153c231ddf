/*
 * Holds the arena's limits and ids as constants. Their values are compiled into the assemblies
 * that use them, so those must be rebuilt after a change.
 */
using GameCore.ShopGameCore;

namespace GameCore.PvpGameCore;

public static class PvpDefine
{
    /// <summary>Monsters of a party.</summary>
    public const byte MaxMonsterPvpPartyCount = 3;

    public const uint MonsterPvpStageId = 999999;
    public const int MonsterPvpMaxOpponentCount = 3;
    public const uint MonsterPvpTicketShopId = (uint)ShopId.RefreshMonsterPvp;
    public const uint MaxPvpRefreshCount = 10;
    public const uint MaxPvpTicketCnt = 5;
    public const uint MaxWinPoint = 10;
    public const uint PvpHonorItemId = 7;
}
