namespace PracticeServer.Players;

/// <summary>Tells a player whose game can't be saved why, and what helps.</summary>
internal static class SaveRefusal
{
    public static IOException Explain(Exception error, string folder) => new("Your game can't be saved.\n" + GetReason(error, folder), error);

    private static string GetReason(Exception error, string folder) =>
        IsDiskFull(error) ? "The disk is full. Please make room on it, and start again."
        : error is UnauthorizedAccessException || IsReadOnly(error)
            ? $"This folder is read-only, or not yours:\n{InTwoLines(folder)}\nPlease change that, and start again."
            : $"{error.Message}\nPlease see to the disk, and start again.";

    /// <summary>Most are longer than a message is wide, and would break within a word.</summary>
    private static string InTwoLines(string folder) => $"{Path.GetDirectoryName(folder)}{Path.DirectorySeparatorChar}\n{Path.GetFileName(folder)}";

    // Windows has numbers of its own.
    private static bool IsDiskFull(Exception error) => error.HResult is 28 or unchecked((int)0x80070070);

    private static bool IsReadOnly(Exception error) => error.HResult is 30 or unchecked((int)0x80070013);
}
