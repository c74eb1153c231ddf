using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>What the template brings: parents, cameras, backgrounds, and the templates of all that stands on the board.</remarks>
public partial class BattleBase
{
    [Wired] public SceneObject m_BattleArea { get; private set; } = null!;
    [Wired] public SceneObject m_AreaOffset { get; private set; } = null!;
    [Wired] public SceneObject m_Cells { get; private set; } = null!;
    [Wired] public SceneObject m_BHerosObj { get; private set; } = null!;
    [Wired] public SceneObject m_BFloorObjsObj { get; private set; } = null!;
    [Wired] public SceneObject m_BBackgrounds3D { get; private set; } = null!;

    /// <summary>Lies behind everything and takes the pointer beside the cells.</summary>
    [Wired] public SceneObject m_LowerColider { get; private set; } = null!;

    [Wired] public Canvas m_Canvas { get; private set; } = null!;

    [Wired] public Template BattleCellPrefab { get; set; } = null!;
    [Wired] public Template BattleUnitPrefab { get; set; } = null!;
    [Wired] public Template BattleFloorObjPrefab { get; set; } = null!;
    [Wired] public Template? DamageValuePrefab { get; set; }

    public Atlas BattleSquareAtlas { get; set; } = null!;

    [Wired] public Template InfoCamera { get; set; } = null!;

    // Timelines draw on these two layers, over the board.
    [Wired] public Camera m_SpecialCamera { get; private set; } = null!;
    [Wired] public Camera m_CutInCamera { get; private set; } = null!;

    // Each of the three layers has three kinds of background for timelines.
    [Wired] public MeshView MeshBackgroundBattle { get; private set; } = null!;
    [Wired] public MeshView MeshBackgroundSpecial { get; private set; } = null!;
    [Wired] public MeshView MeshBackgroundCutIn { get; private set; } = null!;
    [Wired] public SpriteView SpriteBackgroundBattle { get; private set; } = null!;
    [Wired] public SpriteView SpriteBackgroundSpecial { get; private set; } = null!;
    [Wired] public SpriteView SpriteBackgroundCutIn { get; private set; } = null!;
    [Wired] public Image ImageBackgroundBattle { get; private set; } = null!;
    [Wired] public Image ImageBackgroundSpecial { get; private set; } = null!;
    [Wired] public Image ImageBackgroundCutIn { get; private set; } = null!;

    // What the meshes show while no timeline has changed them.
    public Material? BattleCameraDefaultMaterial { get; set; }
    public Material? SpecialCameraDefaultMaterial { get; set; }
    public Material? CutInCameraDefaultMaterial { get; set; }

    // Where the cameras of timelines look, and from how far.
    public Vector3 LookAt { get; set; }
    public float Distance { get; set; } = 1000;

    /// <summary>False for a controller that was made without its template.</summary>
    public bool HasScene => m_Cells != null;

    public TimeLineEditorParameter TimeLineParamter => new()
    {
        MainCamera = m_BCamera,
        LookAt = LookAt,
        Distance = Distance,
        MeshBackgroundBattle = MeshBackgroundBattle,
        MeshBackgroundSpecial = MeshBackgroundSpecial,
        MeshBackgroundCutIn = MeshBackgroundCutIn,
        SpriteBackgroundBattle = SpriteBackgroundBattle,
        SpriteBackgroundSpecial = SpriteBackgroundSpecial,
        SpriteBackgroundCutIn = SpriteBackgroundCutIn,
        ImageBackgroundBattle = ImageBackgroundBattle,
        ImageBackgroundSpecial = ImageBackgroundSpecial,
        ImageBackgroundCutIn = ImageBackgroundCutIn,
        DamageValuePrefab = DamageValuePrefab,
    };
}
