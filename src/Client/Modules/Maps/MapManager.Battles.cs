using GameCore.BattleGameCore;

namespace Assets.Modules.Maps;

// Every battle is asked for here. The server decides whether it may start; the answer goes to the battle manager.
public partial class MapManager
{
    public void SendBattleStart(uint uStageID, BattleType battleType) =>
        network.SendProtocol(new C2M_BattleStart { uStageID = uStageID, battleType = battleType });

    public void SendPvpStart(Guid deferCharacterId) =>
        network.SendProtocol(new C2M_BattleStart { battleType = BattleType.MonsterPvp, deferCharacterId = deferCharacterId });

    public void SendBattleSkip(uint StageID, uint SkipCount, uint targetMaterialItemId, List<EnemyAppearProb> enemyAppearProbs) =>
        network.SendProtocol(new C2M_BattleSkip
        {
            uStageID = StageID,
            SkipCount = SkipCount,
            TargetMaterialItemId = targetMaterialItemId,
            StageEnemyAppearProb = [.. enemyAppearProbs],
        });
}
