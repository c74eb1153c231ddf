using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Startup;
using static BattleSpace.BattleBase;

namespace BattleSpace;

/// <summary>
/// The window of a battle, from the party's deployment to the server's answer. It owns the controller and answers its states.
/// This file holds what all its parts share; each part declares its own controls.
/// </summary>
public sealed partial class BattleWnd : GameComponent
{
    public const float NORMAL_SPEED = 1.25f;
    public const float FAST_SPEED = 2;

    public static BattleWnd? Instance { get; private set; }

    public BattleType m_BattleType { get; private set; }

    public List<SetObjAlpha> m_SetObjAlphaList { get; set; } = [];

    /// <summary>The scenery of the battle's scene.</summary>
    public SceneObject? m_BattleMap { get; set; }

    /// <summary>The battle plays itself, and the screen stays awake for it.</summary>
    public bool m_IsAutoMode
    {
        get;
        set
        {
            field = value;
            GameWindow.StaysAwake = value || !TitleScreen.OriSleepTimeout;
        }
    }

    /// <summary>The speed of everything in the battle.</summary>
    public float TimeScale { get; set => Clock.Scale = field = value; } = NORMAL_SPEED;

    // The command that is being put together is one object, the controller's plan. These only tell of it.
    public BSkill? m_NowSkill => m_battleBase.Plan?.Skill;
    public FindMoveData? m_UseFMD => m_battleBase.Plan?.Walk;
    public GridPos m_focusPos => m_battleBase.Plan?.From ?? default;
    public GridPos m_HitV2 => m_battleBase.Plan?.Aim ?? default;
    public List<GridPos>? m_spreadArea => m_battleBase.Plan?.Area;

    /// <summary>The sizes that the zoom button steps through.</summary>
    public float[] m_CameraZooms => [m_battleBase.DefaultOrthographicSize, m_battleBase.DefaultOrthographicSize + 0.5f, m_battleBase.DefaultOrthographicSize + 1];

    /// <summary>The side tutorial that this battle has opened, or 0.</summary>
    public uint NowDispersionTutorialFlag { get; private set; }

    /// <summary>What the stage's file puts on the board.</summary>
    public List<BattleEventPos> m_AllBattleEventList { get; } = [];

    /// <summary>The stage's events of the game data. The controller holds the same list.</summary>
    public List<BattleEventEx> m_AllBattleEventExList { get; } = [];

    // What the battle has gathered for its report.
    public OrderedDictionary<QuestSetting, int> m_AllCollectQuestEvents { get; } = [];
    public List<uint> m_TempGetBoxs { get; } = [];
    public List<CapturedCheck> m_CapturedCheckList { get; } = [];
    public List<MonsterPvpPartyData> m_PvpPartyDatas { get; } = [];

    private static BattleManager BattleManager => Service<BattleManager>();

    private static Character Character => Service<Character>();

    private static LoadingCanvas LoadingCanvas => Service<LoadingCanvas>();

    private static PlayerSetting playerSetting => Service<PlayerSetting>();

    private static SoundManager? SoundManager => GData.Instance.GetService<SoundManager>();

    /// <summary>Monsters fight monsters, or are set up to defend.</summary>
    private bool IsArena => m_BattleType is BattleType.MonsterPvp or BattleType.EditMonsterPvpDefParty;

    protected override void OnCreated()
    {
        Instance = this;
        m_BattleType = BattleManager.BattleType;
        ReadOptions();
        CreatePanels();
        ListenToServer();
    }

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnDestroyed()
    {
        if (Instance != this)
            return;
        Instance = null;
        StopAsking();
        m_IsAutoMode = false;
        TimeScale = 1;
    }
}
