/*
 * Answers a claim for one quest with the result, the changed quests and the rewards.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class M2C_GetQuestReward : ProtocolBase
{
    public uint QuestXid;
    public ResultType Result;
    public QuestData[] UpdateQuests = [];

    /// <summary>The rewards to show.</summary>
    public ItemCnt[] GetItems = [];

    /// <summary>
    /// CheckNoRecordQuestComplete also returns these values; an unset result reads as NotComplete.
    /// </summary>
    public enum ResultType : byte
    {
        NotComplete = 0,
        DataError = 1,
        NoQuestData = 2,
        NotOpen = 3,
        Success = 4,
        AlreadyReport = 5,
        BadgeCountMax = 6,
        SaveGetItemFaulted = 7,
    }
}
