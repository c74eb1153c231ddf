/*
 * Holds the player's private chats, the relations they belong to and the black list, which is made
 * of relations of another type. The load message fills the store once and marks the login data as
 * ready; later messages change it through Update or DeleteRelation and then raise their signal.
 * Answers that carry a result change the store only when it reports success, but the signal is
 * raised either way. Unread counts are not stored: they are worked out from the chats and the read
 * time whenever asked for.
 */
using Assets.Modules.Characters;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;

namespace Assets.Modules.SecretChat;

/// <summary>The player's private chats and black list. Refusals reach the events too, so that a screen can show them.</summary>
[AutoInject]
public class SecretChatManager(Network network) : SecretChatManagerBase, ILoginDataWaitable
{
    public Signal<M2C_AddSecretBlack> ReceiveAddSecretBlack { get; } = new();
    public Signal<M2C_DeleteSecretRelation> ReceiveDeleteSecretRelation { get; } = new();
    public Signal<M2C_AddSecretChat> ReceiveAddSecretChat { get; } = new();
    public Signal<M2C_UpdateSecretReadTime> ReceiveUpdateSecretReadTime { get; } = new();
    public Signal<M2C_UpdateSecretChat> ReceiveUpdateSecretChat { get; } = new();

    /// <summary>
    /// Turned on by the load message alone; only SetLoginDataReady can turn it off again.
    /// </summary>
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    /// <summary>
    /// Builds a new list, so a caller may sort or trim it without touching the stored relations.
    /// </summary>
    public List<SecretRelationData> GetBlacks(Guid characterId) => [.. RelationsOf(characterId, SecretRelationType.Black)];

    /// <summary>
    /// A relation joins two characters; characterId tells it from whose side to look, so that the
    /// id of the other one comes back.
    /// </summary>
    public List<Guid> GetBlackCharacterIds(Guid characterId) =>
        [.. RelationsOf(characterId, SecretRelationType.Black).Select(relation => relation.TragetCharacterId(characterId))];

    /// <summary>
    /// Builds the id list anew on every call; when checking many characters, fetch
    /// GetBlackCharacterIds once instead.
    /// </summary>
    public bool CheckIsBlack(Guid characterId, Guid targetCharacterId) => GetBlackCharacterIds(characterId).Contains(targetCharacterId);

    /// <summary>The open private chats.</summary>
    public List<SecretRelationData> GetSecrets(Guid characterId) => [.. RelationsOf(characterId, SecretRelationType.Secret)];

    /// <summary>
    /// A relation without stored chats gives an empty list, not null, so that CountUnread gets 0
    /// for it.
    /// </summary>
    public List<SecretChatData> GetSecretChats(Guid relationId) => SecretChats.TryGetValue(relationId, out var chats) ? [.. chats.Values] : [];

    /// <summary>What the partner has written since the player last read the talk.</summary>
    public int CountUnread(SecretRelationData relation, Guid characterId) =>
        GetSecretChats(relation.Id).Count(chat => chat.Sender != characterId && chat.SenderTime > relation.ReadTime(characterId));

    /// <summary>The unread messages of all open private chats.</summary>
    public int CountUnread(Guid characterId) => RelationsOf(characterId, SecretRelationType.Secret).Sum(relation => CountUnread(relation, characterId));

    public void SendAddSecretChat(Guid targetCharacterId, Guid targetRelationId, bool isCharacterMode, CHAT_CONTENT_TYPE contentType, string message) =>
        network.SendProtocol(new C2M_AddSecretChat
        {
            TargetCharacterId = targetCharacterId,
            TargetRelationId = targetRelationId,
            IsCharacterMode = isCharacterMode,
            ContentType = contentType,
            Message = message,
        });

    public void SendAddSecretBlack(Guid targetCharacterId) => network.SendProtocol(new C2M_AddSecretBlack { TargetCharacterId = targetCharacterId });

    public void SendDeleteSecretRelation(Guid relationId) => network.SendProtocol(new C2M_DeleteSecretRelation { RelationId = relationId });

    public void SendUpdateSecretReadTime(Guid relationId) => network.SendProtocol(new C2M_UpdateSecretReadTime { TargetRelationId = relationId });

    public void Receive(M2C_LoadSecretChat protocol)
    {
        LoadData(protocol.ChatCharacters ?? []);
        LoadData(protocol.SecretRelations ?? []);
        // The store takes chats by relation, but the message brings them in one flat array. Three
        // chats of relations A, A and B become two pairs: A with two chats and B with one.
        LoadData((protocol.SecretChats ?? []).GroupBy(chat => chat.SecretRelationId).Select(chats => KeyValuePair.Create(chats.Key, chats.ToArray())));
        // Set after all three loads, so that ready covers characters, relations and chats
        // together.
        LoginDataReady = true;
    }

    public void Receive(M2C_AddSecretChat protocol)
    {
        // In this message None is the value that means no refusal, where the black list and delete
        // answers use Success.
        if (protocol.result == (byte)M2C_AddSecretChat.Result.None)
            Update(protocol.SecretRelations, protocol.SecretChats, protocol.ChatCharacters);
        ReceiveAddSecretChat.Raise(protocol);
    }

    public void Receive(M2C_AddSecretBlack protocol)
    {
        // This answer brings no chats, hence the empty list.
        if (protocol.result == (byte)M2C_AddSecretBlack.Result.Success)
            Update(protocol.SecretRelations, [], protocol.ChatCharacters);
        ReceiveAddSecretBlack.Raise(protocol);
    }

    /// <param name="characterId">The player.</param>
    public void Receive(M2C_DeleteSecretRelation protocol, Guid characterId)
    {
        // The player's id goes along because the relation is stored with two characters and the
        // message names only the relation.
        if (protocol.result == (byte)M2C_DeleteSecretRelation.Result.Success)
            DeleteRelation(protocol.RelationId, characterId);
        ReceiveDeleteSecretRelation.Raise(protocol);
    }

    public void Receive(M2C_UpdateSecretChat protocol)
    {
        // Has no result to check, so the data is always stored.
        Update(protocol.SecretRelations, protocol.SecretChats, protocol.ChatCharacters);
        ReceiveUpdateSecretChat.Raise(protocol);
    }

    public void Receive(M2C_UpdateSecretReadTime protocol)
    {
        // The read times lie in the relations, so these are enough to change what CountUnread
        // returns.
        Update(protocol.SecretRelations, [], []);
        ReceiveUpdateSecretReadTime.Raise(protocol);
    }

    /// <summary>
    /// Shared by the messages that add or change data; entries are handed to the base class one by
    /// one, and a null array counts as empty.
    /// </summary>
    private void Update(SecretRelationData[]? relations, SecretChatData[]? chats, ChatCharacterData[]? characters)
    {
        Array.ForEach(relations ?? [], UpdateData);
        Array.ForEach(chats ?? [], UpdateData);
        Array.ForEach(characters ?? [], UpdateData);
    }
}
