/*
 * Carries a player's event records, as an empty array by default.
 */
using GameCore.MultiQuestGroupGameCore;
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class M2C_LoadMultiQuestGroup : ProtocolBase
{
    public MultiQuestGroupData[] Datas = [];
}
