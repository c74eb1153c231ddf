namespace PracticeServer.Players;

/// <summary>Tells a player whose game can't be saved why, and what helps.</summary>
internal static class SaveRefusal
{
    public static IOException Explain(Exception error, string folder) => new("Your game can't be saved.\n" + GetReason(error, folder), error);

    private static string GetReason(Exception error, string folder) =>
        IsDiskFull(error) ? "The disk is full. Please make room on it, and start the game again."
        : error is UnauthorizedAccessException || IsReadOnly(error)
            ? $"This folder is read-only, or belongs to somebody else:\n{folder}\nPlease change that, and start the game again."
            : $"{error.Message}\nPlease see to the disk, and start the game again.";

    // Windows has numbers of its own.
    private static bool IsDiskFull(Exception error) => error.HResult is 28 or unchecked((int)0x80070070);

    private static bool IsReadOnly(Exception error) => error.HResult is 30 or unchecked((int)0x80070013);
}
