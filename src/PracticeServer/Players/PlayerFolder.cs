namespace PracticeServer.Players;

/// <summary>Where players are saved. It belongs to one server at a time: two would overwrite each other's players.</summary>
public sealed class PlayerFolder : IDisposable
{
    private readonly FileStream _lock;

    /// <exception cref="IOException">Another server has it, or the disk refuses to be written.</exception>
    public PlayerFolder(PracticeServerOptions options)
    {
        PlayersFile = Path.Combine(options.DataFolder, "players.json");
        try
        {
            Directory.CreateDirectory(options.DataFolder);
            _lock = new FileStream(PlayersFile + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException error)
        {
            throw new IOException(
                IsTaken(error) ? $"The saved players in {options.DataFolder} are in use. Is this already open in another window?"
                    : $"Your game can't be saved.\n{error.Message}",
                error);
        }
    }

    public string PlayersFile { get; }

    public void Dispose() => _lock.Dispose();

    /// <summary>Each system has a number of its own for it: Linux, macOS and Windows.</summary>
    private static bool IsTaken(IOException error) => error.HResult is 11 or 35 or unchecked((int)0x80070020);
}
