using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>Effects that a timeline would move, fade or end, and never makes, poses that no figure has, times at which nothing happens, and subtitles that hide each other.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>Seconds without a clip that begins or ends, after which the battle seems to have stopped.</summary>
    private const float LongestPause = 5;

    /// <summary>Seconds over which a short subtitle is typed at most: its next letter would seem to be the last.</summary>
    private const float LongestSubtitle = 20;

    /// <summary>Seconds for each letter of a longer one, such as a tale that is read aloud.</summary>
    private const float SlowestLetter = 0.3f;

    /// <summary>The particles of an effect that the timeline holds have a time of their own.</summary>
    [GeneratedRegex(@"<template\b[^<>]*(?<!/)>(?s:.*?)</template>|<\w+(?=[^<>]*\sStart=""(?<start>[\d.]+)""|)(?=[^<>]*\sDuration=""(?<length>[\d.]+)""|)")]
    private static partial Regex Clip { get; }

    [GeneratedRegex(@"<(?<clip>\w+)[^<>]*\sParticleKey=[""'](?<name>[^""']+)")]
    private static partial Regex Effect { get; }

    [GeneratedRegex(@"\sActionName=[""'](?<name>[^""']+)")]
    private static partial Regex Pose { get; }

    /// <summary>Patterns count times from others, which may be too short for that. Nobody sees it if less than a tenth of a second is lost.</summary>
    [GeneratedRegex(@"\s(?<name>Start|Duration)=""(?<time>-(?!0?\.0)[^""]+)")]
    private static partial Regex Before { get; }

    /// <summary>So many times the usual size, a view would show the board as a stamp in the sky.</summary>
    private const float WidestView = 5;

    /// <summary>Only of the battle's own camera: the others show no board.</summary>
    [GeneratedRegex(@"<CameraZoom\b(?![^<>]*""(?:SpecialCamera|CutInCamera|BackToOrigin)"")[^<>]*\sZoomRate=""(?<rate>[\d.]+)")]
    private static partial Regex View { get; }

    private IEnumerable<string> FindLostEffects()
    {
        return content.Files.Where(file => file.Path.StartsWith("Bundles/Skill/", StringComparison.Ordinal) && file.Extension == ".xml").AsParallel().AsOrdered().SelectMany(file =>
        {
            var text = file.ReadText();
            var effects = Effect.Matches(text);
            var made = effects.Where(effect => effect.Groups["clip"].Value == nameof(ParticleCreate)).Select(NameIn).ToHashSet();
            return effects.Where(effect => !made.Contains(NameIn(effect))).Select(effect => Lack(effect, "ParticleCreate with the ParticleKey"))
                .Concat(Pose.Matches(text).Where(pose => !FigurePoses.Exist(NameIn(pose))).Select(pose => Lack(pose, "pose")))
                .Concat(Before.Matches(text).Select(time => $"{PlaceOf(file, text, time.Index)}: the {time.Groups["name"].Value} would be {time.Groups["time"].Value}, which is less than 0."))
                .Concat(View.Matches(text).Where(view => ReadNumber(view.Groups["rate"].Value) > WidestView)
                    .Select(view => $"{PlaceOf(file, text, view.Groups["rate"].Index)}: a zoom of {view.Groups["rate"].Value} makes the board tiny. Is a point missing?"))
                .Concat(FindPauses(file, text));

            string Lack(Match match, string what) => $"{PlaceOf(file, text, match.Groups["name"].Index)}: there is no {what} {NameIn(match)}.";
        });

        static string NameIn(Match match) => match.Groups["name"].Value;
    }

    private static IEnumerable<string> FindPauses(AssetFile file, string text)
    {
        var moments =
            from clip in Clip.Matches(text)
            let start = Seconds(clip, "start")
            from time in (float[])[start, start + Seconds(clip, "length")]
            orderby time
            select (Time: time, Place: clip.Index);
        var last = 0f;
        foreach (var (time, place) in moments)
        {
            if (time - last > LongestPause)
                yield return FormattableString.Invariant($"{PlaceOf(file, text, place)}: for more than {LongestPause} seconds nothing begins or ends before this, and the battle waits. Is a point missing?");
            last = time;
        }

        static float Seconds(Match clip, string name) => ReadNumber(clip.Groups[name].Value);
    }

    private IEnumerable<string> FindHiddenSubtitles() =>
        from file in content.Files
        where file.Extension == AssetExtension.Scene && (file.Path.StartsWith("Scene/", StringComparison.Ordinal) || file.Path.StartsWith("Bundles/Scenes/", StringComparison.Ordinal))
        from track in ReadRows(file.ReadText()).Descendants("track")
        let lines = track.Elements(nameof(SubtitleData)).Select(line => (Line: line, Start: ReadNumber(line.Attribute("Start")?.Value), Length: ReadNumber(line.Attribute("Duration")?.Value)))
            .OrderBy(line => line.Start).ToArray()
        from pair in lines.Zip(lines.Skip(1).Append((Line: new XElement("end"), Start: float.MaxValue, Length: 0)))
        let line = pair.First
        let next = pair.Second
        let end = MathF.Round(line.Start + line.Length, 2)
        // Those that fade into each other share a moment.
        let mistake = end > next.Start && !Fades(line.Line) && !Fades(next.Line) ? $"this subtitle stays until {end:0.##}, and the next one of its track begins at {next.Start:0.##}."
            : line.Length > Math.Max(LongestSubtitle, WordsOf(line.Line).Length * SlowestLetter) && line.Line.Attribute("isName") == null ? $"a subtitle is typed over its whole Duration, and {line.Length:0.##} seconds are too long for that. Is a point missing?"
            : ""
        where mistake != ""
        select $"{file.PlaceOf(((IXmlLineInfo)line.Line).LineNumber)}: {mistake}";

    private string WordsOf(XElement subtitle) =>
        uint.TryParse(subtitle.Attribute("dialogSetting")?.Value, out var id) && settings.Dialog.Find(id) is { } line ? line.Content : subtitle.Attribute("talk")?.Value ?? "";

    private static bool Fades(XElement clip) => clip.Attribute("Blend") != null;

    private static float ReadNumber(string? text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;

    private static string PlaceOf(AssetFile file, string text, int place) => file.PlaceOf(1 + text.AsSpan(0, place).Count('\n'));
}
