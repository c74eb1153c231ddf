using System.Text.RegularExpressions;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Loggers;
using Norv.Settings;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools;

/// <summary>
/// Opens once what designers write beside the tables, with the code that the game opens it with, and tells all that this
/// complains of. Else it would be told only when somebody comes to it. The build runs the game with "--check" when it has packed.
/// </summary>
public sealed partial class ContentCheck(ContentFolder content, GameSettingContext settings)
{
    public const string Option = "--check";

    private const string Styles = "Resources/GUI/Styles.xml";

    public const string HalfRead = "a part can't be read.";

    /// <summary>Who asks for a file that is not there.</summary>
    [GeneratedRegex(@"^.*: (?=there is no (music|sound|picture|background|map|figure|timeline|effect|style) )", RegexOptions.IgnoreCase)]
    private static partial Regex BeforeCause { get; }

    /// <summary>Of title, map and battle, and of the lands and timelines without which no battle can be fought.</summary>
    private static readonly string[] NeededLayouts = ["Scene/VyrTitle.xml", "Bundles/Scenes/", "Bundles/World/", "Bundles/BattleMap/", "Bundles/Skill/"];

    /// <summary>What is written as layouts are, and is none.</summary>
    private static readonly string[] OtherData = ["Drawings/", "Resources/setting/", "Resources/LocalSetting/"];

    private readonly Lazy<(List<LayoutProblem> Problems, List<string> Broken)> _layouts = new(() => ReadLayouts(content));

    private readonly List<string> _notes = [];

    /// <summary>What is being read. Its own complaints, in the log, don't name it.</summary>
    private string _file = "";

    /// <returns>The program's exit code: 1 if there is something that the game can't be played with.</returns>
    public static int Run()
    {
        if (ContentFolder.FindRoot() is not { } root || !PackedFolder.IsPacked(AppFolders.Shipped))
            return 0;
        var data = Path.Combine(AppFolders.Shipped, "setting.dat");
        if (!File.Exists(data))
        {
            Console.Error.WriteLine("The tables could not be packed, and nothing can be checked without them. Pack again to see why.");
            return 1;
        }

        var (content, settings) = (new ContentFolder(root), new GameSettingContext(new SettingContextOptions<GameSettingContext>()));
        using (var tables = File.OpenRead(data))
            settings.LoadFromSerializeStream(tables);
        Asset.AddSource(content);
        Asset.AddSource(new NamedAssets(content));
        var check = new ContentCheck(content, settings);
        var mistakes = check.FindMistakes();
        // Alone, for much of the rest would only follow from them.
        foreach (var line in mistakes.Length > 0 ? mistakes : check.FindLacks())
            Console.Error.WriteLine(line);
        return mistakes.Length > 0 ? 1 : 0;
    }

    /// <summary>
    /// What the game can't be played with: rows that would be left out, looks of all windows, scenes that would not open, lands
    /// that no battle could be fought on, and timelines that would not be played.
    /// </summary>
    public string[] FindMistakes()
    {
        // The packer has named them, but only once: it doesn't look again at what it has packed.
        var lost = Listen(LogLevel.Error, () => _ = content.Files);
        string[] looks = [.. FindBrokenLooks()];
        if (looks.Length == 0)
            looks = [.. _layouts.Value.Problems.Where(problem => problem is { IsError: true, File: Styles }).Select(Tell)];
        return Gather(
        [
            .. lost, .. FindLostFiles(), .. FindBroken(isOption: true),
            // Every window that has these looks would repeat their mistakes.
            .. looks.Length > 0 ? looks : _layouts.Value.Problems.Where(IsNeeded).Select(Tell),
            .. FindEmptyScreens(),
        ]);
    }

    /// <summary>What else would be left out of the game, or shown wrong.</summary>
    public IReadOnlyList<string> FindLacks()
    {
        EngineLog.Written += Note;
        RecordText.UnknownName += Note;
        CheckStages();
        CheckTalks();
        RecordText.UnknownName -= Note;
        EngineLog.Written -= Note;
        var (problems, broken) = _layouts.Value;
        return Gather(
        [
            .. _notes, .. RowAssets.FindLost(content), .. FixedFiles.FindLost(), .. FindTextMistakes(), .. FindOddMarks(), .. FindLostSteps(),
            .. FindLostShows(), .. FindLostEffects(), .. FindHiddenSubtitles(), .. FindLostPools(), .. FindLostRoots(),
            .. FindLostThings(), .. FindLostFaces(), .. FindLostExpressions(), .. FindLostModels(), .. FindLostPoints(), .. FindLostIslands(), .. FindLostPeople(), .. FindLostVoices(),
            .. FindBroken(isOption: false), .. FindUnfinished(), .. FindDoublePictures(), .. FindOddLetters(), .. FindLostNews(), .. PageCheck.Run(content),
            .. DrawingCheck.Run(content), .. SeriesCheck.Run(content),
            .. broken, .. problems.Where(problem => !IsNeeded(problem)).Select(Tell),
        ]);
    }

