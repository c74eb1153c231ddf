/*
 * Carries activity quest records, in an array that starts out empty.
 */
using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

public class M2C_LoadActivityQuest : ProtocolBase
{
    public ActivityQuestData[] QuestDatas = [];
}
