using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>A reply to a post.</summary>
public class GuildMsgSlaveData : ProtocolBase
{
    public bool bDelete;

    /// <summary>The post.</summary>
    public Guid MID;

    /// <summary>The number of the reply within its post.</summary>
    public int Index;

    public Guid CharacterId;

    /// <summary>Ticks.</summary>
    public long CreateTime;

    public string Msg = "";
    public string Name = "";

    public GuildMsgSlaveData()
    {
    }

    public GuildMsgSlaveData(GuildMsgSlaveData other) => RecordCopy.Fill(this, other);
}
