/*
 * Carries only quest records, without a result code or rewards.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class M2C_UpdateQuest : ProtocolBase
{
    public QuestData[] UpdateQuests = [];
}
