using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

/// <summary>Collects the rewards of an exploration.</summary>
public class C2M_CheckExploreFinish : ProtocolBase
{
    public Guid ExploreId;
}
