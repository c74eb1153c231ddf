using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;

namespace Vyr.World;

// What it takes to fight a stage, or to sweep it.
public static partial class StageExtensions
{
    private const uint ClosedString = 2938;
    private const uint OpensAtLevelString = 2940;
    private const uint WinFirstString = 2944;

    public static int SkipTickets => Service<ItemManager>().GetItemCount((uint)ItemDefine.ItemID.SkipTicked);

    /// <summary>Whether the stage has an attempt left today, which the player is told if not, and a ticket for a sweep.</summary>
    /// <param name="action">Runs when the ticket is missing.</param>
    public static bool CheckStage(StageSetting xml, MapManager mapManager, bool useSkipTicked = false, Action? action = null)
    {
        if (xml.GetAttemptsLeft(mapManager.GetStage(xml.Id)) == 0)
        {
            CheckStageDo(BattleStartResult.AtkCountNotEnough);
            return false;
        }

        if (!useSkipTicked || SkipTickets > 0)
            return true;
        action?.Invoke();
        return false;
    }

    /// <summary>What a stage that can't be entered still asks of the player.</summary>
    public static string WhyClosed(this StageSetting stage)
    {
        var (settings, maps) = (Service<GameSettingContext>(), Service<MapManager>());
        if (Service<Character>().Level < stage.LimitLv)
            return settings.Strings.Format(OpensAtLevelString, stage.LimitLv);
        var first = (stage.PreId ?? []).Where(id => !maps.StageIsPass(id)).Select(id => settings.Stages.Find(id)).FirstOrDefault(before => before is { Open: true });
        return first == null ? settings.GetString(ClosedString) : settings.Strings.Format(WinFirstString, first.Name);
    }

    /// <summary>Nothing for a stage without a limit.</summary>
    public static uint? GetAttemptsLeft(this StageSetting stage, StageData? record) =>
        stage.LaunchTimeLimit == 0 ? null : stage.LaunchTimeLimit - Math.Min(record?.ClearCnt ?? 0, stage.LaunchTimeLimit);

    /// <summary>The stamina for one battle, with what the server's events make of it.</summary>
    public static int GetCostAp(this StageSetting stage)
    {
        var now = Service<ServerTimeManager>().ServerTime;
        var factor = Service<ServerValueManager>().GetServerSet(ServerSetData.Type.StageApBonus, stage.StageType, now);
        return (int)((factor == 0 ? 1 : factor) * stage.CostAp);
    }

    /// <summary>Only what was won with the best rating can be swept.</summary>
    public static bool CanSkip(this StageData? record) => record is { Rate: (byte)BattleRate.S };

    /// <summary>Whether some heroes find more than others here. A sweep takes nobody along.</summary>
    public static bool HasFinders(this StageSetting stage)
    {
        var finds = stage.DropGroups.SelectMany(group => group.DropProbs).Select(drop => drop.uItemId).ToHashSet();
        return Service<GameSettingContext>().HeroItemBonus.Any(bonus => finds.Contains(bonus.ItemId));
    }

    /// <summary>The stage's enemies and their chances, as a sweep names them; none if its layout is missing.</summary>
    public static List<EnemyAppearProb> GetEnemyAppearProbs(this StageSetting stage) =>
    [
        .. StageLayout.Of(stage).BirthPoints.Where(birth => birth.cBirthType == MapUnitBirthPos.BirthType.Enemy)
            .Select(birth => new EnemyAppearProb(birth.uHeroID, birth.nAppearProb)),
    ];
}
