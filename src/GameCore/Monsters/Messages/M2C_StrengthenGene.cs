/*
 * Reports the strengthening of a gene: its type and slot, the updated monster, and the items and
 * coins that changed, with deleted items in an array of their own.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_StrengthenGene : ProtocolBase
{
    public Result result;
    public byte GeneType;
    public byte Slot;
    public bool OrgIsLock;
    public MonsterData? UpdateMonster;
    public ItemData[]? UpdateItems;
    public ItemData[]? DeleteItems;
    public CoinData? UpdateCoinData;

    /// <summary>
    /// An unset result reads as NoMonster, because 0 is a refusal.
    /// </summary>
    public enum Result : byte
    {
        NoMonster = 0,
        NoMonsterData = 1,
        GeneTypeError = 2,
        SlotError = 3,
        PreGeneNotOpen = 4,
        OpenConditionNotAchieve = 5,
        XmlGeneNotFind = 6,
        MonsterLogNotFind = 7,
        GeneLvMax = 8,
        CostDataError = 9,
        CostItemDataNotFind = 10,
        ItemNotEnough = 11,
        MoneyNotEnough = 12,
        Success = 13,
    }
}
