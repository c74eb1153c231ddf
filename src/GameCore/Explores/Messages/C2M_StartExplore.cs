/*
 * Asks for an exploration, which ExploreRules.CheckStart judges.
 */
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

public class C2M_StartExplore : ProtocolBase
{
    public byte cExploreType;
    public Guid Character1Id;
    public Guid Character2Id;
    /// <summary>
    /// Guid.Empty skips the monster checks.
    /// </summary>
    public Guid MonsterId;
}
