/*
 * Keeps guilds by their GID in the inherited Datas and brings them up to date from guild actions.
 * CalcGuildAction is the way in: by the kind of action it stores a new guild, loads the player's
 * own, removes guilds, ignores lists made for display, or hands over to ApplyChanges. ApplyChanges
 * works through the lists of the action, whole guilds first and then members, posts, replies and
 * war stages. The methods for these parts look the guild up with Find and leave the change itself
 * to GuildData.
 */
namespace GameCore.GuildsGameCore;

/// <summary>Guilds as the guild server reports them. Changes of guilds that are not here are dropped.</summary>
public class GuildManagerBase(GameSettingContext settings) : GuidDataManagerBase<GuildData>
{
    protected GameSettingContext Settings => settings;

    protected override Guid GetGuidKey(GuildData data) => data.GID;

    public virtual void CalcGuildAction(GuildAction action)
    {
        switch (action.m_ActType)
        {
            case GuildAction.ActType.CreateGuild_Success:
                UpdateGuild(action.GuildDataS);
                break;
            // These list guilds of others, for whoever asked.
            case GuildAction.ActType.GetGuildList or GuildAction.ActType.GetGuildListByTargetCharacterId or GuildAction.ActType.GetGuildInfo:
                break;
            case GuildAction.ActType.GetSelfGuild:
                LoadData(action.GuildDataS);
                break;
            // Only the guilds named in DelGuildS go; other lists in such an action are not looked
            // at.
            case GuildAction.ActType.KickGuildMember_BeKick or GuildAction.ActType.ExitGuild_Success:
                DeleteGuild(action.DelGuildS);
                break;
            // A kind of action without a case of its own lands here, so a new kind that must not
            // change the stored guilds needs a case above.
            default:
                ApplyChanges(action);
                break;
        }
    }

    public void UpdateGuild(IEnumerable<GuildData?>? guilds) => Set(guilds);

    public void DeleteGuild(IEnumerable<Guid>? ids)
    {
        // Null counts as an empty list.
        foreach (var id in ids ?? [])
            Datas.Remove(id);
    }

    public void DeleteGuildMember(Guid guildId, Guid[]? characterIds) => Find(guildId)?.DeleteGuildMember(characterIds);

    public void UpdateGuildMember(Guid guildId, GuildMemberData[]? members) => Find(guildId)?.UpdateGuildMember(members);

    public void DeleteGuildMsgMaster(Guid guildId, Guid[]? postIds) => Find(guildId)?.DeleteGuildMsgMaster(postIds);

    public void UpdateGuildMsgMaster(Guid guildId, GuildMsgMasterData[]? posts) => Find(guildId)?.UpdateGuildMsgMaster(posts);

    public void DeleteGuildMsgSlave(Guid guildId, GuildMsgSlaveID[]? replyIds) => Find(guildId)?.DeleteGuildMsgSlave(replyIds);

    public void UpdateGuildMsgSlave(Guid guildId, GuildMsgSlaveData[]? replies) => Find(guildId)?.UpdateGuildMsgSlave(replies);

    public void DeleteGuildWarStage(Guid guildId, uint[]? stageIds) => Find(guildId)?.DeleteGuildWarStage(stageIds);

    public void UpdateGuildWarStage(Guid guildId, GuildWarStageData[]? stages) => Find(guildId)?.UpdateGuildWarStage(stages);

    /// <summary>A character's membership, and its guild. Applicants are no members.</summary>
    public GuildMemberData? GetSelfMember(Guid characterId, out GuildData? guild)
    {
        foreach (var candidate in Datas.Values)
        {
            // Applicants sit in the same array. Without the test for Joiner, a character that
            // applied to one guild and belongs to another could be reported under the first.
            if (Array.Find(candidate.GuildMembers, member => member.CharacterId == characterId && member.memberType != MemberType.Joiner) is { } self)
            {
                guild = candidate;
                return self;
            }
        }
        guild = null;
        return null;
    }

    /// <summary>
    /// Null for an unknown id, which is what lets the methods above drop the change through "?.".
    /// </summary>
    private GuildData? Find(Guid guildId) => Datas.GetValueOrDefault(guildId);

    private void ApplyChanges(GuildAction action)
    {
        // Guilds come before their parts, since each later call looks the guild up anew and so
        // works on the record that UpdateGuild left. Within each pair the deletion comes first: an
        // entry named in both lists is removed and then handed to the update, not lost.
        DeleteGuild(action.DelGuildS);
        UpdateGuild(action.GuildDataS);
        DeleteGuildMember(action.GID, action.DelMemberS);
        UpdateGuildMember(action.GID, action.GuildMemberS);
        DeleteGuildMsgMaster(action.GID, action.DelMsgMasterS);
        UpdateGuildMsgMaster(action.GID, action.GuildMsgMasterDataS);
        DeleteGuildMsgSlave(action.GID, action.delMsgSlaveS);
        UpdateGuildMsgSlave(action.GID, action.GuildMsgSlaveS);
        DeleteGuildWarStage(action.GID, action.delWarStageS);
        UpdateGuildWarStage(action.GID, action.GuildWarStageS);
    }
}
