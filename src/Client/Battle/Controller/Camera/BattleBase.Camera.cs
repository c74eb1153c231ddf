using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The cameras of the board, and how much they see.</remarks>
public partial class BattleBase
{
    /// <summary>The root of a battle's scene that carries its camera.</summary>
    public const string SceneCameraName = "SceneCamera";

    public const float BaseAspect = 16f / 9;

    private const float BaseOrthographicSize = 4;

    private const float NearestZoom = 0.5f;
    private const float FarthestZoom = 10;

    /// <summary>The camera's place of rest on its rig.</summary>
    public Vector3 m_DefauleCameraV3 { get; private set; } = new(15, 14, 15);

    /// <summary>Larger on narrow screens, which then show as much across.</summary>
    public float DefaultOrthographicSize { get; private set; } = BaseOrthographicSize;

    /// <summary>The size to return to after a blow or a forecast has zoomed in: the player's own.</summary>
    public float m_OldCameraSize { get; set; } = BaseOrthographicSize;

    /// <summary>The board belongs to a tool: its scene brought no camera.</summary>
    public bool m_bEditor { get; private set; }

    /// <summary>The scene's camera, or in a tool the template's own.</summary>
    [Wired] public Camera m_BCamera { get; set; } = null!;

    /// <summary>The rig that carries the camera: it is moved and turned.</summary>
    public SceneObject m_BCameraObj { get; private set; } = null!;

    /// <summary>Draws what stands over the units' heads above everything else.</summary>
    public Camera? m_BInfoCamera { get; private set; }

    public float SCameraDefaultOrthSize { get; private set; } = 6;

    public float CCameraDefaultOrthSize { get; private set; } = 6;

    /// <summary>The player can't move the view while somebody walks or a blow is awaited. Before a skill there is more to look at.</summary>
    public bool HoldsView => ctrlState is CtrlState.Moving or CtrlState.MovingCheck or CtrlState.ATKCheck or CtrlState.SkillCheck;

    public void SetCameraZoom(float fSize)
    {
        if (!HasScene || HoldsView)
            return;
        SetCameraSize(fSize);
        // A question has a view of its own, and gives back the player's.
        if (!AwaitsYes)
            m_OldCameraSize = fSize;
    }

    /// <param name="scroll">Notches of the wheel.</param>
    public void ScrollbattleCell(Vector2 scroll)
    {
        // A blow may have zoomed in, which is not what the player chose. The view stays near until somebody commands again.
        if (HasScene)
            SetCameraZoom(Math.Clamp((AwaitsPlayer && IsPlayersTurn && !m_IsAutoMode ? m_BCamera.Size : m_OldCameraSize) - scroll.Y, NearestZoom, FarthestZoom));
    }

    /// <summary>As much across as a usual screen shows at this size.</summary>
    public float FitSize(float size) => size / BaseOrthographicSize * DefaultOrthographicSize;

    /// <summary>At any time, and for what stands over the units' heads too.</summary>
    public void SetCameraSize(float size)
    {
        m_BCamera.Size = size;
        m_BInfoCamera?.Size = size;
    }

    private void KeepCameraSize(float size) => m_OldCameraSize = size;

    private void SetUpCameras()
    {
        if (Object.Scene.FindRoot(SceneCameraName) is { } rig && rig.GetBelow<Camera>(includeInactive: true) is { } camera)
        {
            (m_BCameraObj, m_BCamera) = (rig, camera);
            m_DefauleCameraV3 = camera.Object.LocalPosition;
            camera.Object.LocalAngles = new Vector3(30, -135, 0);
        }
        else
        {
            m_BCamera.Object.Active = true;
            m_BCameraObj = m_BCamera.Object.Parent!;
            m_bEditor = true;
        }

        m_Canvas.Camera = m_BCamera;
        var imageHolder = ImageBackgroundBattle.Object.Parent!;
        imageHolder.Get<Canvas>()!.Camera = m_BCamera;
        foreach (var background in (SceneObject[])[MeshBackgroundBattle.Object, SpriteBackgroundBattle.Object, imageHolder])
            background.SetParent(m_BCamera.Object, keepWorldPlace: false);
        MeshBackgroundBattle.Mesh = MeshBackgroundSpecial.Mesh = MeshBackgroundCutIn.Mesh = Mesh.Square;
        m_BCameraObj.GetOrAdd<TweenPosition>().Enabled = false;
        m_BCamera.Size = DefaultOrthographicSize;
        FitToScreen();
        Screen.Resized += FitToScreen;
    }

    private void StartCameras()
    {
        m_BInfoCamera = InfoCamera.Copy<Camera>(m_BCamera.Object);
        m_BInfoCamera.Size = m_BCamera.Size;
        (SCameraDefaultOrthSize, CCameraDefaultOrthSize) = (m_SpecialCamera.Size, m_CutInCamera.Size);
    }

    /// <summary>The player's zoom stays, in proportion.</summary>
    private void FitToScreen()
    {
        var aspect = Screen.Pixels.X / Screen.Pixels.Y;
        var before = DefaultOrthographicSize;
        DefaultOrthographicSize = BaseAspect > aspect ? BaseAspect * BaseOrthographicSize / aspect : BaseOrthographicSize;
        m_OldCameraSize = m_OldCameraSize / before * DefaultOrthographicSize;
        SetCameraSize(m_BCamera.Size / before * DefaultOrthographicSize);
    }
}
