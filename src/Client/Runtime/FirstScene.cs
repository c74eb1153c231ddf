using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>The scene that a run starts with: the title, or the tool that "--scene" names.</summary>
public static class FirstScene
{
    private const string Folder = "Scene/";

    /// <summary>The scenes for which the services are put together.</summary>
    public static IReadOnlyList<string> Names { get; } = ["VyrTitle", "MapEditor", "EffectEditor", "DialogEditor", "BattleReplay", "Prologue"];

    public static string Help => $"Start with --scene and one of: {string.Join(", ", Known)}";

    private static IEnumerable<string> Known => Names.Where(name => Asset.Exists<Template>(Folder + name));

    public static bool IsTool(string[] args) => args is ["--scene", var asked] && Names.Skip(1).Contains(asked, StringComparer.OrdinalIgnoreCase);

    /// <summary>The scene's layout; nothing if the command line names no known one.</summary>
    public static string? From(string[] args) => args switch
    {
        [] => Folder + Names[0],
        ["--scene", var asked] => Known.Where(name => name.Equals(asked, StringComparison.OrdinalIgnoreCase)).Select(name => Folder + name).FirstOrDefault(),
        _ => null,
    };
}
