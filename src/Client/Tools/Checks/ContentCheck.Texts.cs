/*
 * Yields messages for texts that name a missing page or can't be filled, for shown login calendars
 * with such a text, and for tutorial steps without a row. Tables that don't exist are passed over.
 */
using System.Text.RegularExpressions;
using Assets.GameStartLoadSpace;
using GameCore;
using Vyr.Tutorial;

namespace Vyr.Tools;

/// <remarks>Texts whose places can't be filled, the pages that they name, and the steps of lessons.</remarks>
public sealed partial class ContentCheck
{
    private const string Texts = "Resources/setting/TW/string.xml", LocalTexts = "Resources/LocalSetting/TW/string.xml", Steps = "Resources/setting/TW/tutorial.xml";

    /// <summary>
    /// Stops after the number, so {0} and {0:0.0} are the same place. "{0} of {1}, {0}" therefore
    /// counts as 2 values to fill in.
    /// </summary>
    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Place { get; }

    /// <summary>
    /// An ending of .html means a page under Resources only if the text has no colon. A calendar's
    /// text is tested with a single value.
    /// </summary>
    private IEnumerable<string> FindTextMistakes() =>
    [
        .. from table in (string[])[Texts, LocalTexts]
           where HasFile(table)
           // Both are written alike. The game data leave out rows without words.
           from row in LocalStringSetting.Read(FileOf(table)!.ReadBytes()).Datas.Values
           let mistake = row.text.EndsWith(".html") && !row.text.Contains(':') && !HasFile($"Resources/{row.text}") ? $"there is no page {row.text}."
               : row.text.Contains('{') ? FilledText.FindMistake(row.text, Place.Matches(row.text).DistinctBy(place => place.Value).Count())
               : null
           where mistake != null
           select $"{table} #{row.id}: {mistake}",
        .. from calendar in settings.ActivityLoginGift
           where calendar.Show == Solution.YES && FilledText.FindMistake(calendar.CreateObjectText, 1) != null
           select $"activity_login_gift.xml #{calendar.Id}: {FilledText.FindMistake(calendar.CreateObjectText, 1)}",
        .. from step in TutorialHosts.Steps
           where settings.TutorialS.Find(step) == null
           select $"{Steps} #{step}: there is no such row, and the game asks for it.",
    ];
}
