using System.Collections;
using Assets.GameStartLoadSpace;
using GameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Startup;

/// <summary>The first scene of the game: a moving picture and music while everything is fetched, then the way to sign in.</summary>
public sealed partial class TitleScreen : GameComponent
{
    private const string ClickEffect = "GUI/Common/ScreenClickEffect";
    private const string LoginScreen = "Assets/Bundles/GUI/Title/LogoScreen.prefab";

    /// <summary>Above everything, the loading overlay of a player who comes back included.</summary>
    private const int AlertOrder = 32750;

    [Wired] private SoundClip? m_Bgm;
    [Wired] private Template m_TitleLoadingWndPrefab = null!;
    [Wired] private Template[] m_TitleAnis = null!;

    /// <summary>Shows the ids beside all texts, for translators.</summary>
    public bool StringDebugMode { get; set; }

    /// <summary>The game has begun: the player has seen the login screen.</summary>
    public static bool TitleStartFin { get; private set; }

    /// <summary>Whether the screen could fall asleep before the title saw to it; what keeps it lit for a while goes back to this.</summary>
    public static bool OriSleepTimeout { get; private set; } = true;

    /// <summary>Shows a message of the start-up.</summary>
    public static void SetAlert(string text, string okBtnString, Action? okFunc) =>
        AlertMessage.Create(text, okBtnString, okFunc)?.SetCanvasOrder(AlertOrder);

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnDestroyed() => GameWindow.StaysAwake = !OriSleepTimeout;

    /// <summary>Whatever goes wrong on the way, the player is not left alone with a picture.</summary>
    private IEnumerator Begin()
    {
        var isReady = false;
        yield return StartRoutine(Prepare(() => isReady = true));
        if (!isReady)
            SetAlert("Something went wrong, and the game can't start.\nPlease try again.", "OK", Loop.Quit);
    }

    private IEnumerator Prepare(Action onReady)
    {
        if (m_Bgm != null)
            GData.Instance.GetService<SoundManager>()?.PlayBgm(m_Bgm);
        var canvas = GData.Instance.GetService<Canvas>() ?? throw new InvalidOperationException("canvas Not Found.");
        var animation = new AniObj(m_TitleAnis[LookChance.Below(m_TitleAnis.Length)].Copy(Object));
        AddClickEffect();
        OriSleepTimeout = !GameWindow.StaysAwake;
        GameWindow.StaysAwake = true;
        LocalStringSetting localString = null!;
        yield return LocalStringSetting.LoadSetting(loaded => localString = loaded);

        var window = m_TitleLoadingWndPrefab.Copy<TitleLoadingWnd>(Object);
        window.Init(localString, SetAlert);
        yield return new GameStartLoad().Run(this, localString, window);
        // In this order, or the logo would vanish for a moment.
        animation.Show();
        window.CloseBG();
        window.SetInfo("");

        var login = AssetLoader.LoadAsync<Template>(LoginScreen);
        yield return LoadingCanvas.AddLoadingCanvasInService();
        yield return CloseLoading(Service<LoadingCanvas>());
        yield return login;
        var template = login.GetAsset() ?? throw new InvalidOperationException("Load LogoScreen fail.");
        yield return window.Close();
        template.Copy<SignIn.LogoScreen>(canvas.Object).SetData(animation.m_AniObj);
        GameSettingContext.DebugMode = StringDebugMode;
        TitleStartFin = true;
        onReady();
    }

    /// <summary>Who comes back from the game still sees its loading panel.</summary>
    private static IEnumerator CloseLoading(LoadingCanvas overlay)
    {
        if (!overlay.m_LoadingShowObj.Active)
            yield break;
        overlay.SetLoad(100, 100);
        yield return Wait.Until(() => overlay.IsLoadComplete);
    }

    /// <summary>Answers every touch for the rest of the run.</summary>
    private static void AddClickEffect()
    {
        if (Asset.Exists<Template>(ClickEffect) && Scenes.FindRoot("ScreenClickEffect(Clone)") == null)
            Layouts.Open(ClickEffect).Survive();
    }
}
