/*
 * Holds characters and relations by their ids, and messages by relation id and then by message
 * key. LoadData replaces one store as a whole, while UpdateData adds or overwrites a single entry.
 * Each side of a relation has its own type, so questions about the type need the id of the
 * character who asks. DeleteRelation clears a relation out of all three stores.
 */
using GameCore.ChatsGameCore;

namespace GameCore.SecretChatGameCore;

/// <summary>A player's private chats and blocked players.</summary>
public class SecretChatManagerBase
{
    // Chat screens take the first match, so the order of adding must survive removals.
    protected OrderedDictionary<Guid, ChatCharacterData> ChatCharacters { get; } = [];
    protected OrderedDictionary<Guid, SecretRelationData> SecretRelations { get; } = [];

    /// <summary>For each relation its messages by their keys.</summary>
    protected Dictionary<Guid, OrderedDictionary<byte, SecretChatData>> SecretChats { get; } = [];

    /// <summary>
    /// The store is emptied before the argument is read, so a lazy query over this same store would
    /// yield nothing.
    /// </summary>
    public virtual void LoadData(IEnumerable<ChatCharacterData> characters)
    {
        ChatCharacters.Clear();
        foreach (var character in characters)
            UpdateData(character);
    }

    public virtual void LoadData(IEnumerable<SecretRelationData> relations)
    {
        SecretRelations.Clear();
        foreach (var relation in relations)
            UpdateData(relation);
    }

    /// <summary>
    /// The outer key is not used: each message is filed under its own SecretRelationId. A relation
    /// without messages therefore gets no entry.
    /// </summary>
    public virtual void LoadData(IEnumerable<KeyValuePair<Guid, SecretChatData[]>> chats)
    {
        SecretChats.Clear();
        foreach (var chat in chats.SelectMany(relation => relation.Value))
            UpdateData(chat);
    }

    public void UpdateData(ChatCharacterData character) => ChatCharacters[character.Id] = character;

    public void UpdateData(SecretRelationData relation) => SecretRelations[relation.Id] = relation;

    public void UpdateData(SecretChatData chat)
    {
        if (!SecretChats.TryGetValue(chat.SecretRelationId, out var chats))
            SecretChats[chat.SecretRelationId] = chats = [];
        // Overwriting keeps the position: after keys 1, 2, 3, a new message with key 1 still comes
        // first. A byte key allows at most 256 messages for a relation.
        chats[chat.SecretChatKey] = chat;
    }

    /// <summary>
    /// Counts the players blocked by this character, not those who have blocked it.
    /// </summary>
    public int BlackCount(Guid characterId) => RelationsOf(characterId, SecretRelationType.Black).Count();

    public int SecretCount(Guid characterId) => RelationsOf(characterId, SecretRelationType.Secret).Count();

    public SecretRelationData? GetRelationData(Guid relationId) => SecretRelations.GetValueOrDefault(relationId);

    public ChatCharacterData? GetChatCharacter(Guid characterId) => ChatCharacters.GetValueOrDefault(characterId);

    /// <summary>The relation to a player whom I have blocked; none for every other player.</summary>
    public SecretRelationData? GetRelationDataByTargetCharacterId(Guid characterId, Guid targetCharacterId) =>
        GetRelationByTargetCharacterId(targetCharacterId) is { } relation && relation.RelationType(characterId) == SecretRelationType.Black ? relation : null;

    /// <summary>The relation to a player, of any type.</summary>
    public SecretRelationData? GetRelationByTargetCharacterId(Guid targetCharacterId) =>
        SecretRelations.Values.FirstOrDefault(relation => relation.Has(targetCharacterId));

    /// <summary>
    /// The characterId must be the player's own, because the partner is worked out as the other
    /// side of the relation. With the partner's id, the player's own entry would be removed from
    /// ChatCharacters.
    /// </summary>
    public void DeleteRelation(Guid relationId, Guid characterId)
    {
        if (SecretRelations.Remove(relationId, out var relation))
            ChatCharacters.Remove(relation.TragetCharacterId(characterId));
        // Runs even if the relation was unknown, so messages without a relation go too.
        SecretChats.Remove(relationId);
    }

    /// <summary>
    /// Evaluated only when enumerated, so take a copy before changing SecretRelations in a loop
    /// over it.
    /// </summary>
    protected IEnumerable<SecretRelationData> RelationsOf(Guid characterId, SecretRelationType type) =>
        SecretRelations.Values.Where(relation => relation.RelationType(characterId) == type);
}
