/*
 * Handles server answers and news for the chat window: blocking, ending relations, private
 * messages, read times and guild actions. Subscribe registers the lasting listeners, while
 * RecvGetAccountInfo and ShowGuild run as callbacks of single requests. A typical handler casts
 * the result, shows a tip, and on success refreshes the unread mark and the pages whose data has
 * changed. The pages read the managers again, so the handlers pass them no data from the answer.
 */
using Assets.Modules.Guilds;
using GameCore;
using GameCore.ChatsGameCore;
using GameCore.GuildsGameCore;
using GameCore.SecretChatGameCore;
using GuildSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;

namespace ChatSpace;

// What the server answers and what others send. Refusals are shown by their names.
public sealed partial class ChatWnd
{
    private const uint BlockedNowString = 522;
    private const uint RemovedString = 524;
    private const uint GuildGoneString = 4069;
    private const uint HaveGuildString = 4108;
    private const uint HaveAskedString = 4156;

    private readonly GuildManager m_GuildManager = Service<GuildManager>();

    /// <summary>The own guild may still be one that the player has only asked to join.</summary>
    private bool IsGuildMember => m_GuildManager.GetSelfMember(m_Character.Id, out _) != null;

    /// <summary>
    /// Called once from OnCreated, after the pages have been given their delegates.
    /// </summary>
    private void Subscribe()
    {
        Listen(m_GuildManager.RecvGuildAction, RecvGuildAction);
        Listen(m_SecretChatManager.ReceiveAddSecretBlack, RecvAddSecretBlack);
        Listen(m_SecretChatManager.ReceiveDeleteSecretRelation, RecvDeleteSecretRelation);
        Listen(m_SecretChatManager.ReceiveAddSecretChat, RecAddSecretChat);
        Listen(m_SecretChatManager.ReceiveUpdateSecretReadTime, RecvUpdateSecretReadTime);
        Listen(m_SecretChatManager.ReceiveUpdateSecretChat, RecUpdateSecretChat);
    }

    private void RecvGetAccountInfo(M2C_GetAccountInfo info)
    {
        if (info.Result != GetAccountInfoResult.Success || info.CharacterData == null)
            AlertMessage.Create($"{info.Result}");
        else
            StartRoutine(OtherAccountDetailWnd.Create(WindowHost.Popups, info, SendAddOrDeleteBlack, Page != PageType.Secret));
    }

    private void RecvAddSecretBlack(M2C_AddSecretBlack answer)
    {
        var result = (M2C_AddSecretBlack.Result)answer.result;
        // The name comes from the answer and is escaped, because the tip may read markup. If the
        // answer names nobody, the name is left blank.
        SimpleTipObj.Create(result == M2C_AddSecretBlack.Result.Success
            ? Settings.Strings.Format(BlockedNowString, TextMarkup.Escape(answer.ChatCharacters?.FirstOrDefault()?.Name ?? ""))
            : $"{result}");
        if (result != M2C_AddSecretBlack.Result.Success)
            return;
        // Blocking changes both the unread count and which world messages pass the filter. The
        // private page goes back to its list, because the talk it shows may be with the player
        // just blocked.
        ShowUnread();
        m_ChatWorldPage.UpdatePage();
        m_ChatSecretPage.OpenSecretListPage();
    }

    /// <summary>
    /// Ending a talk and lifting a block both go through SendDeleteRelation, so this answer serves
    /// both. That is why the world page and the list of blocked players are refreshed along with
    /// the private talks.
    /// </summary>
    private void RecvDeleteSecretRelation(M2C_DeleteSecretRelation answer)
    {
        var result = (M2C_DeleteSecretRelation.Result)answer.result;
        SimpleTipObj.Create(result == M2C_DeleteSecretRelation.Result.Success
            ? Settings.Strings.Format(RemovedString, TextMarkup.Escape(answer.TargetName ?? ""))
            : $"{result}");
        if (result != M2C_DeleteSecretRelation.Result.Success)
            return;
        ShowUnread();
        m_ChatWorldPage.UpdatePage();
        m_ChatSecretPage.OpenSecretListPage();
        m_ChatBlackListPage.UpdatePage();
    }

    private void RecAddSecretChat(M2C_AddSecretChat answer)
    {
        var result = (M2C_AddSecretChat.Result)answer.result;
        // Success is called None in this enum, unlike the Success of the other answers. Clearing
        // the sent text is not done here but in ChatSecretPage.Send, which waits for the same
        // answer.
        if (result == M2C_AddSecretChat.Result.None)
            m_ChatSecretPage.UpdatePage();
        else
            SimpleTipObj.Create($"{result}");
    }

    /// <summary>
    /// Follows the mark that ChatSecretPage.MarkRead sends. The count can only fall now, once the
    /// manager knows the new read time.
    /// </summary>
    private void RecvUpdateSecretReadTime(M2C_UpdateSecretReadTime answer)
    {
        ShowUnread();
        m_ChatSecretPage.UpdatePage();
    }

    private void RecUpdateSecretChat(M2C_UpdateSecretChat news)
    {
        // Counts first, then refreshes. If the talk is open, the refresh sends a read mark, and
        // its answer brings the count down again.
        ShowUnread();
        m_ChatSecretPage.UpdatePage();
    }

    private void ClickOnGuildApply(Guid member)
    {
        // A player with a guild, or with a request to join one, gets a tip and no request is sent.
        // IsGuildMember tells the two cases apart.
        if (m_GuildManager.GetSelfGuild() != null)
        {
            SimpleTipObj.Create(Settings.GetString(IsGuildMember ? HaveGuildString : HaveAskedString));
            return;
        }

        // The same message type carries other guild actions too, so isAnswer accepts only one that
        // holds the list asked for. This also ensures that First finds an entry.
        Ask<M2C_GuildAction>(
            () => m_GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetGuildListByTargetCharacterId) { TarGuids2 = [member] }),
            answer => ShowGuild(answer.GuildActionS.First(IsInviter)), isAnswer: answer => answer.GuildActionS.Any(IsInviter));

        static bool IsInviter(GuildAction action) => action.m_ActType == ActType.GetGuildListByTargetCharacterId;
    }

    private static void ShowGuild(GuildAction action)
    {
        // The pattern fails on a null list, an empty one, or one whose first entry is null; each
        // of these counts as a guild that is gone. Otherwise the first guild is passed on along
        // with the whole list.
        if (action.GuildDataS is not [{ } guild, ..])
            SimpleTipObj.Create(Settings.GetString(GuildGoneString));
        else if (SystemGate.MayEnter(SysValSetting.ID.Guild_Open_Need_MainTrigger, SharedStrings.OpensWithStory))
            GuildApplyWnd.Open(action.GuildDataS, guild);
    }

    private void RecvGuildAction(GuildAction action)
    {
        // Zero means that there is nothing to tell, which is the case for action types not named
        // here.
        uint message = action.m_ActType switch
        {
            ActType.WantJoinGuild_GuildNotExist => GuildGoneString,
            ActType.WantJoinGuild_AlreadyHaveGuild => HaveGuildString,
            ActType.WantJoinGuild_GuildMemberCntMax => 4073,
            ActType.WantJoinGuild_Success => 4109,
            ActType.FreeJoin_Success => 4110,
            _ => 0,
        };
        // The guild's own windows tell it too.
        if (message != 0 && IsRunning)
            SimpleTipObj.Create(Settings.GetString(message));
    }
}
