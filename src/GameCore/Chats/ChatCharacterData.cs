using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class ChatCharacterData : ProtocolBase
{
}
