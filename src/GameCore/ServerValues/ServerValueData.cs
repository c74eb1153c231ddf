using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

/// <summary>The state of an activity of the whole server.</summary>
public class ServerValueData : ProtocolBase
{
    /// <summary>A <see cref="Type"/>.</summary>
    public byte type;

    // What the times mean is up to the activity.
    public DateTime ValueTime1;
    public DateTime ValueTime2;
    public DateTime ValueTime3;
    public DateTime ValueTime4;

    /// <summary>1 while the activity is running.</summary>
    public byte status;
    public string StrVal = "";

    public ServerValueData()
    {
    }

    public ServerValueData(Type type, byte status)
    {
        this.type = (byte)type;
        this.status = status;
    }

    public enum Type
    {
        GuildWar = 0,
        MonsterPvp = 1,
    }
}
