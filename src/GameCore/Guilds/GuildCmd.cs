using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>One command to the guild server. What the values mean depends on the type.</summary>
public class GuildCmd : ProtocolBase
{
    /// <summary>A <see cref="CmdType"/>.</summary>
    public byte cmdType;

    public string StringVal = "";
    public string StringVal2 = "";
    public string StringVal3 = "";
    public int IntVal1;
    public int IntVal2;

    /// <summary>The guild.</summary>
    public Guid GID;

    /// <summary>The post.</summary>
    public Guid MID;

    public Guid[] TarGuids1 = [];
    public Guid[] TarGuids2 = [];
    public byte TarType;
    public uint UintTarVal1;
    public uint UintTarVal2;
    public uint Num;
    public bool Val;
    public DateTime TimeVal;

    public GuildCmd()
    {
    }

    public GuildCmd(CmdType type, Guid guildId = default) => (cmdType, GID) = ((byte)type, guildId);

    public enum CmdType : byte
    {
        None = 0,

        /// <summary>StringVal name, StringVal3 recruiting text, Val free join.</summary>
        CreateGuild = 1,

        /// <summary>StringVal the searched name; empty for any.</summary>
        GetGuildList = 2,

        /// <summary>TarGuids2 one character.</summary>
        GetGuildListByTargetCharacterId = 3,

        GetSelfGuild = 4,
        GetGuildInfo = 5,
        WantJoinGuild = 6,
        CancelJoinGuild = 7,

        /// <summary>TarGuids1 the applicants.</summary>
        AgreeJoinGuild = 8,

        /// <summary>TarGuids1 the applicants.</summary>
        RejectJoinGuild = 9,

        /// <summary>TarGuids1 one member.</summary>
        KickGuildMember = 10,

        /// <summary>TarGuids1 a vice leader.</summary>
        TransLeader = 11,

        /// <summary>TarGuids1 one member, TarType the new <see cref="MemberType"/>.</summary>
        SetMemberType = 12,

        /// <summary>UintTarVal1 the new flags.</summary>
        SetGuildFlag = 13,

        /// <summary>StringVal the permission text.</summary>
        SetGuildAuthor = 14,

        ExitGuild = 15,

        /// <summary>StringVal the text.</summary>
        EditAnnounce = 16,

        /// <summary>StringVal the text.</summary>
        EditRecruit = 17,

        /// <summary>TarType the message type, StringVal the title, StringVal2 the text or the sticker.</summary>
        CreateMsgMaster = 18,

        /// <summary>MID the post.</summary>
        DeleteMsgMaster = 19,

        /// <summary>TimeVal: posts before then.</summary>
        GetMsgMaster = 20,

        /// <summary>MID the post, StringVal the text.</summary>
        CreateMsgSlave = 21,

        /// <summary>MID the post, IntVal1 the reply.</summary>
        DeleteMsgSlave = 22,

        ReadMsg = 23,
        LookGuildWarHonor = 24,
        GetGuildWarInfo = 25,

        /// <summary>IntVal1 the first rank, IntVal2 the last.</summary>
        GetWarTargetRankInfo = 26,

        /// <summary>IntVal1 the hero whose fragments are wanted.</summary>
        SendRequest = 27,

        /// <summary>IntVal1 the item id of the fragment; TarGuids1 the requester.</summary>
        SendRequestItem = 28,

        GetHelpRequestCharacters = 29,
    }
}
