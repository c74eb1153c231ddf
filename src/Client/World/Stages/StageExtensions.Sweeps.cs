using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;

namespace Vyr.World;

// Whether a stage may be swept.
public static partial class StageExtensions
{
    private const uint NotRatedString = 2942;
    private const uint NotWonString = 2949;
    private const uint DungeonString = 2943;
    public const uint PreStageString = 2933;
    public const uint NoTicketString = 3108;

    /// <summary>The stage that has to be won before the first sweep, as long as it is not.</summary>
    public static StageSetting? FindOpenPreStage()
    {
        var settings = Service<GameSettingContext>();
        return uint.TryParse(settings.SysValS.Find((uint)SysValSetting.ID.BattleSkipPreStage)?.pSpVal, out var id)
            && Service<MapManager>().GetStage(id) is not { Rate: not 0 }
            ? settings.Stages.Find(id)
            : null;
    }

    /// <summary>What a sweep asks of the player's earlier wins: all the stars, where there are some.</summary>
    public static string DescribeSweepNeed(this StageSetting stage) =>
        Service<GameSettingContext>().GetString(stage.Opinions.Length > 0 ? NotRatedString : NotWonString);

    /// <summary>Whether the stage can be swept once more; the player is told why not.</summary>
    public static bool CheckSweep(this StageSetting stage)
    {
        var map = Service<MapManager>();
        if (stage.StageType == StageType.Dungeon)
            AlertMessage.Create(DungeonString);
        else if (FindOpenPreStage() is { } first)
            AlertMessage.Create(Service<GameSettingContext>().Strings.Format(PreStageString, first.Name));
        else if (!map.GetStage(stage.Id).CanSkip())
            AlertMessage.Create(stage.DescribeSweepNeed());
        else
            return CheckStage(stage, map, useSkipTicked: true, () => AlertMessage.Create(NoTicketString));
        return false;
    }
}
