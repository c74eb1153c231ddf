namespace PracticeServer.Players;

/// <summary>Where players are saved. It belongs to one server at a time: two would overwrite each other's players.</summary>
public sealed class PlayerFolder : IDisposable
{
    private readonly FileStream _lock;

    /// <exception cref="IOException">Another server has it.</exception>
    public PlayerFolder(PracticeServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        PlayersFile = Path.Combine(options.DataFolder, "players.json");
        try
        {
            _lock = new FileStream(PlayersFile + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException error)
        {
            throw new IOException($"The saved players in {options.DataFolder} are in use. Is this already open in another window?", error);
        }
    }

    public string PlayersFile { get; }

    public void Dispose() => _lock.Dispose();
}
