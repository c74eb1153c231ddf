/*
 * Carries a stamina record: full-again moments, not point counts.
 */
using Norv.Network.Protocols;

namespace GameCore.FatigueGameCore;

public class M2C_UpdateFatigue : ProtocolBase
{
    public FatigueData? Fatigue;
}
