/*
 * Asks for the reward of the quest that QuestXid names.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class C2M_GetActivityQuestReward : ProtocolBase
{
    public uint QuestXid;
}
