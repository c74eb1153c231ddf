/*
 * Carries the same four arrays as M2C_UpdateServerValue, so a field added to one concerns the
 * other.
 */
using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_UpdateServerValue : ProtocolBase
{
    public ServerSetData[]? UpdateServerSets;
    public ServerSetData[]? DeleteServerSets;
    public ServerSwitchData[]? ServerSwitchs;
    public ServerValueData[]? ServerValues;
}
