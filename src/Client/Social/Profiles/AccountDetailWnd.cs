/*
 * Runs the player's own profile window with its two tabs, one to look at and one to edit.
 * OnCreated builds the tabs, attaches the listeners and then fills both pages; from there on,
 * answers to changes reach UpdateStatus and claimed gifts reach ShowDetail. Closing goes through
 * AskToLeave and LeaveProfile, which destroys the window before it runs the caller's action. The
 * pages share the Character service as the source of what is shown and compared.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Mails;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.SignIn;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace Vyr.Social;

/// <summary>The player's own profile: what the player has reached, and the name, words and hero that others see.</summary>
[Window("GUI/Account/AccountDetailWnd")]
public sealed partial class AccountDetailWnd : SlidingWindow
{
    /// <summary>
    /// The base for the captions: the page number is added, so Detail reads string 3321 and Edit
    /// 3322.
    /// </summary>
    private const uint FirstTabString = 3320;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private SceneObject MainArea = null!;
    [Wired] private SceneObject DetailArea = null!;
    [Wired] private SceneObject EditArea = null!;
    [Wired] private TweenPosition CardTwnP = null!;
    [Wired] private TweenPosition DetailTwnP = null!;
    [Wired] private Image SetCharaCard = null!;
    [Wired] private Image SetCharaElement = null!;
    [Wired] private Text CharaTalk = null!;

    private readonly Character Character = Service<Character>();
    private Action? ReturnAction;

    /// <summary>
    /// The numbers serve as tab ids and as offsets of the captions. OnCreated makes a tab for each
    /// value, so a new one also needs its string and an area in SetClickPage.
    /// </summary>
    private enum PageType : byte
    {
        Detail = 1,
        Edit = 2,
    }

    protected override string BarTitle => Settings.GetString(FirstTabString + (uint)PageType.Detail);

    /// <summary>
    /// One notice covers both fields; an empty result means that neither differs from what the
    /// character holds.
    /// </summary>
    protected override IEnumerable<uint> Unsaved =>
        IsWritten(EditName, Character.Name) || IsWritten(EditDesc, Character.Description) ? [AlertYesNo.UnsavedString] : [];

    protected override UITweener[] Slides => [CardTwnP, DetailTwnP];

    /// <summary>Opens over the map.</summary>
    /// <param name="returnAction">Runs when the player has left the profile.</param>
    public static IEnumerator Create(SceneObject parent, Action? returnAction) =>
        WindowHost.OpenAsync<AccountDetailWnd>(parent, window => window.ReturnAction = returnAction);

    public override void Close() => AskToLeave(LeaveProfile);

    protected override void OnCreated()
    {
        foreach (var page in Enum.GetValues<PageType>())
            CommonTabBtnPrefab.Copy<CommonTabBtn>().Init(Settings.GetString(FirstTabString + (uint)page), (int)page, TabBox);
        // Selected before the handler is attached, so the explicit SetClickPage below brings up
        // the first page.
        TabBox.SetSelect((int)PageType.Detail);
        TabBox.OnClickTab += _ => SetClickPage();
        Listen(Character.ReceiveSendChangeStatus, UpdateStatus);
        // Gifts can change coins and heroes, so the whole page is filled again.
        Listen(Service<MailManager>().GiftsClaimed, ShowDetail);
        SetClickPage();
        ShowHero();
        ShowDetail();
        BeginEditing();
    }

    protected override void OnStart()
    {
        // The introduction starts only while the character lacks its flag.
        if (!Character.HaveTFlag((int)DispersionTutorialGroup.CharacterInfo))
            StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.CharacterInfo, 0, null));
    }

    // It may lie over a window whose help is not about it.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        TopStatusBar.Instance.OrNone()?.CoverHelp(true);
    }

    protected override void OnDisabled()
    {
        // Undoes the cover set in OnEnabled; the two calls have to stay a pair, or the help would
        // remain covered after the window has gone. The bar itself may be absent.
        TopStatusBar.Instance.OrNone()?.CoverHelp(false);
        base.OnDisabled();
    }

    private void LeaveProfile() => Leave(() =>
    {
        Object.Destroy();
        ReturnAction?.Invoke();
    });

    private void SetClickPage()
    {
        DetailArea.Active = TabBox.m_nSelect == (int)PageType.Detail;
        EditArea.Active = TabBox.m_nSelect == (int)PageType.Edit;
    }

    private void ShowHero()
    {
        CharaTalk.Content = Character.Description;
        // The description is already written at this point. A hero without a settings row leaves
        // the pictures as they were.
        if (Settings.Heros.Find(Character.SetHeroSettingId) is not { } hero)
            return;
        SetCharaCard.Load(hero.CardPath());
        SetCharaElement.Load(ItemSpace.ItemExtensions.FrameFolder + hero.ElementPicName());
    }

    private void UpdateStatus(M2C_ChangeCharacterData change)
    {
        switch (change.ChangeType)
        {
            // Both labels are read from the character, not from the message, so the character has
            // to be up to date before this event is raised.
            case ChangeDataType.ChangeName or ChangeDataType.ChangeDescription:
                NameValue.Content = Character.Name;
                CharaTalk.Content = Character.Description;
                AlertMessage.Create(SavedString);
                break;
            case ChangeDataType.SetHero:
                ShowHero();
                break;
        }
    }
}
