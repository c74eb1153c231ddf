/*
 * Asks for a login; Reconnect tells a return from a fresh login, and ReconnectKey goes along for
 * it.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.CharactersGameCore;

public class C2M_ClientLogin : ProtocolBase
{
    public uint ProtocolHash;
    [Secret] public string AccountName = "";
    public bool Reconnect;
    [Secret] public Guid ReconnectKey;
    public uint BeforeWorldChatChannelId;
}
