/*
 * Carries the same three arrays as M2C_LoadServerValue, any of which may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_LoadServerValue : ProtocolBase
{
    public ServerSetData[]? ServerSets;
    public ServerSwitchData[]? ServerSwitchs;
    public ServerValueData[]? ServerValues;
}
