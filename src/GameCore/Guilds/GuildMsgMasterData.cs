using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>A post on a guild's message board.</summary>
public class GuildMsgMasterData : ProtocolBase
{
    public bool Delete;
    public Guid MID;
    public Guid GID;
    public Guid CharacterId;
    public int Level;

    /// <summary>A <see cref="MsgType"/>.</summary>
    public byte m_MsgType;

    public DateTime CreateTime;
    public string Title = "";

    /// <summary>The text, or the name of the sticker.</summary>
    public string Msg = "";

    /// <summary>The number of replies.</summary>
    public int Slave;

    // A post can ask for an item.
    public uint ItemID;
    public uint GetedItemNum;

    /// <summary>An <see cref="AskStep"/>.</summary>
    public byte askStep;

    public string Name = "";
    public byte memberType;
    public uint mainHeroSettingId;
    public GuildMsgSlaveData[] slaveS = [];

    public GuildMsgMasterData()
    {
    }

    /// <summary>Leaves out the author's level and rank, which change after the post.</summary>
    public GuildMsgMasterData(GuildMsgMasterData other)
    {
        Delete = other.Delete;
        MID = other.MID;
        GID = other.GID;
        CharacterId = other.CharacterId;
        m_MsgType = other.m_MsgType;
        CreateTime = other.CreateTime;
        Title = other.Title;
        Msg = other.Msg;
        Slave = other.Slave;
        ItemID = other.ItemID;
        GetedItemNum = other.GetedItemNum;
        askStep = other.askStep;
        Name = other.Name;
        mainHeroSettingId = other.mainHeroSettingId;
        slaveS = other.slaveS;
    }

    public enum MsgType : byte
    {
        Text = 0,
        MsgPic = 1,
        Announce = 2,
    }

    public enum AskStep : byte
    {
        Received = 0,
        Asking = 1,
    }
}
