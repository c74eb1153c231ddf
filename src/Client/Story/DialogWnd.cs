using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

/// <summary>
/// Plays a talk of the story step by step, over whatever scene there is, and then hands the player on to where its caller
/// asked. A step is set up, acts on the stage, shows its text, and waits for a tap or goes on by itself.
/// </summary>
[Window(Layout, StandsAlone = true, Stacks = true)]
public sealed partial class DialogWnd : Window
{
    /// <summary>The unit of time of the stage's transitions.</summary>
    public const float BaseTime = 0.25f;

    private const float VeilStrength = 0.6f;

    /// <summary>Holds the background and the portraits; zooms, pans and shakes move it.</summary>
    [Wired] public SceneObject ActionArea = null!;

    /// <summary>As large as the screen.</summary>
    [Wired] public Box ActionCanvasScaler = null!;

    [Wired] public SceneObject CharaAnchor = null!;
    [Wired] private Image Veil = null!;
    [Wired] private SceneObject BtnArea = null!;
    [Wired] private Button PlayNextDialog = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired] private Button AutoBtn = null!;
    [Wired] private Button OpenLogBtn = null!;

    private static int _awakeHolders;

    private readonly SoundManager Sound = Service<SoundManager>();
    private readonly LoadingCanvas LoadingCanvas = Service<LoadingCanvas>();

    /// <summary>Seconds for each character.</summary>
    private float wordSpeed = 0.05f;

    public List<DialogCharaSetObj> Charas { get; } = [];

    /// <summary>Played from the dialog editor: the end leads nowhere.</summary>
    public bool IsEditor { get; private set; }

    protected override void OnCreated()
    {
        _awakeHolders++;
        GameWindow.StaysAwake = true;
        wordSpeed = Service<PlayerSetting>() switch
        {
            { CommonSetting.DetailSettingMode: true, DetailSetting: { } detail } => detail.WordPrintSpeed,
            { SimpleSetting: { } simple } => simple.WordPrintSpeed,
            _ => wordSpeed,
        };
        PlayNextDialog.Clicked = OnPlayNextDialogClick;
        SkipBtn.Clicked = Skip;
        AutoBtn.Clicked = () => ChangeAutoPic(!bAuto);
        OpenLogBtn.Clicked = ClickShowLog;
        HeroShowCloseBtn.Clicked = ClickCloseShowHero;
        Listen(DialogLogWnd.OnClose, CloseShowLog);
        NarrationFade.onFinished += _ => HideClosedNarration();
    }

    protected override void OnUpdate()
    {
        // Whatever the talk interrupts steps back, and never peeps past a picture that is shaken or panned.
        Veil.Color = Veil.Color with { A = BGBackPic.Object.Active ? 1 : m_NowMapScene == "" ? VeilStrength : 0 };
        // In every frame, because a map brings its cameras later than the step its colours.
        GradeCameras(PostProcessing?.Effect);
    }

    protected override void OnDestroyed()
    {
        StopSounds();
        GradeCameras(null);
        // A battle that plays itself goes on after its talk, and nobody touches the screen meanwhile.
        GameWindow.StaysAwake = --_awakeHolders > 0 || BattleWnd.Instance.OrNone() is { m_IsAutoMode: true };
    }
}
