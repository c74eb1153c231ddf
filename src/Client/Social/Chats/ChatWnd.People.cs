/*
 * Opens a small list of actions beside a tapped picture and carries them out: profile, private
 * talk, guild invitation, and blocking or unblocking. ClickOnHeroPic remembers the sender, picks
 * the buttons that suit the page and places the list; each button closes the list and then acts on
 * the remembered sender. The Send methods below check the target or relation before a request goes
 * out, and they also serve the private page, the blacklist page and the profile window. Their
 * answers are handled in the listeners set up by Subscribe.
 */
using System.Numerics;
using GameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace ChatSpace;

// What can be done with somebody whose picture is tapped.
public sealed partial class ChatWnd
{
    internal const uint TalkLostString = 536;

    private const uint BlockedString = 516;
    private const uint AskBlockString = 535;
    private const string RelationError = "Relation Error";

    /// <summary>From the picture to its list.</summary>
    private const float ListGap = 8;

    [Wired] private SceneObject CharacterBtnArea = null!;
    [Wired] private Button CharacterBtnBlock = null!;
    [Wired] private SceneObject CharacterBtnList = null!;
    [Wired] private Button InfoBtn = null!;
    [Wired] private Button SecretBtn = null!;
    [Wired] private Button GuildRecruitBtn = null!;
    [Wired] private Button BlackBtn = null!;

    /// <summary>
    /// Set before the list is shown and kept after it closes, because Bind closes the list first
    /// and the action reads the id afterwards.
    /// </summary>
    private Guid m_ClickSenderId;

    private void BindPeople()
    {
        CharacterBtnArea.Active = false;
        CharacterBtnBlock.Clicked = CloseList;
        Bind(InfoBtn, () => Ask<M2C_GetAccountInfo>(() => m_ChatManager.SendGetAccountInfo(m_ClickSenderId), RecvGetAccountInfo));
        Bind(SecretBtn, OpenTalk);
        Bind(GuildRecruitBtn, Invite);
        // Whether to block or unblock is decided at the click, not when the list was opened, so it
        // follows the relation as it is then.
        Bind(BlackBtn, () => SendAddOrDeleteBlack(m_ClickSenderId, !IsBlocked(m_ClickSenderId)));
    }

    private void Bind(Button button, Action action) => button.Clicked = () =>
    {
        CloseList();
        action();
    };

    private void CloseList() => CharacterBtnArea.Active = false;

    private void ClickOnHeroPic(Guid sender, SceneObject picture)
    {
        if (sender == m_Character.Id)
        {
            // The player's own profile lies over the map, below the chat; without a map there is none.
            if (TopStatusBar.Instance.OrNone() is not { IsRunning: true } bar)
                return;
            // Hidden at once, without the fade of Close. Reopen is handed over as the callback
            // that brings the chat back.
            Object.Active = false;
            bar.OpenAccountDetailWnd(Reopen);
            return;
        }

        // Somebody whom ChatPeople can't find gets no list, as the actions would have nobody to
        // work on.
        if (ChatPeople.Find(sender) == null)
            return;
        m_ClickSenderId = sender;
        // Talking and blocking are offered on the world page. On the private page an invitation is
        // offered instead, and only to a player who is a full guild member. The profile button
        // stays in both.
        SecretBtn.Object.Active = BlackBtn.Object.Active = Page == PageType.World;
        GuildRecruitBtn.Object.Active = Page == PageType.Secret && IsGuildMember;
        BlackBtn.Caption = Settings.GetString(IsBlocked(sender) ? SharedStrings.Unblock : SharedStrings.Block);
        CharacterBtnArea.Active = true;
        // Showing and hiding buttons changes the size of the list, and PlaceList reads that size,
        // so the arranging has to come first.
        Arranging.Now();
        PlaceList(picture);
    }

    private void Reopen()
    {
        // The window may have been destroyed while the profile was open.
        if (!Object.Alive())
            return;
        Object.Active = true;
        // Messages have come meanwhile, and the player may have a new name or face.
        m_ChatWorldPage.UpdatePage();
        m_ChatSecretPage.UpdatePage();
    }

