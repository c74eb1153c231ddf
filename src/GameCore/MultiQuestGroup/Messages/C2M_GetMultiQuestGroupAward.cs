/*
 * Asks for an award of the event with the given id.
 */
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class C2M_GetMultiQuestGroupAward : ProtocolBase
{
    public uint MultiQuestGroupId;
}
