using System.Text.RegularExpressions;
using Assets.Modules.Battle;

namespace Vyr.Tools;

/// <remarks>Effects that a timeline would move, fade or end, and never makes.</remarks>
public sealed partial class ContentCheck
{
    [GeneratedRegex(@"<(?<clip>\w+)[^<>]*\sParticleKey=""(?<key>[^""]+)""")]
    private static partial Regex EffectKey { get; }

    private IEnumerable<string> FindLostEffects() => content.Files
        .Where(file => file.Path.StartsWith("Bundles/Skill/", StringComparison.Ordinal) && file.Extension == ".xml").AsParallel().AsOrdered()
        .SelectMany(file =>
        {
            var text = file.ReadText();
            var clips = EffectKey.Matches(text);
            var made = clips.Where(clip => clip.Groups["clip"].Value == nameof(ParticleCreate)).Select(clip => clip.Groups["key"].Value).ToHashSet();
            return clips.Select(clip => clip.Groups["key"]).Where(key => !made.Contains(key.Value))
                .Select(key => $"{file.PlaceOf(1 + text.AsSpan(0, key.Index).Count('\n'))}: there is no ParticleCreate with the ParticleKey {key.Value}.");
        });
}
