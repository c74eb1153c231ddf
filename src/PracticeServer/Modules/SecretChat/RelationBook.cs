/*
 * Keeps one relation for a pair of players, with a separate type and time for each side, and the
 * chat lines that carry its id. All of it lives in the shared record of the PlayerBook, where the
 * arrays are replaced by new ones rather than changed in place. Send finds or adds the relation,
 * sets the sides and appends the line. Leave closes one side and remembers when, so that GetChats
 * can hide the older lines from that player; once both sides are closed, everything about the
 * relation is removed.
 */
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.SecretChat;

/// <summary>What stands between any two players, and what they have written to each other.</summary>
public sealed class RelationBook(PlayerBook players)
{
    private SharedRecord Shared => players.Shared;

    /// <summary>The relations on whose list the player's side still stands.</summary>
    public SecretRelationData[] GetRelations(Player player) =>
        [.. Shared.SecretRelations.Where(relation => relation.Has(player.Id) && relation.RelationType(player.Id) != SecretRelationType.None)];

    /// <summary>
    /// Searches only the player's own list, so the id of somebody else's relation, or of one
    /// already left, gives null.
    /// </summary>
    public SecretRelationData? Find(Player player, Guid relationId) => Array.Find(GetRelations(player), relation => relation.Id == relationId);

    /// <summary>
    /// Unlike Find, this ignores the sides, so a relation that the player has left is found and
    /// used again. Without the last test a player's own id would match any of their relations.
    /// </summary>
    public SecretRelationData? FindWith(Player player, Guid partner) =>
        Array.Find(Shared.SecretRelations, relation => relation.Has(player.Id) && relation.Has(partner) && partner != player.Id);

    public SecretRelationData FindOrAdd(Player player, Player partner)
    {
        if (FindWith(player, partner.Id) is { } relation)
            return relation;
        // Who comes first is the inviter for good, whoever writes later; SetSide picks its fields
        // by that. The caller has to set the sides.
        relation = new SecretRelationData { Id = Guid.NewGuid(), InviteCharacterId = player.Id, BeInviteCharacterId = partner.Id };
        Shared.SecretRelations = [.. Shared.SecretRelations, relation];
        return relation;
    }

    /// <summary>What the player has not left behind.</summary>
    public IEnumerable<SecretChatData> GetChats(SecretRelationData relation, Player reader)
    {
        // A player who never left has the default time here, the earliest there is. For one who
        // left at 12:00, a line of 12:00 stays hidden and one of 12:01 shows.
        var left = Shared.LeftChats.GetValueOrDefault(relation.Id)?.GetValueOrDefault(reader.Id) ?? default;
        return GetChats(relation).Where(chat => chat.SenderTime > left);
    }

    /// <summary>
    /// Writes a message down and opens the chat on both sides. A partner who has blocked the sender hears nothing of it.
    /// </summary>
    /// <returns>What the partner is told, if anything.</returns>
    public M2C_UpdateSecretChat? Send(Player sender, Player partner, CHAT_CONTENT_TYPE type, string content, DateTime now, out SecretRelationData relation, out SecretChatData chat)
    {
        relation = FindOrAdd(sender, partner);
        SetSide(relation, sender, SecretRelationType.Secret, now);
        // Read before the partner's side is touched, because opening the chat there would wipe out
        // the block. The line itself is stored either way.
        var isHeard = relation.RelationType(partner.Id) != SecretRelationType.Black;
        if (isHeard)
            SetSide(relation, partner, SecretRelationType.Secret, now);
        chat = AddChat(relation, sender, type, content, now);
        return isHeard
            ? new M2C_UpdateSecretChat { SecretRelations = [relation], SecretChats = [chat], ChatCharacters = [sender.ToChatCharacter()] }
            : null;
    }

    /// <summary>
    /// The player must be one of the two: any id other than the inviter's writes to the invited
    /// side.
    /// </summary>
    public static void SetSide(SecretRelationData relation, Player player, SecretRelationType type, DateTime now)
    {
        if (relation.InviteCharacterId == player.Id)
            (relation.InviteRelationType, relation.InviteUpdateTime) = (type, now);
        else
            (relation.BeInviteRelationType, relation.BeInviteUpdateTime) = (type, now);
    }

    /// <summary>Ends the relation on the player's side; it goes when neither side wants it any more.</summary>
    public void Leave(SecretRelationData relation, Player player, DateTime now)
    {
        // The player's own side closes first; then the other side alone decides whether the
        // relation goes. A block counts as wanting it, so it outlives the blocked player's
        // leaving.
        SetSide(relation, player, SecretRelationType.None, now);
        if (relation.RelationType(relation.TragetCharacterId(player.Id)) == SecretRelationType.None)
        {
            Remove(relation);
            return;
        }
        if (!Shared.LeftChats.TryGetValue(relation.Id, out var left))
            Shared.LeftChats[relation.Id] = left = [];
        // Leaving again moves the time forward, which hides what was written in between.
        left[player.Id] = now;
    }

    private void Remove(SecretRelationData relation)
    {
        // The three go together, or lines and leaving times would remain for a relation that
        // nobody can find.
        Shared.SecretRelations = [.. Shared.SecretRelations.Where(other => other != relation)];
        Shared.SecretChats = [.. Shared.SecretChats.Where(chat => chat.SecretRelationId != relation.Id)];
        Shared.LeftChats.Remove(relation.Id);
    }

    private SecretChatData[] GetChats(SecretRelationData relation) => [.. Shared.SecretChats.Where(chat => chat.SecretRelationId == relation.Id)];

    private SecretChatData AddChat(SecretRelationData relation, Player sender, CHAT_CONTENT_TYPE type, string content, DateTime now)
    {
        var chats = GetChats(relation);
        var added = new SecretChatData
        {
            SecretRelationId = relation.Id,
            SecretChatKey = chats.Length == 0 ? (byte)0 : unchecked((byte)(chats[^1].SecretChatKey + 1)),
            ContentType = type,
            Sender = sender.Id,
            Content = content,
            SenderTime = now,
        };
        // Lines are only ever appended, so the first is the oldest. A full chat loses that one as
        // the new one comes in, and its length stays the same. The key goes on from the last line
        // and wraps from 255 to 0, so it is no lasting id.
        var tooOld = chats.Length >= ChatDefine.MAX_CHAT_MSG ? chats[0] : null;
        Shared.SecretChats = [.. Shared.SecretChats.Where(chat => chat != tooOld), added];
        return added;
    }
}
