using Norv.Network.Protocols;

namespace GameCore.FatigueGameCore;

/// <summary>Stamina, kept as the moments at which it is full again.</summary>
public class FatigueData : ProtocolBase
{
    public Guid UniqueId;
    public DateTime APTime;

    /// <summary>Points on top of the refilled amount; they may exceed the maximum.</summary>
    public int ExtraAP;

    public DateTime BPTime;
    public int ExtraBP;
}
