using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Where a guild stands in the war.</summary>
public class GuildWarData : ProtocolBase
{
    public Guid GID;
    public uint Group;

    /// <summary>A <see cref="DataType"/>.</summary>
    public byte dataType;

    public int totalRank;
    public ulong TotalHonor;
    public GuildData? guildData;

    public enum DataType : byte
    {
        Player = 0,
        Computer = 1,
    }
}
