/*
 * Asks to accept the one quest named by its id.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class C2M_AcceptQuest : ProtocolBase
{
    public uint QuestId;
}
