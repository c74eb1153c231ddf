/*
 * Connects the buttons that don't depend on the chosen unit, and writes the round and the height
 * of the ground. SetUpBars gives each button its handler once, and also sets what the battle's
 * kind and the player's settings decide. After that, ShowHeight and ShowRound only refresh their
 * plates.
 */
using ChatSpace;
using Vyr.Engine;

namespace BattleSpace;

// The top of the screen: the round, and the buttons that belong to no unit.
public sealed partial class BattleWnd
{
    [Wired] private SceneObject RoundPlate = null!;
    [Wired] private Text m_Round = null!;
    [Wired] private SceneObject HeightPlate = null!;
    [Wired] private Text m_FloorHeight = null!;
    [Wired] private Button m_MenuButton = null!;
    [Wired] private Button m_ChatButton = null!;
    [Wired] private Button m_TurnEndButton = null!;
    [Wired] private SceneObject m_CameraButtonObj = null!;
    [Wired] private Button m_CameraLeftButton = null!;
    [Wired] private Button m_CameraZoomButton = null!;
    [Wired] private Button m_CameraRightButton = null!;
    [Wired] private Button m_AutoButton = null!;
    [Wired] private Image m_AutoButtonSelect = null!;
    [Wired] private SceneObject m_AutoBtnLock = null!;
    [Wired] private Button m_SpeedButton = null!;
    [Wired] private Image m_SpeedButtonSelect = null!;

    public void OpenChatWnd() => ChatWnd.Open();

    private void SetUpBars()
    {
        m_MenuButton.Clicked = onClickShowStageInfo;
        m_ChatButton.Clicked = OpenChatWnd;
        m_TurnEndButton.Clicked = OnClickTurnEndBtn;
        _watcherLeaveButton.Clicked = StopWatching;
        m_CameraLeftButton.Clicked = () => OnClickTurnCamera(true);
        m_CameraRightButton.Clicked = () => OnClickTurnCamera(false);
        m_CameraZoomButton.Clicked = OnClickCameraZoom;
        m_AutoButton.Clicked = onClickAutoBtn;
        m_SpeedButton.Clicked = onClickSpeedUpBtn;
        // A missing PlayerSetting fails this pattern as well, so the plate reacts to taps only
        // when the option is on.
        if (GData.Instance.GetService<PlayerSetting>() is { CommonSetting.InBattlePerformanceDebug: true })
        {
            // RoundPlate must carry an Image, whereas PointerEvents is added if it isn't there
            // yet.
            RoundPlate.Get<Image>()!.IsPointerTarget = true;
            RoundPlate.GetOrAdd<PointerEvents>().Clicked = _ => BattlePerformance.Hit(this);
        }
        // Read just once here, so the kind of battle must be known before SetUpBars runs.
        m_MenuButton.Object.Active = !IsArena;
        // Hides the plate until a height other than 0 is reported.
        ShowHeight(0);
    }

    /// <summary>Level ground needs no words, which would only lie over the board.</summary>
    private void ShowHeight(int height)
    {
        m_FloorHeight.Content = $"{height}";
        // Heights below 0 are shown too: -1 gives a visible "-1", and only 0 hides the plate.
        HeightPlate.Active = height != 0;
    }

    /// <summary>A battle that has run out of time ends a moment after its last round.</summary>
    private void ShowRound(int round) => m_Round.Content = $"{(m_battleBase.HasTimeRunOut ? m_battleBase.LastRound : round)}/{m_battleBase.LastRound}";
}
