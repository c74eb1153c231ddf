using System.Text.RegularExpressions;
using System.Xml.Linq;
using Assets.GameStartLoadSpace;
using GameCore;
using Vyr.Engine;
using Vyr.Tutorial;

namespace Vyr.Tools;

/// <remarks>Texts that the code asks for by number, their places for what it knows, and the steps of lessons.</remarks>
public sealed partial class ContentCheck
{
    private const string Texts = "Resources/setting/TW/string.xml", LocalTexts = "Resources/LocalSetting/TW/string.xml", Steps = "Resources/setting/TW/tutorial.xml";

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Place { get; }

    private IEnumerable<string> FindTextMistakes()
    {
        if (!HasFile(Texts))
            yield break;
        // Both tables are written alike. The game data leave out rows without words, and some are empty for a reason.
        var (texts, local) = (ReadTexts(Texts), ReadTexts(LocalTexts));
        var calls = TextCalls.Find();
        foreach (var call in calls.Where(call => !(call.IsLocal != true && texts.ContainsKey(call.Id)) && !(call.IsLocal != false && local.ContainsKey(call.Id))))
            yield return $"{(call.IsLocal == true ? LocalTexts : Texts)} #{call.Id}: there is no such row, and the game asks for it.";
        foreach (var (name, table, isLocal) in new[] { (Texts, texts, false), (LocalTexts, local, true) })
        {
            var known = calls.Where(call => call.IsLocal == isLocal && call.Values != null).ToLookup(call => call.Id, call => call.Values!.Value);
            foreach (var (id, row) in table.Where(row => row.Value.text.Contains('{')))
            {
                // If nobody knows how many values it gets, it should at least leave out none.
                var values = known[id].DefaultIfEmpty(Place.Matches(row.text).DistinctBy(place => place.Value).Count()).Min();
                if ((FilledText.FindMistake(row.text, values) ?? FindLeftOut(row.text, values)) is { } mistake)
                    yield return $"{name} #{id}: {mistake}";
            }
        }

        foreach (var name in new[] { Texts, LocalTexts })
        {
            var rows = XDocument.Parse(FileOf(name)!.ReadText()).Root!.Elements();
            foreach (var row in rows.Where(row => row.Attribute("text") == null))
                yield return $"{name} #{row.Attribute("id")?.Value}: there is no text. If it is empty for a reason, write text=\"\".";
        }

        // A page without a host lies among the server's files.
        foreach (var (id, row) in texts.Where(row => row.Value.text.EndsWith(".html") && !row.Value.text.Contains(':') && !FixedFiles.Has($"Resources/{row.Value.text}")))
            yield return $"{Texts} #{id}: there is no page {row.text}.";

        foreach (var calendar in settings.ActivityLoginGift)
        {
            if (FilledText.FindMistake(calendar.CreateObjectText, 1) is { } mistake)
                yield return $"activity_login_gift.xml #{calendar.Id}: {mistake}";
        }
    }

    /// <summary>Mostly, a place was copied and its number stayed. A text may do without a value, and may say one twice.</summary>
    private static string? FindLeftOut(string text, int values)
    {
        string[] places = [.. Place.Matches(text).Select(place => $"{place.Value}}}")];
        var lost = Enumerable.Range(0, values).Select(value => $"{{{value}}}").Except(places).FirstOrDefault();
        var twice = places.GroupBy(place => place).FirstOrDefault(same => same.Skip(1).Any());
        return lost == null || twice == null ? null : $"\"{text}\" has {twice.Key} twice, and no {lost}.";
    }

    private IEnumerable<string> FindLostSteps() => TutorialHosts.Steps.Where(step => settings.TutorialS.Find(step) == null)
        .Select(step => $"{Steps} #{step}: there is no such row, and the game asks for it.");

    private Dictionary<uint, LocalStringSetting.StringSetting> ReadTexts(string name) =>
        LocalStringSetting.Read(FileOf(name)!.ReadBytes()).Datas;
}
