using Norv.Network.Protocols;

namespace GameCore.MultiQuestGroupGameCore;

/// <summary>A player's part in an event.</summary>
public class MultiQuestGroupData : ProtocolBase
{
    public Guid CharacterId;
    public uint SettingId;

    /// <summary>How many award tiers were taken, from the first on.</summary>
    public int GetAwardIndex;
}
