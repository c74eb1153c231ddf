/*
 * Asks for the rewards of several quests, listed by id.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class C2M_GetAllQuestReward : ProtocolBase
{
    public uint[] QuestXids = [];
}
