using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;

namespace Vyr.World;

/// <summary>What the screens ask about stages and about how far the story has opened the game.</summary>
public static partial class StageExtensions
{
    public static string IconPath(this StageSetting stage) => $"Assets/Bundles/ButtonStage/{stage.Icon}.png";

    /// <summary>Whether the story has reached the step that a system value names. What has no value is open.</summary>
    public static bool SystemOpenMainTriggerCheck(SysValSetting.ID id) =>
        GData.Instance.GetService<GameSettingContext>()?.SysValS.Find((uint)id) is not { } value
        || GData.Instance.GetService<Character>() is not { } character
        || !uint.TryParse(value.pSpVal, out var step)
        || character.MainTalkFlag >= step;
}
