/*
 * Carries a gift code, marked Secret, with the character it is for.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.VitemsGameCore;

public class M2W_GetVitem : ProtocolBase
{
    public Guid CharacterId;
    [Secret] public string CardNo = "";
}
