/*
 * Answers the client's requests to write, block, leave and mark as read, and gathers a player's
 * relations and latest lines at login. It decides what is allowed, while RelationBook stores the
 * outcome. A message passes Check first, is masked and written down, and is then pushed to the
 * partner unless that player has blocked the sender; the residents get their turn last. Refusals
 * return a result code before anything is stored.
 */
using System.Text;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using PracticeServer.Modules.Chats;
using PracticeServer.Players;

namespace PracticeServer.Modules.SecretChat;

/// <summary>Private chats and the black list. Each side of a relation has its own view of it.</summary>
public class SecretChatModule(GameSettingContext settings, PlayerBook players, RelationBook relations, Residents residents) : Module
{
    // Anybody can open a chat with the player, so a login brings only as much as its frame holds: the latest talks, and the last lines of each.
    private const int MaxLoadedChats = 60;
    private const int MaxLoadedBytes = 36_000;
    /// <summary>
    /// Added for each line on top of its text, so that many short lines use up the room too.
    /// </summary>
    private const int BytesBesideText = 60;

    public override void SignIn(Player player) => Review(player);

    /// <summary>Who can't enter a guild yet is not invited into one.</summary>
    public override void Review(Player player)
    {
        // Runs at sign-in and after each answered request, so the step is noticed as soon as it is
        // reached. Without the setting there is nothing to wait for.
        if (!settings.TryGetSysVal(SysValSetting.ID.Guild_Open_Need_MainTrigger, out uint step) || player.Character.MainTalkFlag >= step)
            residents.Welcome(player);
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player)
    {
        var sides = relations.GetRelations(player).ToLookup(relation => relation.RelationType(player.Id));
        // Blocks are all sent, and only the open chats are cut to MaxLoadedChats. They are sorted
        // by the time on the player's own side, which also moves when a partner's message is
        // heard, so the latest talks stay.
        SecretRelationData[] own =
        [
            .. sides[SecretRelationType.Black],
            .. sides[SecretRelationType.Secret]
                .OrderBy(relation => relation.InviteCharacterId == player.Id ? relation.InviteUpdateTime : relation.BeInviteUpdateTime).TakeLast(MaxLoadedChats),
        ];
        var room = MaxLoadedBytes;
        // Index 0 is the newest line of each talk, so every talk gets its last line before any
        // gets a second one. TakeWhile lowers room as it goes and stops at the first line that
        // doesn't fit: with texts of 300 bytes each takes 360, and 100 lines go out. The query
        // must run just once, which ToArray sees to. Reversing before the stable sort by time
        // keeps lines of the same moment in the order they were written.
        var latest = own.SelectMany(relation => relations.GetChats(relation, player).Reverse().Index())
            .OrderBy(line => line.Index).ThenByDescending(line => line.Item.SenderTime).Select(line => line.Item)
            .TakeWhile(chat => (room -= BytesBesideText + Encoding.UTF8.GetByteCount(chat.Content)) >= 0)
            .Reverse().OrderBy(chat => chat.SenderTime).ToArray();
        return
        [
            new M2C_LoadSecretChat
            {
                // A partner who is no longer in the book is left out of ChatCharacters, though the
                // relation is still sent.
                SecretRelations = own,
                SecretChats = latest,
                ChatCharacters = [.. own.Select(relation => players.Find(relation.TragetCharacterId(player.Id))).OfType<Player>().Select(partner => partner.ToChatCharacter())],
            },
        ];
    }

    public M2C_AddSecretChat Send(C2M_AddSecretChat request, Player player)
    {
        // Check and Mask get a text in any case; a guild invitation may come without one.
        request.Message ??= "";
        // By character, a relation that the player has left is found as well; by id, only one on
        // the player's list. The partner is taken from the relation if there is one, and from the
        // request otherwise.
        var relation = request.IsCharacterMode ? relations.FindWith(player, request.TargetCharacterId) : relations.Find(player, request.TargetRelationId);
        var partner = players.Find(relation?.TragetCharacterId(player.Id) ?? request.TargetCharacterId);
        var result = Check(request, player, relation, partner);
        if (result != M2C_AddSecretChat.Result.None)
            return new() { result = (byte)result };
        // Send gives back the relation, which may have been null until now, and a push only if the
        // partner hears of the message. The partner can't be null here, since Check refuses that.
        if (relations.Send(player, partner!, request.ContentType, ChatModule.Mask(settings, request.ContentType, request.Message), player.Now, out relation, out var chat) is { } push)
            player.Changes.Pushes.Add((partner!, push));
        residents.Answer(player, partner!);
        return new() { SecretRelations = [relation], SecretChats = [chat], ChatCharacters = [partner!.ToChatCharacter()] };
    }

