using GameCore;
using GameCore.BattleGameCore;
using Norv.Settings;

namespace Bench.Balance;

/// <summary>The plan of a player who has none: everybody runs at the nearest enemy and strikes it, without a skill or a cure.</summary>
internal static class Rush
{
    public const uint AiGroup = 1;

    public static void AddTo(GameSettingContext settings)
    {
        List<BattleAiSetting> rules = [Rule(AiActType.Attack), Rule(AiActType.CloseToTarget), Rule(AiActType.Stand)];
        rules.ForEach(rule => rule.OnLoadFinished());
        ((ISettingTable<BattleAiSetting>)settings.BattleAis).AddRange(rules);
    }

    private static BattleAiSetting Rule(AiActType act) => new() { Group = AiGroup, CondType = AiCondType.TargetSide, _CondParam1 = "敵方", ActType = act };
}
