using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>One outcome of the guild server and the records that it changed. Also pushed to members who did nothing.</summary>
public partial class GuildAction : ProtocolBase
{
    /// <summary>An <see cref="ActType"/>.</summary>
    public uint actType;

    public Guid[] DelGuildS = [];
    public GuildData[] GuildDataS = [];

    // The following change the guild of GID.
    public Guid[] DelMemberS = [];
    public GuildMemberData[] GuildMemberS = [];
    public GuildRequestData[] GuildRequestS = [];
    public Guid[] DelMsgMasterS = [];
    public GuildMsgMasterData[] GuildMsgMasterDataS = [];
    public GuildMsgSlaveID[] delMsgSlaveS = [];
    public GuildMsgSlaveData[] GuildMsgSlaveS = [];
    public GuildWarData[] GuildWarDatas = [];
    public uint[] delWarStageS = [];
    public GuildWarStageData[] GuildWarStageS = [];

    public ItemData[] GetItems = [];
    public Guid GID;
    public Guid CharacterId;
    public int Page;
    public int MaxPage;
    public int GetLink;

    public ActType m_ActType
    {
        get => (ActType)actType;
        set => actType = (uint)value;
    }
}
