/*
 * Carries bonuses, switches and activities for a full load; arrays may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

public class M2C_LoadServerValue : ProtocolBase
{
    public ServerSetData[]? ServerSets;
    public ServerSwitchData[]? ServerSwitchs;
    public ServerValueData[]? ServerValues;
}
