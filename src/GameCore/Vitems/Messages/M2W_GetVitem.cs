using Norv.Network.Protocols;

namespace GameCore.VitemsGameCore;

public class M2W_GetVitem : ProtocolBase
{
    public Guid CharacterId;
    public string CardNo = "";
}
