/*
 * Answers a claim for several quests with the changed items, quests and coins, and the items
 * gained.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class M2C_GetAllQuestReward : ProtocolBase
{
    public ItemData[] UpdateItems = [];
    public ItemData[] DeleteItems = [];
    public QuestData[] UpdateQuests = [];
    public uint[]? QuestXids;
    public CoinData? CoinData;
    public ItemCnt[] GetItems = [];
    public ResultType Result;

    /// <summary>
    /// Numbered differently from M2C_GetQuestReward.ResultType: Success is 2 here but 4 there.
    /// </summary>
    public enum ResultType : byte
    {
        NoCompleteQuest = 0,
        DataError = 1,
        Success = 2,
        GetTypeError = 3,
        BadgeCountMax = 4,
        SaveGetItemFaulted = 5,
    }
}