    /// <summary>Each line once, and what has one cause, such as a mistake in a part, only with the first whom it touches: there may be dozens.</summary>
    private static string[] Gather(string[] lines) =>
    [
        .. from line in lines.Select(JsonMistake.Explain).Distinct()
        group line by BeforeCause.Replace(PartMistake.CauseOf(line), "") into same
        select same.Skip(1).Any() ? $"{same.First()} (And {same.Count() - 1} more.)" : same.First(),
    ];

    private static bool IsNeeded(LayoutProblem problem) => problem.IsError && Array.Exists(NeededLayouts, problem.File.StartsWith);

    private string Tell(LayoutProblem problem) => $"{content.Files.First(file => file.Path == problem.File).PlaceOf(problem.Line)}: {problem.Text}";

    /// <summary>What is told from now on is about this file.</summary>
    private void Begin(string file) => _file = file;

    private void Note(LogLevel level, string text)
    {
        if (level != LogLevel.Notice)
            Note(text);
    }

    private void Note(string text) => _notes.Add($"{_file}: {text}");

    private void CheckStages()
    {
        foreach (var stages in settings.Stages.GroupBy(stage => stage.BattleInfo))
        {
            Begin($"Bundles/BattleVyr/{stages.Key}.txt");
            var map = new BattleMap();
            if (ToolFolders.Maps.Read(stages.Key) is not { } text)
                continue;
            var (isWhole, info) = (false, default(BattleInfo));
            var reasons = Listen(LogLevel.Notice, () => isWhole = BattleMapFile.TryRead(text, map, out info));
            var cells = text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Length;
            if (isWhole && cells != info!.PointSizeX * info.PointSizeY)
                Note($"the map has {cells} cells, and should have {info.PointSizeX} x {info.PointSizeY}.");
            else if (!isWhole)
                Note(string.Join(' ', reasons.Select(reason => reason.Replace("e = ", "")).Prepend("the map can't be read.")));
            else
                Check(stages, info!, map);
        }
    }

    /// <param name="stages">The rows with the same map.</param>
    private void Check(IGrouping<string, StageSetting> stages, BattleInfo info, BattleMap map)
    {
        if (IsBesideLand(info, stages.Key))
            Note("the grid is far from its land: set CellOffsetX, CellOffsetY and CellOffsetZ to 0.");
        FindTorn(info, map).ToList().ForEach(Note);
        stages.GroupBy(stage => stage.StageInfo).ToList().ForEach(rows => Check([.. rows], map));
    }

    /// <param name="stages">The rows with the same map and layout.</param>
    private void Check(StageSetting[] stages, BattleMap map)
    {
        var stage = stages[0];
        var text = ToolFolders.Stages.Read(stage.StageInfo);
        Begin(text == null ? $"stage.xml #{stage.Id}" : $"Bundles/StageInfoVyr/{stage.StageInfo}.txt");
        var layout = text == null ? StageLayout.FromStageString(stage.StageInfo) : StageLayout.FromFileText(text);
        if (layout.IsDamaged)
            Note(HalfRead);
        if (!layout.BirthPoints.Exists(place => place.cBirthType == MapUnitBirthPos.BirthType.Player))
            Note("there is no place for the player's party.");
        var check = new StageCheck(settings, map, stages);
        BattleEventSetting[] rows = [.. settings.BattleEvents.Where(row => Array.Exists(stages, other => other.Id == row.StageID))];
        check.Find(layout).Where(lack => lack != "")
            .Concat(FindLostPlaces(rows, layout.Events)).Concat(FindLostUnits(rows, id => check.Comes(layout, id))).ToList().ForEach(Note);
        if (IsWonByFighting(layout, rows) && !new StageWays(settings, map).CanMeet(layout))
            Note($"nobody can walk from the party's places to any enemy. What is closed or too steep in Bundles/BattleVyr/{stage.BattleInfo}.txt parts them.");
    }
}
