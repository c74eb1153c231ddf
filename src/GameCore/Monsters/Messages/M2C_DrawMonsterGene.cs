/*
 * Reports a gene draw: the result code, the gene type, slot and item concerned, and the monster,
 * items and coins to update.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_DrawMonsterGene : ProtocolBase
{
    public Result result;
    public byte GeneType;
    public byte Slot;
    public bool IsFirst;
    public uint UseItem;
    public MonsterData? UpdateMonster;
    public ItemData[]? UpdateItems;
    public ItemData[]? DeleteItems;
    public CoinData? UpdateCoinData;

    /// <summary>
    /// Zero is a refusal, so an answer whose result is never set reads as DrawItemNotFind.
    /// </summary>
    public enum Result : byte
    {
        DrawItemNotFind = 0,
        DrawItemDataError = 1,
        NoMonster = 2,
        NoMonsterData = 3,
        GeneTypeError = 4,
        SlotError = 5,
        PreGeneNotOpen = 6,
        GeneLvMax = 7,
        NotFindAnyGeneCanDraw = 8,
        CostDataError = 9,
        DrawGeneListError = 10,
        CostItemDataNotFind = 11,
        ItemNotEnough = 12,
        MoneyNotEnough = 13,
        Success = 14,
    }
}
