using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.VitemsGameCore;

/// <summary>Redeems a gift code.</summary>
public class C2M_GetVitem : ProtocolBase
{
    [Secret] public string CardNo = "";
}
