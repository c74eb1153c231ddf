using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class C2M_BattleFinish : ProtocolBase
{
    public Guid Id;
    public uint uStageID;

    /// <summary>The tutorial step that was reached.</summary>
    public byte TStep;

    /// <summary>The side tutorial that is running.</summary>
    public uint DispersionTutorialGroup;

    public BattleType battleType;

    /// <summary>The command log, and its checksum; see <see cref="BattleStepCollection"/>.</summary>
    public byte[] StepData = [];
    public int StepCheck;

    /// <summary>"2" for a win, "1" for a loss, "0" for a retreat.</summary>
    public string pResult = "";

    // The seeds that were used, as a proof that both sides speak of the same battle.
    public int m_Dropseed;

    /// <summary>Holds the drop seed as well.</summary>
    public int m_Appearseed;

    public int m_Boxseed;
    public int m_MonsterSeed;

    /// <summary>Every enemy that the stage can bring took part.</summary>
    public bool KAE;

    public int endTurn;

    /// <summary>How the player's units, and some of the enemies, ended.</summary>
    public BattleHeroData[] BattleHeroDatas = [];

    /// <summary>How the units ended that the stage lent to the player.</summary>
    public BattleHeroData[] AllyHeroDatas = [];

    public ItemCnt[] GetItems = [];
    public BattleCollectItemData[] CollectData = [];
    public uint[] GetBoxes = [];
    public CapturedCheck[] MonsterCaptured = [];
    public MonsterPvpPlayerData? DeferMonsterPvpPlayer;
    public MonsterPvpPlayerData? AtkerMonsterPvpPlayer;
}
