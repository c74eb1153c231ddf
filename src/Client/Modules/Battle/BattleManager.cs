using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Carries a battle across scenes: its random streams and command log, and where the player goes afterwards.</summary>
[AutoInject]
public partial class BattleManager(Network network)
{
    private int DropRandomSeed;
    private int BoxRandomSeed;
    private int EnemyAppearRandomSeed;
    private int MonsterRandomSeed;

    public Signal<M2C_BattleStart> OnBattleStart { get; } = new();
    public Signal<M2C_BattleFinish> OnBattleFinish { get; } = new();

    public BattleStepCollection StepCollection { get; private set; } = new(0);

    // Each kind of chance draws from a stream of its own, so that the same seeds and commands give the same battle.
    // Their order of draws is part of the rules; a forecast takes none.

    /// <summary>Hits, blocks, counters and effects of skills.</summary>
    public MersenneTwister BattleRandom { get; private set; } = new(0);

    public MersenneTwister DropRandom { get; private set; } = new(0);

    /// <summary>Which enemies and events are there.</summary>
    public MersenneTwister EnemyAppearRandom { get; private set; } = new(0);

    public MersenneTwister BoxRandom { get; private set; } = new(0);

    /// <summary>Captures.</summary>
    public MersenneTwister MonsterRandom { get; private set; } = new(0);

    public BattleType BattleType { get; private set; }

    /// <summary>0 between battles.</summary>
    public uint StageID { get; private set; }

    public MonsterPvpPlayerData? AtkerMonsterPvpPlayerData { get; private set; }

    public MonsterPvpPlayerData? DeferMonsterPvpPlayerData { get; private set; }

    /// <summary>The player's defence party while it is arranged on the board.</summary>
    public MonsterPvpPlayerData? EditMonsterPvpPlayerData { get; private set; }

    public DungeonData[] DungeonDatas { get; private set; } = [];

    /// <summary>The server has answered, perhaps with a refusal: whoever listens looks at the result first.</summary>
    public void RecvBattleStart(M2C_BattleStart protocol) => OnBattleStart.Raise(protocol);

    /// <summary>Sets a battle up. The same answer makes the same battle.</summary>
    public void SetSrtting(M2C_BattleStart protocol)
    {
        BattleType = protocol.battleType;
        AtkerMonsterPvpPlayerData = protocol.AtkerMonsterPvpPlayer;
        DeferMonsterPvpPlayerData = protocol.DeferMonsterPvpPlayer;
        StageID = protocol.uStageID;
        StepCollection = new BattleStepCollection(protocol.StepSeed);
        BattleRandom = new MersenneTwister(protocol.BattleSeed);
        DropRandom = new MersenneTwister(protocol.DropSeed);
        EnemyAppearRandom = new MersenneTwister(protocol.AppearSeed);
        BoxRandom = new MersenneTwister(protocol.BoxSeed);
        MonsterRandom = new MersenneTwister(protocol.MonsterSeed);
        DropRandomSeed = protocol.DropSeed;
        // The server expects the drop seed here, too.
        EnemyAppearRandomSeed = protocol.DropSeed;
        BoxRandomSeed = protocol.BoxSeed;
        MonsterRandomSeed = protocol.MonsterSeed;
        DungeonDatas = protocol.DungeonDatas;
    }

    /// <summary>Opens the board without a battle.</summary>
    public void SetEditMonsterPvpPartyData(MonsterPvpPlayerData pvpPlayerData, uint stageId)
    {
        EditMonsterPvpPlayerData = pvpPlayerData;
        BattleType = BattleType.EditMonsterPvpDefParty;
        StageID = stageId;
    }

    /// <summary>From here on, ending the game is no longer free. May be said again when a line has dropped.</summary>
    public void SendBegun() => network.SendProtocol(new C2M_Echo { Content = BattleNote.Begun });

    /// <summary>Completes and sends the report of a battle. It may be sent again until the answer comes.</summary>
    public void SendBattleFinish(C2M_BattleFinish protocol)
    {
        protocol.m_Dropseed = DropRandomSeed;
        protocol.m_Boxseed = BoxRandomSeed;
        protocol.m_Appearseed = EnemyAppearRandomSeed;
        protocol.m_MonsterSeed = MonsterRandomSeed;
        protocol.StepData = StepCollection.ToTransmissionData();
        protocol.StepCheck = StepCollection.CheckSum;
        network.SendProtocol(protocol);
    }

    /// <summary>The battle is left without an answer; its land is mere scenery again.</summary>
    public void Abandon() => StageID = 0;

    /// <summary>The player's records are up to date when this comes.</summary>
    public void RecvBattleFinish(M2C_BattleFinish protocol)
    {
        StageID = 0;
        OnBattleFinish.Raise(protocol);
        KeepForReturn(protocol);
    }
}