    public M2C_AddSecretBlack Block(C2M_AddSecretBlack request, Player player)
    {
        if (request.TargetCharacterId == Guid.Empty || request.TargetCharacterId == player.Id)
            return Refuse(M2C_AddSecretBlack.Result.TargetIdIsEmpty);
        if (players.Find(request.TargetCharacterId) is not { } target)
            return Refuse(M2C_AddSecretBlack.Result.TargetPlayerNotExist);
        // Tested before the count, so that blocking somebody twice gives the same answer even when
        // the list is full.
        if (relations.FindWith(player, target.Id)?.RelationType(player.Id) == SecretRelationType.Black)
            return Refuse(M2C_AddSecretBlack.Result.BlackDataIsExisted);
        if (Count(player, SecretRelationType.Black) >= settings.SysVal.Chat.BlackMaxCount)
            return Refuse(M2C_AddSecretBlack.Result.BlackCountOver);
        var relation = relations.FindOrAdd(player, target);
        // Only the player's own side changes. An open chat turns into the block and no longer
        // counts among the player's chats.
        RelationBook.SetSide(relation, player, SecretRelationType.Black, player.Now);
        return new()
        {
            result = (byte)M2C_AddSecretBlack.Result.Success,
            SecretRelations = [relation],
            ChatCharacters = [target.ToChatCharacter()],
        };

        static M2C_AddSecretBlack Refuse(M2C_AddSecretBlack.Result result) => new() { result = (byte)result };
    }

    /// <summary>Ends a chat or a block.</summary>
    public M2C_DeleteSecretRelation Leave(C2M_DeleteSecretRelation request, Player player)
    {
        // Blocks and chats are both on the list that Find searches. Leaving a second time finds
        // nothing and is refused.
        if (relations.Find(player, request.RelationId) is not { } relation)
            return new() { result = (byte)M2C_DeleteSecretRelation.Result.NullOrRelationNone, RelationId = request.RelationId };
        var partner = relation.TragetCharacterId(player.Id);
        relations.Leave(relation, player, player.Now);
        return new()
        {
            result = (byte)M2C_DeleteSecretRelation.Result.Success,
            RelationId = relation.Id,
            TargetName = players.Find(partner)?.Character.Name ?? "",
        };
    }

    public M2C_UpdateSecretReadTime Read(C2M_UpdateSecretReadTime request, Player player)
    {
        if (relations.Find(player, request.TargetRelationId) is not { } relation)
            return new();
        // Each side has its own read time, and the partner gets no push about it.
        if (relation.InviteCharacterId == player.Id)
            relation.InviteReadTime = player.Now;
        else
            relation.BeInviteReadTime = player.Now;
        return new() { SecretRelations = [relation] };
    }

    /// <summary>
    /// The first rule that fails gives the answer, so the order matters. Send relies on None
    /// meaning that there is a partner and that it is someone else.
    /// </summary>
    private M2C_AddSecretChat.Result Check(C2M_AddSecretChat request, Player player, SecretRelationData? relation, Player? partner)
    {
        if (partner == null || partner == player)
            return M2C_AddSecretChat.Result.TargetPlayerNotExist;
        if (request.ContentType == CHAT_CONTENT_TYPE.GUILD_RECRUIT)
        {
            if (player.Character.GID == null)
                return M2C_AddSecretChat.Result.NoGuild;
        }
        else if (string.IsNullOrEmpty(request.Message))
        {
            return M2C_AddSecretChat.Result.DataError;
        }
        // Has to come before the count: a blocked partner isn't an open chat either, and a full
        // list would then hide the real reason.
        if (relation?.RelationType(player.Id) == SecretRelationType.Black)
            return M2C_AddSecretChat.Result.IsBlack;
        // Only a chat that would be new to the player's list is counted. With a limit of 50 and 50
        // open, the player can go on writing in those but can't open another. No relation at all
        // compares as not Secret and so counts as new.
        if (relation?.RelationType(player.Id) != SecretRelationType.Secret && Count(player, SecretRelationType.Secret) >= settings.SysVal.Chat.SecretChatMaxCount)
            return M2C_AddSecretChat.Result.SecretChatCountOver;
        // Who has blocked the sender gets no new chat, and residents have time for everyone.
        if (relation?.RelationType(partner.Id) is null or SecretRelationType.None && !Residents.IsResident(partner.AccountName)
            && Count(partner, SecretRelationType.Secret) >= settings.SysVal.Chat.SecretChatMaxCount)
            return M2C_AddSecretChat.Result.TargetSecretChatCountOver;
        return settings.ProtocolCheack(request, player.Character.SilentTime, player.Now);
    }

    /// <summary>
    /// Looks at this player's side only, so being blocked by others takes up none of the limit.
    /// </summary>
    private int Count(Player player, SecretRelationType type) => relations.GetRelations(player).Count(relation => relation.RelationType(player.Id) == type);
}
