/*
 * Pairs an item with a count, so that messages such as M2C_GetLvUpAward can list what was given.
 */
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class RewardItem : ProtocolBase
{
    public uint ItemId;
    public int Count;

    /// <summary>
    /// Has to be declared, because the constructor with arguments takes away the implicit one; both
    /// fields stay 0.
    /// </summary>
    public RewardItem()
    {
    }

    public RewardItem(uint itemId, int count)
    {
        ItemId = itemId;
        Count = count;
    }
}
