using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>The message itself comes as a push, to its sender too.</summary>
public class M2C_SendWorldChat : ProtocolBase
{
    public long TempChatKey;
    public long ChatKey;
    public SendWorldChatErrorResult Result;
}
