using Norv.Utilities;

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
            _lock = LockFile.Take(PlayersFile + ".lock");
        }
        catch (IOException error) when (LockFile.IsTaken(error))
        {
            throw new IOException("The saved players are in use. Is this already open in another window?", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw SaveRefusal.Explain(error, Path.GetFullPath(options.DataFolder));
        }
    }

    public string PlayersFile { get; }

    public void Dispose() => _lock.Dispose();
}
