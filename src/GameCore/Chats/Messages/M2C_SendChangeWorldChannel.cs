/*
 * Answers C2M_SendChangeWorldChannel with a world channel, which is 1 unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class M2C_SendChangeWorldChannel : ProtocolBase
{
    public uint WorldChannelId = 1;
}
