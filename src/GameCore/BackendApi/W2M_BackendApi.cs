/*
 * Carries an action type, the account it concerns, and four plain numbers that stay zero when
 * unset.
 */
using Norv.Network.Protocols;

namespace GameCore.BackendApiGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_BackendApi : ProtocolBase
{
    public BackendApiActionType ActionType;
    public Guid AccountId;
    public uint XmlId;
    public uint Num;
    public uint Num2;
    public uint Num3;
}
