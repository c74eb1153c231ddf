using System.Text;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>
/// A folder of text files in the content, as tools read and write it. A file is replaced whole or not at all, one that can't be
/// read is never replaced, and no name leads out of the folder.
/// </summary>
/// <param name="folder">As the game names it.</param>
/// <param name="isWhole">Whether a text can be read without losing any of it.</param>
public sealed class ToolFolder(string folder, Func<string, bool> isWhole)
{
    private const string Extension = ".txt";

    private (string Text, bool IsWhole) _judged = ("", true);

    private static ContentFolder? Content => Asset.Sources.OfType<ContentFolder>().FirstOrDefault();

    public static bool IsName(string name) => name.Length > 0 && name.All(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-');

    /// <summary>The file as messages name it.</summary>
    public string AssetOf(string name) => folder + name + Extension;

    /// <summary>Without their extension, in order.</summary>
    public List<string> ListNames() => Content?.PathOf(folder) is { } path && Directory.Exists(path)
        ? [.. Directory.EnumerateFiles(path, "*" + Extension).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)]
        : [];

    public bool Has(string name) => Path.Exists(PathOf(name));

    /// <summary>Nothing if the file is missing or the system refuses it; <see cref="Has"/> tells which.</summary>
    public string? Read(string name)
    {
        try
        {
            return PathOf(name) is { } path && Path.Exists(path) ? File.ReadAllText(path) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{AssetOf(name)} can't be read. {error.Message}");
            return null;
        }
    }

    /// <summary>What is loaded afterwards, by tools or by the game in this run, has the change.</summary>
    /// <param name="failure">What to tell the designer.</param>
    public bool TrySave(string name, string text, out string failure)
    {
        failure = WhyNot(name) ?? Write(PathOf(name)!, text) ?? "";
        if (failure.Length > 0)
            failure = $"{name}{Extension} was not saved: {failure}";
        return failure.Length == 0;
    }

    /// <summary>What keeps a text from being saved under the name; nothing if it can be.</summary>
    public string? WhyNot(string name) =>
        !IsName(name) ? "a name has only letters, digits, - and _."
        : Content == null ? "there is no folder \"content\" here."
        : Has(name) && (Read(name) is not { } old || (old.Length > 0 && !IsWhole(old))) ? "the file that is there can't be read. Mend or remove it, or take another name."
        : null;

    private static string? Write(string path, string text)
    {
        try
        {
            WholeFile.Write(path, Encoding.UTF8.GetBytes(text));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error.Message;
        }

        Content?.Refresh();
        return null;
    }

    /// <summary>Tools ask with each click, and reading a damaged text complains in the log.</summary>
    private bool IsWhole(string text)
    {
        if (_judged.Text != text)
            _judged = (text, isWhole(text));
        return _judged.IsWhole;
    }

    private string? PathOf(string name) => IsName(name) ? Content?.PathOf(AssetOf(name)) : null;
}
