/*
 * Answers a reward request with its result, the quest's updated state and the items gained.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_GetActivityQuestReward : ProtocolBase
{
    public ResultType Result;
    public uint QuestXid;
    public ActivityQuestData? UpdateQuest;
    public ItemCnt[] GetItems = [];

    public enum ResultType : byte
    {
        /// <summary>
        /// As the zero value, this is what an unset Result reads as.
        /// </summary>
        Success = 0,
        DataError = 1,
        SaveGetItemFaulted = 2,
        CharacterError = 3,
        GameSettingContextError = 4,
        NoFinQuest = 5,
        ActivityQuestManagerError = 6,
    }
}
