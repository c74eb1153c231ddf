using System.Numerics;
using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;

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

    private static T Service<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}
