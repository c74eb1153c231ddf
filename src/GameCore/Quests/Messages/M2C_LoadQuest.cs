/*
 * Carries a player's quests in an array that starts empty, not null.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class M2C_LoadQuest : ProtocolBase
{
    public QuestData[] QuestDatas = [];
}
