using Norv.Utilities;

namespace PracticeServer.Players;

/// <summary>
/// All saved players in one file. It is written whole and then renamed, so a kill at any moment leaves the old or the new one.
/// A copy beside it stands in for whatever in it can no longer be read.
/// </summary>
public sealed class PlayerStore
{
    private readonly string _path;
    private Dictionary<string, string> _players = [];
    private string _shared = "{}";

    public PlayerStore(PlayerFolder folder, GameSettingContext settings)
    {
        _path = folder.PlayersFile;
        WholeFile.ClearDrafts(_path);
        if (File.Exists(_path) || File.Exists(CopyPath))
            Load(settings);
    }

    /// <summary>False from an attempt that the disk has refused to the next that succeeds.</summary>
    public bool CanSave { get; private set; } = true;

    private string CopyPath => _path + ".good";

    public IEnumerable<PlayerRecord> ReadPlayers() => _players.Values.Select(json => PlainJson.Read<PlayerRecord>(json)!);

    public SharedRecord ReadShared() => PlainJson.Read<SharedRecord>(_shared)!;

    /// <summary>Returns when everything is on the disk. After an error all is as it was saved before.</summary>
    public void Save(SharedRecord shared, params IEnumerable<PlayerRecord> players)
    {
        var newShared = PlainJson.Write(shared);
        var newPlayers = new Dictionary<string, string>(_players);
        foreach (var player in players)
            newPlayers[player.AccountName] = PlainJson.Write(player);
        if (newShared == _shared && newPlayers.Count == _players.Count && newPlayers.All(player => _players[player.Key] == player.Value))
            return;
        Write(newShared, newPlayers);
    }

    private void Write(string shared, Dictionary<string, string> players)
    {
        try
        {
            WholeFile.Write(_path, stream => SavedFile.Write(stream, shared, players.Values));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CanSave = false;
            throw SaveRefusal.Explain(error, Path.GetDirectoryName(_path)!);
        }
        (_shared, _players, CanSave) = (shared, players, true);
        try
        {
            File.Copy(_path, CopyPath, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Warning("The players are saved, but their spare copy is not: {0}", error.Message);
        }
    }

    private void Load(GameSettingContext settings)
    {
        var saved = new SavedFile(_path, settings);
        (_shared, _players) = (saved.Shared ?? _shared, saved.Players);
        if (saved.Damage == null)
            return;
        Logger.Instance.Error("Some of the saved players can't be read: {0} The last good copy is used for them.", saved.Damage);
        if (File.Exists(_path))
            KeepAside(_path);
        if (File.Exists(CopyPath))
        {
            var copy = new SavedFile(CopyPath, settings);
            // The write below replaces it.
            if (copy.Damage != null)
                KeepAside(CopyPath);
            _shared = saved.Shared ?? copy.Shared ?? _shared;
            foreach (var (account, json) in copy.Players)
                _players.TryAdd(account, json);
        }
        Write(_shared, _players);
    }

    private static void KeepAside(string path)
    {
#pragma warning disable RS0030 // Only the name of a file.
        var aside = $"{path}.{DateTime.UtcNow:yyyyMMddHHmmssfff}.damaged";
#pragma warning restore RS0030
        File.Copy(path, aside);
        Logger.Instance.Notice("The damaged file is kept as {0}.", aside);
    }
}
