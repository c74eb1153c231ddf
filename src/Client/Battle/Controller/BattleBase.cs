using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace BattleSpace;

/// <summary>
/// The battle on the board: whose turn it is, who stands where, and what they do. It never calls the window; it raises
/// events. Made without its template, it has rules but nothing to see.
/// </summary>
public partial class BattleBase : Component
{
    public const string TemplatePath = "Assets/Bundles/GUI/Battle/BattleBase";

    public GameSettingContext m_Settings { get; private set; } = null!;

    /// <summary>None where nothing is heard.</summary>
    public SoundManager? SoundManager { get; private set; }

    public BattleManager Manager { get; private set; } = null!;

    public BattleMap m_BattleMap { get; } = new();

    public BattleCalcs m_BattleCalc { get; private set; } = null!;

    public BattleContext Context { get; private set; } = null!;

    public GridPos MapSize => m_BattleMap.m_Size;

    /// <summary>0 for no limit.</summary>
    public uint m_TacticsLimit { get; private set; } = 10000;

    /// <summary>An event of the stage plays a skill.</summary>
    public bool m_IsEventing { get; set; }

    protected override void OnCreated()
    {
        m_Settings = GData.Instance.GetRequiredService<GameSettingContext>();
        SoundManager = GData.Instance.GetService<SoundManager>();
        Manager = GData.Instance.GetRequiredService<BattleManager>();
        Context = CreateContext(m_Settings, Manager);
        m_BattleCalc = new BattleCalcs(Context);
        if (HasScene)
            SetUpCameras();
    }

    protected override void OnStart()
    {
        m_TacticsLimit = m_Settings.TryGetSysVal(SysValSetting.ID.BattleTacticsLimit, out uint limit) ? limit : 0;
        if (HasScene)
            StartCameras();
    }

    protected override void OnDestroyed() => Screen.Resized -= FitToScreen;
}
