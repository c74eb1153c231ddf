/*
 * Reports the result of sending a world chat for one character, with both the temporary key and
 * the chat key.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_SendWorldChat : ProtocolBase
{
    public Guid CharacterId;
    public long TempChatKey;
    public long ChatKey;
    public SendWorldChatErrorResult Result;
}
