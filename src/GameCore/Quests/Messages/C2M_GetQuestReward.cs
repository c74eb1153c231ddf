/*
 * Asks for the reward of one quest, named by id.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class C2M_GetQuestReward : ProtocolBase
{
    public uint QuestXid;
}
