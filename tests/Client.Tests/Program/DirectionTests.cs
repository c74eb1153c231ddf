using System.Text.RegularExpressions;
using GameCore.Tests.Sample;

namespace Client.Tests;

/// <summary>The client's folders stand on one another, and a lower one does not name the types of a higher one.</summary>
public sealed partial class DirectionTests
{
    /// <summary>Every folder that is not named in <see cref="Floors"/>. Features may use each other.</summary>
    private const string Features = "features";

    private static readonly string[][] Floors = [["Net"], ["AssetBundles", "AssetLoader", "Modules", "Runtime", "Sound"], ["Ui"], [Features], ["Hub"]];

    /// <summary>They put the program together, and so name everything.</summary>
    private static readonly string[] Assemblers = ["Services.cs", "ServiceCollectionExtensions.cs"];

    /// <summary>The calls upwards that the design asks for, by the folder that makes them.</summary>
    private static readonly Dictionary<string, string> Allowed = new()
    {
        // Replies tell the player of refusals, and let the tutorial and the hub go on.
        ["Modules"] = "AlertMessage MainScreen QuestTipObj TopStatusBar TutorialWnd",
        // The loading overlay is a window, and checks the game data while it is up.
        ["Runtime"] = "AlertMessage GameSettingLoadExtend KeptSettings TweenAlpha TweenSlider UITweener",
        // Shared parts show and sort items and heroes; windows over the map borrow the bar's return button and the screen's margins.
        ["Ui"] = "BHero ItemExtensions ItemObj MainScreen RewardRow TopStatusBar",
        // Features are reached through the hub and lead back to it.
        [Features] = "MainScreen PlayerLvUpWnd SystemGate TopStatusBar",
    };

    [Fact]
    public void NoFolderNamesAHigherOne()
    {
        var root = Path.Combine(SampleData.Content, "..", "src", "Client");
        var files = Directory.GetDirectories(root).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj"))
            .SelectMany(folder => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file =>
                (Name: Path.GetFileName(file), Folder: GroupOf(Path.GetFileName(folder)), Code: CodeOf(file))))
            .ToArray();
        var floors = files.SelectMany(file => Declared().Matches(file.Code).Select(type => (type.Groups[1].Value, Floor: FloorOf(file.Folder))))
            .GroupBy(type => type.Value).ToDictionary(same => same.Key, same => same.Min(type => type.Floor));
        var upwards = files.Where(file => !Assemblers.Contains(file.Name))
            .SelectMany(file => Named().Matches(file.Code).Select(name => name.Value).Distinct()
                .Where(type => floors.GetValueOrDefault(type) > FloorOf(file.Folder)).Select(type => (Use: (file.Folder, Type: type), file.Name)))
            .ToLookup(found => found.Use, found => found.Name);
        var allowed = Allowed.SelectMany(entry => entry.Value.Split(' ').Select(type => (Folder: entry.Key, Type: type))).ToArray();

        string[] problems =
        [
            .. upwards.Where(use => !allowed.Contains(use.Key)).Select(use =>
                $"{use.Key.Folder} ({string.Join(", ", use)}) names {use.Key.Type}, which stands higher. Raise a Signal that it listens to, "
                + $"or move the type down; if the design asks for this very call, add it to {nameof(DirectionTests)}.{nameof(Allowed)}[{use.Key.Folder}]."),
            .. allowed.Where(use => !upwards.Contains(use)).Select(use => $"{use.Folder} no longer names {use.Type}: take it out of {nameof(Allowed)}."),
        ];
        Assert.True(problems.Length == 0, string.Join('\n', problems));
    }

    /// <summary>Without its comments and texts.</summary>
    internal static string CodeOf(string file) => NoCode().Replace(File.ReadAllText(file), found =>
        found.Value[0] == '$' ? string.Join(' ', found.Value.Split('{').Skip(1).Select(hole => hole.Split('}')[0])) : "");

    private static string GroupOf(string folder) => FloorOf(folder) < 0 ? Features : folder;

    private static int FloorOf(string folder) => Array.FindIndex(Floors, floor => floor.Contains(folder));

    /// <summary>Comments and texts.</summary>
    [GeneratedRegex(@"\$?""(?:\\.|[^""\\\n])*""|//.*")]
    private static partial Regex NoCode();

    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|enum|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Words that can be types: no members after a dot, no methods that are called, nothing that is given a value.</summary>
    [GeneratedRegex(@"(?<=new )[A-Z]\w+|(?<![\w.])[A-Z]\w+\b(?!\(| = )")]
    private static partial Regex Named();
}
