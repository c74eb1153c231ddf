/*
 * Checks the battle maps of open stages, then the layouts that are played on them. CheckStages
 * groups the stage rows by map and reads each map once, and Check takes the rows that also share a
 * layout. Both call Begin before Note, because a note is prefixed with whatever was begun last.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Loggers;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Vyr.Tools;

/// <remarks>Battle maps, and the stages on them.</remarks>
public sealed partial class ContentCheck
{
    private void CheckStages()
    {
        foreach (var stages in settings.Stages.Where(stage => stage.Open).GroupBy(stage => stage.BattleInfo))
        {
            Begin($"Bundles/BattleVyr/{stages.Key}.txt");
            var map = new BattleMap();
            // Without a text for the map, its stages are passed over too, since their layouts can
            // only be checked against a map.
            if (ToolFolders.Maps.Read(stages.Key) is not { } text)
                continue;
            var (isWhole, info) = (false, default(BattleInfo));
            // TryRead fills map and info while Listen runs it, so neither may be used earlier. The
            // reasons are told only if the map isn't whole.
            var reasons = Listen(LogLevel.Notice, () => isWhole = BattleMapFile.TryRead(text, map, out info));
            // Empty parts don't count, so a semicolon at the end adds no cell: "a;b;" has 2. A map
            // of 3 x 4 points needs 12.
            var cells = text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Length;
            if (!isWhole)
                Note(string.Join(' ', reasons.Select(reason => reason.Replace("e = ", "")).Prepend("the map can't be read.")));
            else if (cells != info!.PointSizeX * info.PointSizeY)
                Note($"the map has {cells} cells, and should have {info.PointSizeX} x {info.PointSizeY}.");
            else
                stages.GroupBy(stage => stage.StageInfo).ToList().ForEach(rows => Check([.. rows], map));
        }
    }

    /// <param name="stages">The rows with the same map and layout.</param>
    private void Check(StageSetting[] stages, BattleMap map)
    {
        var stage = stages[0];
        var text = ToolFolders.Stages.Read(stage.StageInfo);
        Begin(text == null ? $"stage.xml #{stage.Id}" : $"Bundles/StageInfoVyr/{stage.StageInfo}.txt");
        // Without such a file, StageInfo is itself read as the layout, and the notes name the row
        // instead.
        var layout = text == null ? StageLayout.FromStageString(stage.StageInfo) : StageLayout.FromFileText(text);
        if (layout.IsDamaged)
            Note(HalfRead);
        if (!layout.BirthPoints.Exists(place => place.cBirthType == MapUnitBirthPos.BirthType.Player))
            Note("there is no place for the player's party.");
        // Events of all rows with this layout count, not only those of the first.
        var events = settings.BattleEvents.Where(row => Array.Exists(stages, other => other.Id == row.StageID));
        // An empty string means no lack. FindLostPlaces matches a cell by its player or enemy
        // event number, but an arrival only by a place that is a reinforcement.
        new StageCheck(settings, map, stages).Find(layout).Where(lack => lack != "").Concat(FindLostPlaces(events, layout.Events)).ToList().ForEach(Note);
    }

    /// <summary>Cells and arrivals have their numbers in the stage's file.</summary>
    private static IEnumerable<string> FindLostPlaces(IEnumerable<BattleEventSetting> rows, List<BattleEventPos> places) =>
        from row in rows
        from lack in (string[])
        [
            row.TrigType1 is TriggerType.GoTo or TriggerType.GoToed
                && !places.Exists(place => place.GetPlayerEventID() == row.TriggerParam1A || place.GetEnemyEventID() == row.TriggerParam1A)
                ? $"there is no marked cell {row.TriggerParam1A}" : "",
            .. row.BonusTypeAry.Zip(row.BonusParam1Ary).Where(bonus => bonus.First == BonusType.AddReinforceEvent
                && !places.Exists(place => place.IsReinforcement() && place.GetBattleEventConnectID() == bonus.Second)).Select(bonus => $"nobody comes with the number {bonus.Second}"),
        ]
        where lack != ""
        select $"{lack} for battle_event.xml #{row.Id}.";
}
