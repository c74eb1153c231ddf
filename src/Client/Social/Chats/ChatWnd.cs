/*
 * Holds the chat window together: it builds the tabs, switches between the world, private and
 * blacklist pages, and fades the window in and out. OnCreated gives the pages their delegates, so
 * that their clicks end in this class, and then subscribes to the server's news. Open finds or
 * creates the window and calls ShowWnd, which prepares the content in Begin before the fade
 * starts. The tab box holds the current page, and its tabs hold the counts of what is new.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;

namespace ChatSpace;

/// <summary>The chat: the world, private talks and blocked players. It stays while it is hidden, and goes on listening.</summary>
[Window("GUI/Chat/ChatWnd")]
public sealed partial class ChatWnd : Window
{
    /// <summary>
    /// Upper limit of the number on a tab, for world news and unread private messages alike.
    /// </summary>
    private const int MostCounted = 99;

    [Wired(".")] private TweenAlpha WndTwnA = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private ChatWorldPage m_ChatWorldPage = null!;
    [Wired] private ChatSecretPage m_ChatSecretPage = null!;
    [Wired] private ChatBlackListPage m_ChatBlackListPage = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private Button BlockBtn = null!;

    private readonly Character m_Character = Service<Character>();
    private readonly ChatManager m_ChatManager = Service<ChatManager>();
    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();
    /// <summary>
    /// The last fade started. While it runs ShowWnd ignores further calls, so two fades can't set
    /// Object.Active against each other.
    /// </summary>
    private Routine? _fade;

    /// <summary>
    /// The values double as tab indices: OnCreated gives them to the tabs, and Page casts the
    /// selected index back. Both sides have to change together.
    /// </summary>
    private enum PageType : byte
    {
        World = 0,
        Secret = 1,
        Black = 2,
    }

    private PageType Page => (PageType)TabBox.m_nSelect;

    /// <summary>Shows the chat in whatever scene, with the talk with one player if one is named.</summary>
    public static void Open(Guid characterId = default, string characterName = "")
    {
        (WindowHost.Find<ChatWnd>() ?? WindowHost.Open<ChatWnd>())?.ShowWnd(true, characterId != Guid.Empty, characterId, characterName);
    }

    /// <summary>Makes the chat without showing it, so that it hears of private messages from now on.</summary>
    public static void OpenHidden() => WindowHost.Open<ChatWnd>()?.Object.Active = false;

    /// <summary>It only hides, and goes on listening.</summary>
    public override void Close() => ShowWnd(false, false, Guid.Empty, "");

    /// <summary>Fades the chat in or out, unless it is fading already.</summary>
    /// <param name="isOpenSecret">Begins with the private talk with the named player instead of the world.</param>
    public void ShowWnd(bool forward, bool isOpenSecret, Guid characterId, string characterName)
    {
        // A request to open that comes during a fade is dropped along with the player it names.
        // Closing a window that is already hidden does nothing.
        if (_fade is { IsRunning: true } || (!forward && !Object.Active))
            return;
        // Runs before the fade, so that the window is active and on the right page when it becomes
        // visible.
        if (forward)
            Begin(isOpenSecret, characterId, characterName);
        _fade = StartRoutine(Fade(forward));
    }

    protected override void OnCreated()
    {
        foreach (var (page, caption) in new[] { (PageType.World, 502u), (PageType.Secret, 503u), (PageType.Black, 505u) })
            CommonTabBtnPrefab.Copy<CommonTabBtn>().Init(Settings.GetString(caption), (int)page, TabBox);
        TabBox.OnClickTab += tab => ShowPage((PageType)tab.m_nIndex);
        CloseBtn.Clicked = BlockBtn.Clicked = Close;
        m_ChatWorldPage.OnUpdateChat = UpdateWorldChat;
        m_ChatWorldPage.Talk.OnClickHeroPic = m_ChatSecretPage.Talk.OnClickHeroPic = ClickOnHeroPic;
        m_ChatSecretPage.Talk.OnClickGuildApply = ClickOnGuildApply;
        m_ChatSecretPage.OnClickAddBlack = SendAddBlack;
        // Both pages hand over a relation id, so ending a talk and lifting a block share one
        // method.
        m_ChatSecretPage.OnClickDeleteChat = m_ChatBlackListPage.DeleteBlack = SendDeleteRelation;
        m_ChatSecretPage.OnClickSendSecretChat = SendSecretChat;
        BindPeople();
        Subscribe();
    }

    private void Begin(bool isOpenSecret, Guid characterId, string characterName)
    {
        // The window outlives its closing, so each opening puts it under the popups again and then
        // in front of its siblings.
        Object.SetParent(WindowHost.Popups, keepWorldPlace: false);
        Object.Active = true;
        Object.SetLastSibling();
        // The answer arrives later at ChatWorldPage, which then updates itself. Until then the
        // page shows what ChatManager already holds.
        m_ChatManager.SendCheckWorldChat();
        ShowUnread();
        if (!m_Character.HaveTFlag((int)DispersionTutorialGroup.Chat))
            StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Chat, 0, null));
        // A private talk needs both an id and a name, as the name becomes its title. If either is
        // missing, the world page opens.
        if (isOpenSecret && characterId != Guid.Empty && characterName.Length > 0)
            OpenSecertChatPage(characterId, characterName);
        else
            ShowPage(PageType.World);
    }

    private IEnumerator Fade(bool forward)
    {
        WndTwnA.ResetToPlay(forward);
        yield return Wait.While(() => WndTwnA.IsRunning);
        // Fading out must end before the object is switched off, or the window would vanish at
        // once. After fading in this leaves it active.
        Object.Active = forward;
    }

    private void OpenSecertChatPage(Guid characterId, string characterName)
    {
        // The order matters: ShowPage activates the private page and puts it on its list, and only
        // then can the talk replace that list. The other way round, the list would win.
        ShowPage(PageType.Secret);
        m_ChatSecretPage.OpenSecretChatPage(characterId, characterName);
    }

    private void ShowPage(PageType page)
    {
        // Selected first, because Page reads the tab box and the code that follows relies on it.
        TabBox.SetSelect((int)page);
        m_ChatWorldPage.Object.Active = page == PageType.World;
        m_ChatSecretPage.Object.Active = page == PageType.Secret;
        m_ChatBlackListPage.Object.Active = page == PageType.Black;
        switch (page)
        {
            case PageType.World:
                // Opening the world page counts as having seen its news.
                CountNews(0);
                m_ChatWorldPage.Talk.CloseStickers();
                m_ChatWorldPage.UpdatePage();
                break;
            case PageType.Secret:
                m_ChatSecretPage.OpenSecretListPage();
                break;
            default:
                m_ChatBlackListPage.UpdatePage();
                break;
        }
    }

    private void UpdateWorldChat()
    {
        // The tab's own number is the running count; there is no second copy of it. Messages that
        // come while the world page is selected aren't counted.
        if (Page != PageType.World && TabBox.GetTab((int)PageType.World) is CommonTabBtn tab)
            CountNews(tab.m_Count + 1);
    }

    /// <summary>Marks the way to private messages that wait, until they are read.</summary>
    private void ShowUnread() =>
        (TabBox.GetTab((int)PageType.Secret) as CommonTabBtn)?.SetCount(Math.Min(m_SecretChatManager.CountUnread(m_Character.Id), MostCounted));

    /// <summary>
    /// The smaller of the two limits wins. With a ChatMaxUpdateCount of 50, a tab at 50 would get
    /// 51 and stays at 50.
    /// </summary>
    private void CountNews(int count) => (TabBox.GetTab((int)PageType.World) as CommonTabBtn)?.SetCount(Math.Min(count, Math.Min(MostCounted, Settings.SysVal.Chat.ChatMaxUpdateCount)));
}
