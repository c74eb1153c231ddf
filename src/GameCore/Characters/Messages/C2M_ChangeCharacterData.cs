/*
 * Asks for one change to the character; ChangeType decides whether the text or the id counts.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class C2M_ChangeCharacterData : ProtocolBase
{
    public ChangeDataType ChangeType;
    public string ChangeStr = "";
    public uint ChangeId;
}
