using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.LeadGameCore;

/// <summary>What moves an account to another device.</summary>
public class LeadData : ProtocolBase
{
    public Guid AccountId;

    /// <summary>Empty until the player has set a password.</summary>
    [Secret] public string LeadCode = "";

    [Secret] public string Password = "";
}
