using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using GameCore;
using GameCore.MapGameCore;
using Norv.Loggers;
using Norv.Settings;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>
/// Reads what designers write beside the tables: battle maps and their lands, stages, talks and timelines. Only the game
/// knows what may stand there, so the build runs the game with "--check" when it has packed.
/// </summary>
public sealed class ContentCheck(ContentFolder content, GameSettingContext settings)
{
    public const string Option = "--check";

    /// <summary>Of lands and timelines.</summary>
    private static readonly string[] LayoutFolders = ["Bundles/BattleMap/", "Bundles/Skill/"];

    private const string HalfRead = "a part can't be read.";

    private readonly List<string> _notes = [];

    /// <summary>What is being read. Its own complaints, in the log, don't name it.</summary>
    private string _file = "";

    /// <returns>The program's exit code: 1 if there is something that the game can't be played with.</returns>
    public static int Run()
    {
        if (ContentFolder.FindRoot() is not { } root || !PackedFolder.IsPacked(AppFolders.Shipped))
            return 0;
        var (content, settings) = (new ContentFolder(root), new GameSettingContext(new SettingContextOptions<GameSettingContext>()));
        using (var tables = File.OpenRead(Path.Combine(AppFolders.Shipped, "setting.dat")))
            settings.LoadFromSerializeStream(tables);
        Asset.AddSource(content);
        // Packed pictures need not be drawn again.
        Asset.AddSource(new PackedFolder(AppFolders.Shipped));
        var check = new ContentCheck(content, settings);
        var mistakes = check.FindMistakes();
        foreach (var line in mistakes.Concat(check.FindLacks()))
            Console.Error.WriteLine(line);
        return mistakes.Length > 0 ? 1 : 0;
    }

    /// <summary>Rows that would be left out, lands that no battle could be fought on, and timelines that would not be played.</summary>
    public string[] FindMistakes() =>
    [
        .. FindLostRows(),
        .. LayoutCheck.Run(content, path => Array.Exists(LayoutFolders, path.StartsWith)).Where(problem => problem.IsError)
            .Select(problem => $"{content.Files.First(file => file.Path == problem.File).PlaceOf(problem.Line)}: {problem.Text}").Distinct(),
    ];

    /// <summary>What maps, stages and talks ask for and the game would leave out.</summary>
    public IReadOnlyList<string> FindLacks()
    {
        EngineLog.Written += Note;
        CheckStages();
        CheckTalks();
        EngineLog.Written -= Note;
        return [.. _notes.Distinct()];
    }

    /// <summary>The packer has named them, but only once: it doesn't look again at what it has packed.</summary>
    private List<string> FindLostRows()
    {
        var lost = new List<string>();
        EngineLog.Written += Take;
        _ = content.Files;
        EngineLog.Written -= Take;
        return lost;

        void Take(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                lost.Add(text);
        }
    }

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
            _file = $"Bundles/BattleVyr/{stages.Key}.txt";
            var map = new BattleMap();
            if (ToolFolders.Maps.Read(stages.Key) is not { } text)
                continue;
            if (!BattleMapFile.TryRead(text, map, out _))
                Note("the map can't be read.");
            else
                stages.DistinctBy(stage => stage.StageInfo).ToList().ForEach(stage => Check(stage, map));
        }
    }

    private void Check(StageSetting stage, BattleMap map)
    {
        var text = ToolFolders.Stages.Read(stage.StageInfo);
        _file = text == null ? $"stage.xml #{stage.Id}" : $"Bundles/StageInfoVyr/{stage.StageInfo}.txt";
        var layout = text == null ? StageLayout.FromStageString(stage.StageInfo) : StageLayout.FromFileText(text);
        if (layout.IsDamaged)
            Note(HalfRead);
        new StageCheck(settings, map, stage.StageType == StageType.PVP).Find(layout).Where(lack => lack != "").ToList().ForEach(Note);
    }

    private void CheckTalks()
    {
        foreach (var name in ToolFolders.Talks.ListNames())
        {
            _file = $"Bundles/DialogVyr/{name}.txt";
            var text = ToolFolders.Talks.Read(name) ?? "";
            if (!DialogScript.IsWhole(text))
                Note(HalfRead);
            DialogScript.TryRead(text, out var steps);
            var draft = new ScriptDraft(steps);
            draft.FindLostLines(line => settings.Dialog.Find(line) != null).Concat(draft.FindWrongLinks()).ToList().ForEach(Note);
        }
    }
}
