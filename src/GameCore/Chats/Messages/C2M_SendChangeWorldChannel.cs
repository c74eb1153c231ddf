/*
 * Asks for another world channel; it starts at 1, because ChatExtensions refuses 0.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class C2M_SendChangeWorldChannel : ProtocolBase
{
    public uint WorldChannelId = 1;
}
