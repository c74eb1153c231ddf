using System.Text.RegularExpressions;
using Assets.Modules.Battle;

namespace Vyr.Tools;

/// <remarks>Effects that a timeline would move, fade or end, and never makes, and poses that no figure has.</remarks>
public sealed partial class ContentCheck
{
    [GeneratedRegex(@"<(?<clip>\w+)[^<>]*\sParticleKey=[""'](?<name>[^""']+)")]
    private static partial Regex Effect { get; }

    [GeneratedRegex(@"\sActionName=[""'](?<name>[^""']+)")]
    private static partial Regex Pose { get; }

    private IEnumerable<string> FindLostEffects()
    {
        return content.Files.Where(file => file.Path.StartsWith("Bundles/Skill/", StringComparison.Ordinal) && file.Extension == ".xml").AsParallel().AsOrdered().SelectMany(file =>
        {
            var text = file.ReadText();
            var effects = Effect.Matches(text);
            var made = effects.Where(effect => effect.Groups["clip"].Value == nameof(ParticleCreate)).Select(NameIn).ToHashSet();
            return effects.Where(effect => !made.Contains(NameIn(effect))).Select(effect => Lack(effect, "ParticleCreate with the ParticleKey"))
                .Concat(Pose.Matches(text).Where(pose => !FigurePoses.Exist(NameIn(pose))).Select(pose => Lack(pose, "pose")));

            string Lack(Match match, string what) => $"{file.PlaceOf(1 + text.AsSpan(0, match.Groups["name"].Index).Count('\n'))}: there is no {what} {NameIn(match)}.";
        });

        static string NameIn(Match match) => match.Groups["name"].Value;
    }
}
