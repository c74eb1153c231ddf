/*
 * Brings the client a whole character record, which may be null, rather than single changed
 * fields.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class M2C_UpdateCharacter : ProtocolBase
{
    public CharacterData? CharacterData;
}
