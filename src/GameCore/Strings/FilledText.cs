using System.Collections.Concurrent;
using Norv.Loggers;

namespace GameCore;

/// <summary>Puts values into the places of texts that designers write, such as "Lv.{0}".</summary>
public static class FilledText
{
    private static readonly ConcurrentDictionary<string, bool> Told = [];

    /// <summary>
    /// Gives a text whose places can't be filled as it stands: a window can do with that, but not without any. The log names
    /// its row once.
    /// </summary>
    public static string Fill(string table, uint id, string text, params object?[] values)
    {
        try
        {
            return string.Format(Plurals.Fit(text, values), values);
        }
        catch (FormatException)
        {
            var mistake = $"{table} #{id}: {Describe(text, values.Length)}";
            if (Told.TryAdd(mistake, true))
                Logger.Instance.Warning(mistake);
            return text;
        }
    }

    /// <summary>Why a text can't take so many values; nothing if it can.</summary>
    public static string? FindMistake(string text, int values)
    {
        try
        {
            _ = string.Format(text, [.. Enumerable.Repeat("", values)]);
            return null;
        }
        catch (FormatException)
        {
            return Describe(text, values);
        }
    }

    private static string Describe(string text, int values) => $"\"{text}\" can't be filled. " + values switch
    {
        0 => "It gets no value.",
        1 => "It gets one value, {0}.",
        _ => $"It gets {values} values, {{0}} to {{{values - 1}}}.",
    };
}
