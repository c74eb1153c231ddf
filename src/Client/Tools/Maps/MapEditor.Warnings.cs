using BattleSpace;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>What is wrong with the map or the stage, for as long as it is.</remarks>
public sealed partial class MapEditor
{
    /// <summary>More would hide the board.</summary>
    private const int MostWarnings = 3;

    /// <summary>The tables are read only at the start.</summary>
    private const string RowNote = " New rows count after a restart.";

    /// <summary>How far a grid may lie beside its land: a quarter of a cell.</summary>
    private const float MaxDrift = 0.5f;

    [Wired] private Text m_WarningPrint = null!;

    /// <summary>Of the last load or export.</summary>
    private string _notice = "";

    private bool IsArena => OpenRows.Any(stage => stage.StageType == StageType.PVP);

    private IEnumerable<StageSetting> OpenRows => Settings.Stages.Where(stage => stage.StageInfo == _stageFile.Name);

    /// <param name="text">Empty takes the notice away.</param>
    private void Warn(string text)
    {
        _notice = text;
        ShowWarnings();
    }

    private void ShowWarnings()
    {
        List<string> warnings = [_notice];
        if (Board is { } board)
            warnings.AddRange(m_IsStageMode ? [_stageFile.WarnOfOther(m_ExportStageInput.Text, "Export"), .. CheckMonsters(), .. CheckStage(board), .. CheckRows()] : CheckMap(board));
        // Two events on a cell may lack the same.
        warnings = [.. warnings.Where(text => text.Length > 0).Distinct()];
        var left = warnings.Count - MostWarnings;
        m_WarningPrint.Content = string.Join('\n', warnings.Take(MostWarnings)) + (left > 0 ? $" And {left} more." : "");
        m_WarningPrint.Object.Parent!.Active = warnings.Count > 0;
    }

    private IEnumerable<string> CheckMap(BattleBase board)
    {
        yield return _mapFile.WarnOfOther($"{m_ExportBattleInfoInput.ToUInt()}", "Export");
        var id = _mapFile.Name ?? _mapId;
        if (!HasScene(id))
            yield return $"To be fought on, map {id} needs a row in Grounds/grounds.series.xml.";
        else if (LandOf(board) != null && board.m_AreaOffset.LocalPosition.Length() > MaxDrift)
            yield return "The grid is far from its land: set the Offset to 0, 0, 0.";
    }

    private IEnumerable<string> CheckStage(BattleBase board) => new StageCheck(Settings, board.m_BattleMap, [.. OpenRows]) { RowNote = RowNote }.Find(Gather());

    private IEnumerable<string> CheckMonsters()
    {
        if (HasTooManyMonsters && !IsArena)
            yield return $"Monsters to bring: {MostMonsters} at most, one for {PlayersPerMonster} of the party's cells.";
        else if (MonsterCount < 1 && OpenRows.Any(stage => stage.helping_hero.Length > 0))
            yield return "This stage lends a hero, who takes a monster's place: type at least 1 as Monsters to bring.";
    }

    /// <summary>What the open stage's rows name and the game would leave out without a word.</summary>
    private IEnumerable<string> CheckRows()
    {
        foreach (var stage in OpenRows)
        {
            foreach (var id in stage.AlertMonsters.Where(id => Settings.Enemys.Find(id) == null))
                yield return $"stage.xml, row {stage.Id}: there is no enemy {id} for alert_monster.{RowNote}";
            foreach (var talk in new[] { stage.firstOpenTalk, stage.firstPassTalk }.Where(talk => talk.Length > 0 && !ToolFolders.Talks.Has(talk)))
                yield return $"stage.xml, row {stage.Id}: there is no talk {talk}.";
        }
    }

    /// <summary>Before an edit of the selected cells; also ends what was said of an earlier one.</summary>
    private void AskForCells() => m_LogPrint.Content = m_FocusCells.Count == 0 ? "Click a cell first." : "";
}
