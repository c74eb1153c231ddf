using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The battle on the board: whose turn it is, who stands where, and what they do.</summary>
public partial class BattleBase : Component
{
    public GameSettingContext m_Settings { get; private set; } = null!;

    public BattleManager Manager { get; private set; } = null!;

    public BattleMap m_BattleMap { get; } = new();

    public BattleCalcs m_BattleCalc { get; private set; } = null!;

    public GridPos MapSize => m_BattleMap.m_Size;

    public TurnType m_NowTurn { get; set; }

    public int m_nRound { get; set; }

    /// <summary>A unit strikes back.</summary>
    public bool m_IsCounterMode { get; set; }

    /// <summary>A unit helps in another's attack.</summary>
    public bool m_IsSupportMode { get; set; }

    protected override void OnCreated()
    {
        m_Settings = GData.Instance.GetRequiredService<GameSettingContext>();
        Manager = GData.Instance.GetRequiredService<BattleManager>();
        Context = CreateContext(m_Settings, Manager);
        m_BattleCalc = new BattleCalcs(Context);
    }
}
