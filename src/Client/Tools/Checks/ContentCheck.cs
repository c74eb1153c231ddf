using System.Text.RegularExpressions;
using GameCore;
using Norv.Loggers;
using Norv.Settings;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>
/// Opens once what designers write beside the tables, with the code that the game opens it with, and tells all that this
/// complains of. Else it would be told only when somebody comes to it. The build runs the game with "--check" when it has packed.
/// </summary>
public sealed partial class ContentCheck(ContentFolder content, GameSettingContext settings)
{
    public const string Option = "--check";

    public const string HalfRead = "a part can't be read.";

    /// <summary>Of title, map and battle, and of the lands and timelines without which no battle can be fought.</summary>
    private static readonly string[] NeededLayouts = ["Scene/VyrTitle.xml", "Bundles/Scenes/", "Bundles/World/", "Bundles/BattleMap/", "Bundles/Skill/"];

    /// <summary>What is written as layouts are, and is none.</summary>
    private static readonly string[] OtherData = ["Drawings/", "Resources/setting/", "Resources/LocalSetting/"];

    private readonly Lazy<(List<LayoutProblem> Problems, List<string> Broken)> _layouts = new(() => ReadLayouts(content));

    private readonly List<string> _notes = [];

    /// <summary>What is being read. Its own complaints, in the log, don't name it.</summary>
    private string _file = "";

    /// <summary>Who asks for a file that is not there.</summary>
    [GeneratedRegex(@"^.*: (?=there is no (music|sound|picture|background|map|figure|timeline|effect|style) )", RegexOptions.IgnoreCase)]
    private static partial Regex BeforeCause { get; }

    /// <summary>Where in the text the reader of JSON has stopped. It counts lines from 0, unlike all else.</summary>
    [GeneratedRegex(@" \| LineNumber: \d+ \| BytePositionInLine: \d+")]
    private static partial Regex JsonPosition { get; }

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
        // Every window that has these looks would repeat their mistakes.
        return Gather([.. lost, .. FindLostFiles(), .. FindBroken(isOption: true), .. looks.Length > 0 ? looks : _layouts.Value.Problems.Where(IsNeeded).Select(Tell)]);
    }

    /// <summary>What else would be left out of the game, or shown wrong.</summary>
    public IReadOnlyList<string> FindLacks()
    {
        EngineLog.Written += Note;
        CheckStages();
        CheckTalks();
        EngineLog.Written -= Note;
        var (problems, broken) = _layouts.Value;
        return Gather(
        [
            .. _notes, .. RowAssets.FindLost(content), .. FindLostAssets(), .. FindTextMistakes(),
            .. FindBroken(isOption: false), .. FindDoublePictures(), .. FindOddLetters(),
            .. PageCheck.Run(content), .. DrawingCheck.Run(content), .. SeriesCheck.Run(content),
            .. broken, .. problems.Where(problem => !IsNeeded(problem)).Select(Tell),
        ]);
    }

    /// <summary>Each line once, and what has one cause, such as a mistake in a part, only with the first whom it touches: there may be dozens.</summary>
    private static string[] Gather(string[] lines) =>
    [
        .. from line in lines.Select(line => JsonPosition.Replace(line, "")).Distinct()
        group line by BeforeCause.Replace(PartMistake.CauseOf(line), "") into same
        select same.Skip(1).Any() ? $"{same.First()} (And {same.Count() - 1} more.)" : same.First(),
    ];

    private static bool IsNeeded(LayoutProblem problem) => problem.IsError && Array.Exists(NeededLayouts, problem.File.StartsWith);

    private string Tell(LayoutProblem problem) => $"{content.Files.First(file => file.Path == problem.File).PlaceOf(problem.Line)}: {problem.Text}";

    private void Begin(string file) => _file = file;

    private void Note(LogLevel level, string text)
    {
        if (level != LogLevel.Notice)
            Note(text);
    }

    private void Note(string text) => _notes.Add($"{_file}: {text}");

    private void CheckTalks()
    {
        foreach (var name in ToolFolders.Talks.ListNames())
        {
            Begin($"Bundles/DialogVyr/{name}.txt");
            if (ToolFolder.IsName(name))
                new TalkCheck(settings).Find(name, ToolFolders.Talks.Read(name) ?? "").ToList().ForEach(Note);
            else
                Note("a name has only letters, digits, - and _.");
        }
    }
}
