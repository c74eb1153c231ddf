/*
 * Answers C2M_ClientLogin with the outcome, the character if there is one, the server's time and a
 * key for reconnecting.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.CharactersGameCore;

public class M2C_ClientLogin : ProtocolBase
{
    public ClientLoginResult Result;
    [Secret] public string AccountName = "";
    public CharacterData? CharacterData;
    public DateTime ServerTime;
    [Secret] public Guid ReconnectKey;
    public bool FirstLoginToday;
    public uint UseWorldChatChannelId;
}
