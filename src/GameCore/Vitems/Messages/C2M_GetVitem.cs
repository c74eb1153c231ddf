using Norv.Network.Protocols;

namespace GameCore.VitemsGameCore;

/// <summary>Redeems a gift code.</summary>
public class C2M_GetVitem : ProtocolBase
{
    public string CardNo = "";
}
