using GameCore.GuildsGameCore;
using GameCore.PvpGameCore;
using GameCore.SecretChatGameCore;
using PracticeServer.Modules.GuildWars;

namespace PracticeServer.Players;

/// <summary>What belongs to several players at once.</summary>
public class SharedRecord
{
    public MonsterPvpTopThree[] ArenaSeasons = [];
    public SecretRelationData[] SecretRelations = [];
    public SecretChatData[] SecretChats = [];

    /// <summary>For each relation, when its players have left the talk: what was written before is gone for them.</summary>
    public Dictionary<Guid, Dictionary<Guid, DateTime>> LeftChats = [];
    public GuildData[] Guilds = [];
    public WarRecord War = new();
}
