/*
 * Switches between a list of private talks and one open talk, with TargetCharacterId deciding
 * which is shown. Opening either sets that id and then calls UpdatePage, which reads relations and
 * messages afresh from SecretChatManager. The page sends text and deletions through delegates that
 * ChatWnd sets, while the read mark goes straight to the manager. ChatWnd calls UpdatePage again
 * when the server answers or news comes, so the talk on screen is rebuilt and marked as read then
 * too.
 */
using Assets.Modules.Characters;
using Assets.Modules.SecretChat;
using GameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>The player's private talks: the list of them, or one of them.</summary>
public sealed class ChatSecretPage : GameComponent
{
    private const uint NoTalksString = 530;
    private const uint AskDeleteString = 533;

    [Wired] private SceneObject ListArea = null!;
    [Wired] private ListView SecretView = null!;
    [Wired] private Text NoTalksHint = null!;
    [Wired] private SceneObject TalkArea = null!;
    [Wired] private Text TargetName = null!;
    [Wired] private Button SecretListBtn = null!;
    [Wired] private Button AddBlackBtn = null!;
    [Wired] private Button DeleteChatBtn = null!;

    private readonly Character m_Character = Service<Character>();
    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();
    /// <summary>
    /// Guid.Empty stands for the list; another value is the partner of the open talk. It is set
    /// before UpdatePage, which picks the area by it.
    /// </summary>
    private Guid TargetCharacterId;
    /// <summary>
    /// Unlike TargetCharacterId, this outlives a return to the list. Reopening the same partner
    /// therefore keeps the draft, and a late answer can still be matched to the line it was typed
    /// in.
    /// </summary>
    private Guid _lastPartner;

    /// <summary>The newest message that the server was told to be read.</summary>
    private DateTime _lastRead;

    [Wired] public ChatTalk Talk { get; private set; } = null!;

    public Action<Guid>? OnClickAddBlack { get; set; }

    /// <summary>Gets the relation to end.</summary>
    public Action<Guid>? OnClickDeleteChat { get; set; }

    public Action<Guid, CHAT_CONTENT_TYPE, string>? OnClickSendSecretChat { get; set; }

    /// <summary>
    /// Looked up on each use, so it is null until a talk with this partner exists and again once
    /// that relation is deleted.
    /// </summary>
    private SecretRelationData? Relation => m_SecretChatManager.GetRelationByTargetCharacterId(TargetCharacterId);

    public void OpenSecretListPage()
    {
        TargetCharacterId = Guid.Empty;
        UpdatePage();
    }

    public void OpenSecretChatPage(Guid targetCharacterId, string targetName)
    {
        // An id that is empty or the player's own leaves the page as it was.
        if (targetCharacterId == Guid.Empty || targetCharacterId == m_Character.Id)
            return;
        // What was begun for one player must not go to another.
        if (targetCharacterId != _lastPartner)
            Talk.DropDraft();
        TargetCharacterId = _lastPartner = targetCharacterId;
        // The server is told anew, should the line have swallowed it the last time.
        _lastRead = default;
        TargetName.Content = targetName;
        Talk.CloseStickers();
        UpdatePage();
    }

    public void UpdatePage()
    {
        // While the page isn't running only the fields change. ChatWnd.ShowPage activates the page
        // before it opens the list or a talk, so that the update takes effect.
        if (!IsRunning)
            return;
        TalkArea.Active = TargetCharacterId != Guid.Empty;
        ListArea.Active = !TalkArea.Active;
        if (TalkArea.Active)
            ShowTalk();
        else
            ShowList();
    }

    protected override void OnCreated()
    {
        NoTalksHint.Content = Settings.GetString(NoTalksString);
        SecretListBtn.Clicked = OpenSecretListPage;
        AddBlackBtn.Clicked = () => OnClickAddBlack?.Invoke(TargetCharacterId);
        DeleteChatBtn.Clicked = AskToDelete;
        Talk.OnSend = Send;
    }

    /// <summary>Who comes from elsewhere looks for the newest talks.</summary>
    protected override void OnEnabled() => SecretView.ScrollTo(0);

    private bool Send(CHAT_CONTENT_TYPE type, string text, Action arrived)
    {
        // The partner is fixed here because TargetCharacterId may change before the answer comes.
        // A null from Ask turns into false, which tells ChatTalk that nothing was sent.
        var partner = TargetCharacterId;
        return Ask<M2C_AddSecretChat>(() => OnClickSendSecretChat?.Invoke(partner, type, text), isQuiet: true, answered: answer =>
        {
            // By now the line may hold the same words for somebody else.
            if (answer.result == (byte)M2C_AddSecretChat.Result.None && partner == _lastPartner)
                arrived();
        }) != null;
    }

    private void ShowTalk()
    {
        var relation = Relation;
        DeleteChatBtn.Object.Active = relation != null;
        // Sorted by SenderTime with the oldest first, since ChatTalk scrolls to the end for the
        // newest. Without a relation the talk is shown empty, so a first message can still be
        // written.
        Talk.Show(relation == null ? [] : [.. m_SecretChatManager.GetSecretChats(relation.Id).OrderBy(chat => chat.SenderTime).Select(ChatMessage.Of)]);
        if (relation != null)
            MarkRead(relation);
    }

    /// <summary>What the player has before their eyes is read, whichever way they came here; also what comes meanwhile.</summary>
    private void MarkRead(SecretRelationData relation)
    {
        if (m_SecretChatManager.CountUnread(relation, m_Character.Id) == 0)
            return;
        var newest = m_SecretChatManager.GetSecretChats(relation.Id).Max(chat => chat.SenderTime);
        // The answer to the read mark makes ChatWnd call UpdatePage, which leads back here.
        // Without this check, a count that stays above zero would send the mark again after each
        // answer.
        if (newest == _lastRead)
            return;
        _lastRead = newest;
        m_SecretChatManager.SendUpdateSecretReadTime(relation.Id);
    }

    private void AskToDelete()
    {
        if (Relation is not { } relation)
            return;
        // The question keeps the relation found now, so confirming ends that one even if another
        // talk has been opened meanwhile.
        AlertYesNo.Create(
            null, Settings.Strings.Format(AskDeleteString, TextMarkup.Escape(TargetName.Content)), okFunc: () => OnClickDeleteChat?.Invoke(relation.Id),
            redText: Settings.GetString(ChatWnd.TalkLostString));
    }

    private void ShowList()
    {
        // Sorted anew on each update, with the latest UpdateTime on top. The hint takes the place
        // of entries when there are none.
        var talks = m_SecretChatManager.GetSecrets(m_Character.Id).OrderByDescending(relation => relation.UpdateTime(m_Character.Id)).ToList();
        NoTalksHint.Object.Active = talks.Count == 0;
        SecretView.Refresh<ChatSecretObj>(talks.Count, (entry, i) => entry.SetData(talks[i], m_Character.Id, () => Open(talks[i])));
    }

    private void Open(SecretRelationData relation)
    {
        var partner = relation.TragetCharacterId(m_Character.Id);
        OpenSecretChatPage(partner, ChatPeople.Find(partner)?.Name ?? "");
    }
}
