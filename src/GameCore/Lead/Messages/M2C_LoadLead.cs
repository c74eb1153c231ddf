/*
 * Carries the hand-over record, or null if there is none.
 */
using Norv.Network.Protocols;

namespace GameCore.LeadGameCore;

public class M2C_LoadLead : ProtocolBase
{
    public LeadData? LeadData;
}
