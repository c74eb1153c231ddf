using System.Numerics;
using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;

namespace Vyr.World;

/// <summary>What the screens ask about stages and about how far the story has opened the game.</summary>
public static partial class StageExtensions
{
    private const uint RecommendedLevelString = 2939;

    public static StageSetting? GetSetting(this StageData data, GameSettingContext settings) => settings.Stages.Find(data.StageId);

    /// <summary>The level that a party should have, for lists and for the pages before a battle.</summary>
    public static string DescribeLevel(this StageSetting stage) =>
        Service<GameSettingContext>().Strings.Format(RecommendedLevelString, stage.RecommendLv);

    public static string IconPath(this StageSetting stage) => $"Assets/Bundles/ButtonStage/{stage.Icon}.png";

    public static string IconPath(this StageAreaSetting stageArea) => $"Assets/Bundles/ButtonStage/{stageArea.StageAreaPic}.png";

    public static string VillagePath(this VillageSetting village, string targetPic) => $"Assets/Bundles/Village/{village.Folder}/{targetPic}.png";

    public static Vector3 Position(this StageAreaSetting setting) => new(setting.PositionX, setting.PositionY, setting.PositionZ);

    /// <summary>Whether the story has reached the step that a system value names. What has no value is open.</summary>
    public static bool SystemOpenMainTriggerCheck(SysValSetting.ID id) =>
        GData.Instance.GetService<GameSettingContext>()?.SysValS.Find((uint)id) is not { } value
        || GData.Instance.GetService<Character>() is not { } character
        || !uint.TryParse(value.pSpVal, out var step)
        || character.MainTalkFlag >= step;

    /// <summary>
    /// Whether a battle there can bring a quest forward, for the kinds that a battle's menu and "Where to go" list. The server
    /// counts these by the same rules, and others beside them, such as battles with a certain hero.
    /// </summary>
    public static bool Serves(this StageSetting stage, QuestCondition asked, GameSettingContext settings)
    {
        return asked.QuestType switch
        {
            QuestType.ConsignQuestItem => stage.RewardItems.Contains(asked.Target1),
            QuestType.ClearStageMulit => true,
            QuestType.DepleteAP => stage.CostAp > 0,
            QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit or QuestType.ClearGuideStage => stage.Id == asked.Target1,
            QuestType.ClearStageArea => stage.StageAreaId == asked.Target1,
            QuestType.ClearEasyStage => stage.StageType == StageType.Main_Simple,
            QuestType.ClearHardStage => stage.StageType == StageType._Difficult,
            QuestType.ClearFreeStage => stage.StageType == StageType.Repeat,
            QuestType.ClearDailyStage => stage.StageType == StageType.Daily,
            QuestType.MonsterPvpBattleTimes or QuestType.MonsterPvpBattleWinTimes => stage.StageType == StageType.PVP,
            // Any enemy counts, but the arena's are other players' monsters.
            QuestType.DefeatEnemy => stage.StageType != StageType.PVP && HasEnemy(asked.Target1, asked.Target2),
            QuestType.DefeatTargetAreaEnemy => stage.StageAreaId == asked.Target1 && HasEnemy(0, asked.Target2),
            _ => false,
        };

        // The second target may also be the picture that enemies of several levels share.
        bool HasEnemy(uint row, uint rowOrPicture) => (row == 0 && rowOrPicture == 0) || stage.AlertMonsters.Any(id =>
            (row == 0 || id == row) && (rowOrPicture == 0 || id == rowOrPicture || settings.Enemys.Find(id)?.picId == rowOrPicture));
    }

    private static T Service<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}
