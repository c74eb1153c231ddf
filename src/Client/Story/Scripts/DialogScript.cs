using System.Diagnostics.CodeAnalysis;
using Norv.Utilities;
using Vyr.Engine;

namespace Assets.Modules.Dialog;

/// <summary>
/// The text of a story dialog: steps joined by ";", each a step object, its portraits and its field figures joined by "#",
/// the figures among themselves by "%". A line break follows each separator.
/// </summary>
public static class DialogScript
{
    private const string LineEnd = "\r\n";

    public static string Write(IEnumerable<DialogInfo> steps) => string.Join(";" + LineEnd, steps.Select(WriteStep));

    public static string WriteStep(DialogInfo step) => string.Join("#" + LineEnd, RecordText.Write(step), Join(step.aDialogHeros), Join(step.aDialogSDList));

    /// <summary>
    /// Reads every step that can be read, in their order. False when one could not: a player may go on with the rest,
    /// but an editor must not take a shortened script for the whole.
    /// </summary>
    public static bool TryRead(string text, out List<DialogInfo> steps)
    {
        steps = [];
        var complete = true;
        foreach (var piece in Split(text))
        {
            if (TryReadStep(piece, out var step))
                steps.Add(step);
            else
                complete = false;
        }
        return complete;
    }

    /// <summary>The texts of the steps. A separator after the last has nothing behind it that could be lost.</summary>
    public static string[] Split(string text)
    {
        var pieces = text.Split(';');
        return pieces is [_, .., var last] && string.IsNullOrWhiteSpace(last) ? pieces[..^1] : pieces;
    }

    /// <summary>Whether reading loses nothing: no step, and no portrait or figure either.</summary>
    public static bool IsWhole(string text) =>
        TryRead(text, out var steps)
        && steps.Sum(step => step.aDialogHeros.Count + step.aDialogSDList.Count) == text.Split(';').SelectMany(step => step.Split('#').Skip(1)).SelectMany(ItemsOf).Count();

    public static bool TryReadStep(string text, [NotNullWhen(true)] out DialogInfo? step)
    {
        var parts = text.Split('#');
        if (!RecordText.TryRead(parts[0], out step, out var error))
        {
            EngineLog.Warning($"A dialog step cannot be read: {error}");
            return false;
        }
        AddItems(parts.ElementAtOrDefault(1), step.aDialogHeros);
        AddItems(parts.ElementAtOrDefault(2), step.aDialogSDList);
        return true;
    }

    private static string Join<T>(List<T> items) => string.Join("%" + LineEnd, items.Select(RecordText.Write));

    private static string[] ItemsOf(string part) => part.Split('%', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>A figure that cannot be read does not spoil its step.</summary>
    private static void AddItems<T>(string? text, List<T> items)
        where T : class
    {
        foreach (var item in ItemsOf(text ?? ""))
        {
            if (RecordText.TryRead<T>(item, out var record, out var error))
                items.Add(record);
            else
                EngineLog.Warning($"A portrait or figure cannot be read: {error}");
        }
    }
}
