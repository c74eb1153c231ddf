using System.Text.RegularExpressions;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// Finds which bundles must be open beside a bundle: those whose files its layouts and animations name, and what these
/// need in turn.
/// </summary>
internal static partial class BundleNeeds
{
    private static readonly string[] Texts = [AssetExtension.Template, AssetExtension.Animation, AssetExtension.Skeleton, AssetExtension.Material];

    public static Dictionary<string, string[]> Find(IReadOnlyList<BundlePlan> plans)
    {
        var homes = new Dictionary<string, string>();
        foreach (var plan in plans)
        {
            foreach (var file in plan.Files)
            {
                // Whole folders can be named too, for their sprites.
                for (var key = file.Key; key.Length > 0; key = AssetPath.FolderOf(key))
                    homes.TryAdd(key, plan.Name);
            }
        }

        var direct = plans.AsParallel().ToDictionary(plan => plan.Name, plan => Named(plan, homes));
        return plans.ToDictionary(plan => plan.Name, plan => All(plan.Name, direct));
    }

    private static HashSet<string> Named(BundlePlan plan, Dictionary<string, string> homes)
    {
        var found = new HashSet<string>();
        foreach (var file in plan.Files.Where(file => Texts.Contains(file.Extension)))
        {
            foreach (Match match in NamePattern().Matches(file.ReadText()))
            {
                if (!AssetPath.TryNormalize(match.Groups[1].Value, out var key))
                    continue;
                key = AssetPath.WithoutExtension(key);
                if ((homes.GetValueOrDefault(key) ?? homes.GetValueOrDefault("bundles/" + key)) is { } home)
                    found.Add(home);
            }
        }

        found.Remove(PackedFolder.Resources);
        return found;
    }

    private static string[] All(string name, Dictionary<string, HashSet<string>> direct)
    {
        var all = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(direct[name]);
        while (open.TryPop(out var next))
        {
            if (next != name && all.Add(next))
                direct[next].ToList().ForEach(open.Push);
        }

        return [.. all];
    }

    // Names may hold blanks, so the word that animations and skeletons put before a folder is told apart.
    [GeneratedRegex(@"(?:sprites )?([\w.\- ]+(?:/[\w.\- ]+)+)")]
    private static partial Regex NamePattern();
}
