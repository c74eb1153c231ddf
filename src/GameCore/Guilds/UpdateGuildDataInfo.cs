/*
 * Gathers what changed in the guild named by GID, with separate lists for what is deleted and what
 * is updated. The lists start empty and GuildWarData starts null, so a sender fills in only what
 * it has to tell.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>The changes of one guild, as the servers tell each other.</summary>
public class UpdateGuildDataInfo : ProtocolBase
{
    public bool IsDel;
    public Guid GID;
    public Guid[] DelMemberS = [];
    public bool UpdateMember;
    public GuildRequestData[] GuildRequestS = [];
    public Guid[] DelMsgMasterS = [];
    public GuildMsgMasterData[] GuildMsgMasterDataS = [];
    public GuildMsgSlaveID[] delMsgSlaveS = [];
    public GuildMsgSlaveData[] GuildMsgSlaveS = [];
    public GuildWarData? GuildWarData;
    public uint[] delWarStageS = [];
    public GuildWarStageData[] GuildWarStageS = [];
}
