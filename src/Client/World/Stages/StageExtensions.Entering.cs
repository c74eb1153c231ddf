using Assets.Modules.Maps;
using GameCore.MapGameCore;

namespace Vyr.World;

public static partial class StageExtensions
{
    private const uint NoAttemptsString = 3102;

    /// <summary>Whether the stage has an attempt left today; the player is told if not.</summary>
    public static bool CheckStage(StageSetting stage, MapManager maps)
    {
        if (stage.LaunchTimeLimit == 0 || !(maps.GetStage(stage.Id)?.ClearCnt >= stage.LaunchTimeLimit))
            return true;
        AlertMessage.Create(NoAttemptsString);
        return false;
    }
}
