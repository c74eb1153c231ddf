using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class M2C_BattleStart : ProtocolBase
{
    public uint uStageID;

    /// <summary>Seeds the checksum of the command log; see <see cref="BattleStepCollection"/>.</summary>
    public int StepSeed;

    // Each seeds a random stream of the battle.
    public int BattleSeed;
    public int DropSeed;
    public int AppearSeed;
    public int BoxSeed;
    public int MonsterSeed;

    public BattleStartResult Result;
    public BattleType battleType;

    /// <summary>The best rating in this stage so far.</summary>
    public BattleRate cBestRate;

    public MonsterPvpPlayerData? AtkerMonsterPvpPlayer;
    public MonsterPvpPlayerData? DeferMonsterPvpPlayer;
    public DungeonData[] DungeonDatas = [];
    public uint uDungeonId;
}
