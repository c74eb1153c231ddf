/*
 * Hosts the simple settings and the detailed ones and switches between them. The stored
 * DetailSettingMode decides which area is shown, and TabBox picks one of three pages in the
 * detailed area. Changes of mode or page play a tween out, swap the content and play it back in.
 * The light and fast battle buttons share two settings with the detailed page, so ShowBattleModes
 * refreshes both places. Options are changed in the shared PlayerSetting and saved when the window
 * is destroyed.
 */
using System.Collections;
using Assets.Modules.Setting;
using GameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui.Tabs;

namespace SettingSpace;

/// <summary>
/// The player's options: a page with the few that matter most or, on request, three pages with all of them. Battles open
/// it too, where no status bar is.
/// </summary>
[Window("GUI/Setting/NewSettingWnd")]
public sealed class NewSettingWnd : SlidingWindow
{
    private const uint TitleString = 2491;
    /// <summary>
    /// The page's number is added to this: Sound is 1 and gets text 2481, System 2482 and Battle
    /// 2483.
    /// </summary>
    private const uint FirstPageString = 2480;
    private const uint SimpleModeString = 2802;
    private const uint DetailModeString = 2803;
    private const uint AllEffectsString = 2805;
    private const uint FewEffectsString = 2806;
    private const uint NormalSpeedString = 2808;
    private const uint FastString = 2809;

    /// <summary>Until what goes has gone.</summary>
    private const float FadeTime = 0.25f;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private SceneObject SimpleSettingArea = null!;
    [Wired] private DetailSettingPage DetailSettingArea = null!;
    [Wired] private SceneObject SoundSettingPage = null!;
    [Wired] private SceneObject SystemSettingPage = null!;
    [Wired] private SceneObject BattleSettingPage = null!;
    [Wired] private Button DetailSettingBtn = null!;
    [Wired] private Button LightBattleBtn = null!;
    [Wired] private Button FastBattleBtn = null!;
    [Wired] private TweenPosition MainButtonTwn = null!;
    [Wired] private TweenPosition SubSettingTwn = null!;
    [Wired] private TweenAlpha DetailSettingTwn = null!;

    private readonly PlayerSetting playerSetting = Service<PlayerSetting>();

    /// <summary>
    /// The numbers serve as tab numbers and as offsets of the title texts, so changing one changes
    /// the text its tab shows.
    /// </summary>
    private enum PageType : byte
    {
        Sound = 1,
        System = 2,
        Battle = 3,
    }

    /// <summary>Takes the touches beside the window; a battle has its own.</summary>
    [Wired] public SceneObject Block { get; private set; } = null!;

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [MainButtonTwn, SubSettingTwn];

    /// <summary>
    /// Like Details, needs settings that are already loaded, since OnCreated reads both.
    /// </summary>
    private CommonSettingInfo Common => playerSetting.CommonSetting!;

    private DetailSettingInfo Details => playerSetting.DetailSetting!;

    public static void Open() => WindowHost.Open<NewSettingWnd>();

    /// <summary>
    /// The options menu is opened before this window destroys itself, as part of what is handed to
    /// Leave.
    /// </summary>
    public override void Close() => Leave(() =>
    {
        OptionWnd.Open();
        Object.Destroy();
    });

    protected override void OnCreated()
    {
        foreach (var page in Enum.GetValues<PageType>())
            CommonTabBtnPrefab.Copy<CommonTabBtn>().Init(Settings.GetString(FirstPageString + (uint)page), (int)page, TabBox);
        TabBox.OnClickTab += _ => StartRoutine(PlayDetailAreaAnim());
        DetailSettingBtn.Clicked = OnClickDetailSettingBtn;
        LightBattleBtn.Clicked = OnClickLightBattleBtn;
        FastBattleBtn.Clicked = OnClickFastBattleBtn;
        // The page reports its own changes here, so the captions of the two buttons follow its
        // tabs and its reset.
        DetailSettingArea.BattleModesChanged = ShowBattleModes;
        CheckDetailSettingMode();
        ShowBattleModes();
    }

    protected override void OnDestroyed()
    {
        // A crash later on must not cost the player these options.
        playerSetting.SavePref();
        // The map effect is one of the options changed here, so the map checks it on closing. In a
        // battle there may be no main screen or map, and the call is then skipped.
        MainScreen.Instance.OrNone()?.MapScreen?.CheckMapEffect();
    }

    private void CheckDetailSettingMode()
    {
        var isDetailed = Common.DetailSettingMode;
        SimpleSettingArea.Active = !isDetailed;
        DetailSettingArea.Object.Active = isDetailed;
        DetailSettingBtn.Caption = Settings.GetString(isDetailed ? DetailModeString : SimpleModeString);
        if (!isDetailed)
            return;
        // Entering the detailed mode starts on the sound page, whichever page was open before.
        TabBox.SetSelect((int)PageType.Sound);
        // Sets the pages directly, so the right one is visible without waiting for the page
        // animation.
        SetClickPage();
    }

    private void SetClickPage()
    {
        var page = (PageType)TabBox.m_nSelect;
        SoundSettingPage.Active = page == PageType.Sound;
        SystemSettingPage.Active = page == PageType.System;
        BattleSettingPage.Active = page == PageType.Battle;
    }

    private void OnClickDetailSettingBtn()
    {
        // The mode changes at once but the areas follow after the fade; the routine reads the mode
        // then, so two quick clicks end in the mode that is stored.
        Common.DetailSettingMode = !Common.DetailSettingMode;
        StartRoutine(PlayDetailSettingAnim());
    }

    private void OnClickLightBattleBtn()
    {
        Details.PrintBattleEffect = !Details.PrintBattleEffect;
        ShowBattleModes();
    }

    private void OnClickFastBattleBtn()
    {
        Details.BattleSpeed = !Details.BattleSpeed;
        ShowBattleModes();
    }

    /// <summary>
    /// Captions name the present state, not what a click would do: with BattleSpeed on, the button
    /// reads the fast text. The page's method of the same name just shows values and raises no
    /// change, so the two do not call each other endlessly.
    /// </summary>
    private void ShowBattleModes()
    {
        LightBattleBtn.Caption = Settings.GetString(Details.PrintBattleEffect ? AllEffectsString : FewEffectsString);
        FastBattleBtn.Caption = Settings.GetString(Details.BattleSpeed ? FastString : NormalSpeedString);
        DetailSettingArea.ShowBattleModes();
    }

    private IEnumerator PlayDetailAreaAnim()
    {
        DetailSettingTwn.ResetToPlay(false);
        yield return Wait.Seconds(FadeTime);
        // The selection is read after the wait, while the area is faded out. If another tab is
        // clicked during those 0.25 seconds, the newest choice is shown.
        SetClickPage();
        DetailSettingTwn.ResetToPlay();
    }

    private IEnumerator PlayDetailSettingAnim()
    {
        SubSettingTwn.ResetToPlay(false);
        yield return Wait.Seconds(FadeTime);
        // Swapped between the two tweens, so the player does not see one area jump to the other.
        CheckDetailSettingMode();
        SubSettingTwn.ResetToPlay();
    }
}