    /// <summary>Below the picture or, near the lower edge, above it.</summary>
    private void PlaceList(SceneObject picture)
    {
        var list = CharacterBtnList.Box!;
        CharacterBtnList.Position = picture.Position;
        var place = CharacterBtnList.LocalPosition;
        // With positions as centres, this distance leaves ListGap between the two edges. A picture
        // 80 high and a list 200 high give 140 + 8 = 148.
        var shift = (picture.Box!.Size.Y + list.Size.Y) / 2 + ListGap;
        // The lowest centre at which the list still fits into the area. For a list 200 high in an
        // area 1000 high it is -400: from y = -300, going down by 148 would reach -448, so the
        // list goes above; from y = 0 it goes below.
        var lowest = (list.Size.Y - CharacterBtnArea.Box!.Size.Y) / 2;
        // Half the difference in width lines up the left edges: a list 200 wide beside a picture
        // 80 wide moves 60 to the right.
        CharacterBtnList.LocalPosition = place + new Vector3(
            (list.Size.X - picture.Box.Size.X) / 2, place.Y - shift < lowest ? shift : -shift, 0);
    }

    private bool IsBlocked(Guid player) => m_SecretChatManager.CheckIsBlack(m_Character.Id, player);

    private static void TellBlocked() => SimpleTipObj.Create(Settings.GetString(BlockedString));

    private void OpenTalk()
    {
        // Checked before the page is switched, so a blocked player's talk isn't opened. If
        // ChatManager no longer knows the sender, nothing happens.
        if (IsBlocked(m_ClickSenderId))
            TellBlocked();
        else if (m_ChatManager.GetSender(m_ClickSenderId) is { } person)
            OpenSecertChatPage(person.Id, person.Name);
    }

    private void Invite()
    {
        if (SystemGate.MayEnter(SysValSetting.ID.Guild_Open_Need_MainTrigger, SharedStrings.OpensWithStory))
            SendSecretChat(m_ClickSenderId, CHAT_CONTENT_TYPE.GUILD_RECRUIT, "");
    }

    private void SendSecretChat(Guid target, CHAT_CONTENT_TYPE type, string text)
    {
        if (target == Guid.Empty || target == m_Character.Id)
            return;
        if (IsBlocked(target))
        {
            TellBlocked();
            return;
        }

        // Without a relation an empty id is sent together with true, which marks this as the first
        // message between the two.
        var relation = m_SecretChatManager.GetRelationByTargetCharacterId(target);
        m_SecretChatManager.SendAddSecretChat(target, relation?.Id ?? Guid.Empty, relation == null, type, text);
    }

    private void SendAddBlack(Guid target)
    {
        if (target == Guid.Empty || target == m_Character.Id)
            return;
        // Asks first only if there are messages to lose; with no talk, or an empty one, the block
        // is sent at once. A player who is already blocked gives an error.
        if (IsBlocked(target))
            AlertMessage.Create(RelationError);
        else if (m_SecretChatManager.GetRelationByTargetCharacterId(target) is { } talk && m_SecretChatManager.GetSecretChats(talk.Id).Count > 0)
            AlertYesNo.Create(
                null, Settings.Strings.Format(AskBlockString, TextMarkup.Escape(ChatPeople.Find(target)?.Name ?? "")), okFunc: Block, redText: Settings.GetString(TalkLostString));
        else
            Block();

        void Block() => Ask<M2C_AddSecretBlack>(() => m_SecretChatManager.SendAddSecretBlack(target));
    }

    private void SendAddOrDeleteBlack(Guid target, bool beBlack)
    {
        // A block is itself a relation, so lifting it means deleting that relation by its id.
        if (beBlack)
            SendAddBlack(target);
        else
            SendDeleteRelation(m_SecretChatManager.GetRelationDataByTargetCharacterId(m_Character.Id, target)?.Id ?? Guid.Empty);
    }

    private void SendDeleteRelation(Guid relationId)
    {
        // The id may come from a question that stayed open for a while, so the relation is looked
        // up again before the request is sent.
        if (m_SecretChatManager.GetRelationData(relationId) != null)
            Ask<M2C_DeleteSecretRelation>(() => m_SecretChatManager.SendDeleteSecretRelation(relationId));
        else
            AlertMessage.Create(RelationError);
    }
}
