/*
 * Carries a stamina record, null until one is set.
 */
using Norv.Network.Protocols;

namespace GameCore.FatigueGameCore;

public class M2C_LoadFatigue : ProtocolBase
{
    public FatigueData? Fatigue;
}
