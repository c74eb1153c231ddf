using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class CharacterData : ProtocolBase
{
}
