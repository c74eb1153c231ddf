namespace Norv.Utilities;

/// <summary>A file that one holds at a time. The system takes it back when the process ends, however it ends.</summary>
public static class LockFile
{
    /// <exception cref="IOException">Somebody else has it, or the disk refuses to be written.</exception>
    public static FileStream Take(string path) =>
        // It is deleted while it is still locked, so that nobody can take it over in between.
        new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);

    /// <summary>Waits for its turn, a second at most, for what takes but a moment.</summary>
    /// <returns>Nothing if another user has left a file there that can't be opened, since it would never be one's turn.</returns>
    /// <inheritdoc cref="Take"/>
    public static FileStream? Await(string path)
    {
        try
        {
            FileStream? file = null;
            // It is never deleted: who had waited for it would hold it beside the next one, who makes it anew.
            BusyFile.Use(() => file = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1), error => error is IOException taken && IsTaken(taken));
            return file;
        }
        catch (UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Each system has a number of its own for it: Linux, macOS and Windows.</summary>
    public static bool IsTaken(IOException error) => error.HResult is 11 or 35 or unchecked((int)0x80070020);
}
