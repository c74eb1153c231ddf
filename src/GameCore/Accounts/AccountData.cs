/*
 * Holds an account's identity, permission and times, with nullable coin and fatigue records beside
 * them. IAccountBaseExtensions copies all but those two to and from an IAccountBase.
 */
using GameCore.CoinsGameCore;
using GameCore.FatigueGameCore;
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.AccountsGameCore;

/// <summary>An account as the server keeps it.</summary>
public class AccountData : ProtocolBase
{
    public Guid Id;
    [Secret] public string Name = "";
    public PermissionType Permission;
    public DateTime LoginTime;
    public DateTime LogoutTime;
    public DateTime LockTime;
    public DateTime SlientTime;
    public DateTime DaliyResetTime;
    public CoinData? Coindata;
    public FatigueData? FatigueData;
}
