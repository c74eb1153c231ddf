/*
 * Asks to select one event, named by its id.
 */
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class C2M_SelectMultiQuestGroup : ProtocolBase
{
    public uint SelectId;
}
