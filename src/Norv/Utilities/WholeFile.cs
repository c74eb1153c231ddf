namespace Norv.Utilities;

/// <summary>Writes files that are either as before or as after, whenever the program or the machine stops.</summary>
public static class WholeFile
{
    private const string DraftEnding = ".draft";

    public static void Write(string path, byte[] bytes) => Write(path, stream => stream.Write(bytes));

    public static void Write(string path, Action<Stream> write)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        Directory.CreateDirectory(folder);
        // A name of its own, so that two programs that write the same file do not meet in the draft.
        var draft = $"{path}.{Guid.NewGuid():N}{DraftEnding}";
        try
        {
            using (var file = new FileStream(draft, FileMode.CreateNew, FileAccess.Write))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            BusyFile.Use(() => File.Move(draft, path, overwrite: true), IsRefusal);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }

    /// <summary>Reads a file that another program may be writing or keep to itself for a moment.</summary>
    public static byte[] Read(string path)
    {
        byte[] bytes = [];
        BusyFile.Use(() => bytes = File.ReadAllBytes(path), IsRefusal);
        return bytes;
    }

    /// <summary>Removes what a killed writer left behind. Only for somebody who knows that nobody else writes the file.</summary>
    /// <param name="path">May end in * for all files of a folder.</param>
    public static void ClearDrafts(string path)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        if (!Directory.Exists(folder))
            return;
        foreach (var draft in Directory.GetFiles(folder, $"{Path.GetFileName(path)}.*{DraftEnding}"))
            File.Delete(draft);
    }

    // Windows lets nobody replace a file that is being read, nor read one that is being replaced, and has several names for that.
    private static bool IsRefusal(Exception error) => error is IOException or UnauthorizedAccessException;
}
