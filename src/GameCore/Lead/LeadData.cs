using Norv.Network.Protocols;

namespace GameCore.LeadGameCore;

/// <summary>What moves an account to another device.</summary>
public class LeadData : ProtocolBase
{
    public Guid AccountId;

    /// <summary>Empty until the player has set a password.</summary>
    public string LeadCode = "";

    public string Password = "";
}
