using Assets.Modules.Battle;
using GameCore;
using GameCore.MapGameCore;

namespace Bench.Balance;

/// <summary>Where everybody stands when a battle begins.</summary>
internal static class Openings
{
    /// <summary>Whether the party begins from the very cells of a battle before, which players take for the same battle.</summary>
    public static bool IsRepeated(GameSettingContext settings, StageSetting stage) =>
        stage.PreId.Select(settings.Stages.Find).OfType<StageSetting>().Any(before => GetPartyCells(before).SetEquals(GetPartyCells(stage)));

    private static HashSet<GridPos> GetPartyCells(StageSetting stage) =>
        [.. StageLayout.Of(stage).BirthPoints.Where(birth => birth.cBirthType == MapUnitBirthPos.BirthType.Player).Select(birth => birth.vPos)];
}
