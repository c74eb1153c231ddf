using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

/// <summary>Uses one item of a stack.</summary>
public class C2M_UseItem : ProtocolBase
{
    public Guid Id;
}
