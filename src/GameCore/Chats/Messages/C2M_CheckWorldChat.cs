using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Asks for the messages that are missing.</summary>
public class C2M_CheckWorldChat : ProtocolBase
{
    public long[] HaveChatKeys = [];

    /// <summary>Since when the client is on its channel.</summary>
    public DateTime CheckTime;
}
