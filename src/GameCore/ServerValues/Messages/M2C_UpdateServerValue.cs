/*
 * Carries changes to server values; only bonuses have a separate list for deletion.
 */
using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

public class M2C_UpdateServerValue : ProtocolBase
{
    public ServerSetData[]? UpdateServerSets;
    public ServerSetData[]? DeleteServerSets;
    public ServerSwitchData[]? ServerSwitchs;
    public ServerValueData[]? ServerValues;
}
