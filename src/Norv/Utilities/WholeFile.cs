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
            // Windows replaces no file that another program is reading, and has several names for that.
            BusyFile.Use(() => File.Move(draft, path, overwrite: true), error => error is IOException or UnauthorizedAccessException);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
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
}
