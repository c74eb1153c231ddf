/*
 * Applies deletions and updates to a guild's members, requests, war stages, posts and replies,
 * matching records by key. The list methods pass an array field by reference to Delete or Update,
 * which put a new array in its place, so an array fetched earlier keeps its old content. Replies
 * live inside their post, so a post has to be added before its replies.
 */
namespace GameCore.GuildsGameCore;

/// <summary>How changes of a guild's lists are applied. A record that is updated moves to the end of its list.</summary>
public partial class GuildData
{
    public void DeleteGuildMember(Guid[]? characterIds) => Delete(ref GuildMembers, member => member.CharacterId, characterIds);

    public void UpdateGuildMember(GuildMemberData?[]? members) => Update(ref GuildMembers, member => member.CharacterId, members);

    public void DeleteGuildRequest(Guid[]? characterIds) => Delete(ref GuildRequests, request => request.CharacterId, characterIds);

    public void UpdateGuildRequest(GuildRequestData?[]? requests) => Update(ref GuildRequests, request => request.CharacterId, requests);

    /// <summary>
    /// Null when the character has no request.
    /// </summary>
    public GuildRequestData? GetGuildRequest(Guid characterId) => Array.Find(GuildRequests, request => request.CharacterId == characterId);

    public void DeleteGuildWarStage(uint[]? stageIds) => Delete(ref GuildWarStages, stage => stage.StageId, stageIds);

    public void UpdateGuildWarStage(GuildWarStageData?[]? stages) => Update(ref GuildWarStages, stage => stage.StageId, stages);

    public void DeleteGuildMsgMaster(Guid[]? postIds) => Delete(ref GuildMsgMasters, post => post.MID, postIds);

    /// <summary>
    /// Replaces the whole post, so the replies held by the old record give way to those in the new
    /// one.
    /// </summary>
    public void UpdateGuildMsgMaster(GuildMsgMasterData?[]? posts) => Update(ref GuildMsgMasters, post => post.MID, posts);

    public void DeleteGuildMsgSlave(GuildMsgSlaveID?[]? replyIds)
    {
        // Null entries are skipped, and ids of unknown posts do nothing.
        foreach (var id in (replyIds ?? []).OfType<GuildMsgSlaveID>())
        {
            if (FindPost(id.MID) is { } post)
                Delete(ref post.slaveS, reply => reply.Index, [id.Index]);
        }
    }

    /// <summary>Replies to posts that are not here are dropped.</summary>
    public void UpdateGuildMsgSlave(GuildMsgSlaveData?[]? replies)
    {
        foreach (var reply in (replies ?? []).OfType<GuildMsgSlaveData>())
        {
            if (FindPost(reply.MID) is { } post)
                Update(ref post.slaveS, other => other.Index, [reply]);
        }
    }

    private GuildMsgMasterData? FindPost(Guid id) => Array.Find(GuildMsgMasters, post => post.MID == id);

    private static void Delete<TRecord, TKey>(ref TRecord[] records, Func<TRecord, TKey> getKey, TKey[]? keys)
    {
        // Null or no keys leave the array as it is.
        if (keys is { Length: > 0 })
            records = Array.FindAll(records, record => !keys.Contains(getKey(record)));
    }

    private static void Update<TRecord, TKey>(ref TRecord[] records, Func<TRecord, TKey> getKey, TRecord?[]? changes)
        where TRecord : class
    {
        foreach (var change in (changes ?? []).OfType<TRecord>())
        {
            // Removing first keeps keys unique: updating B in [A, B, C] gives [A, C, B]. If one
            // key comes twice in the changes, the last wins.
            Delete(ref records, getKey, [getKey(change)]);
            records = [.. records, change];
        }
    }
}
