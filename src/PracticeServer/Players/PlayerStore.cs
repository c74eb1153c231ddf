using System.Text.Json;
using Norv.Utilities;

namespace PracticeServer.Players;

/// <summary>
/// All saved players in one file. It is written whole and then renamed, so a kill at any moment leaves the old or the new one.
/// </summary>
public sealed class PlayerStore : IDisposable
{
    private readonly string _path;
    private readonly FileStream _lock;
    private readonly SortedDictionary<string, string> _players = new(StringComparer.Ordinal);

    public PlayerStore(PracticeServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        _path = Path.Combine(options.DataFolder, "players.json");
        // Two servers would overwrite each other's players.
        _lock = new FileStream(_path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        if (File.Exists(_path))
            Load();
    }

    public IEnumerable<string> AccountNames => _players.Keys;

    public PlayerRecord? Find(string accountName) =>
        _players.TryGetValue(accountName, out var json) ? PlainJson.Read<PlayerRecord>(json) : null;

    /// <summary>Returns when the player is on the disk. After an error the player is as it was saved before.</summary>
    public void Save(PlayerRecord player)
    {
        var json = PlainJson.Write(player);
        _players.TryGetValue(player.AccountName, out var old);
        if (json == old)
            return;
        _players[player.AccountName] = json;
        try
        {
            WholeFile.Write(_path, Write);
        }
        catch
        {
            if (old == null)
                _players.Remove(player.AccountName);
            else
                _players[player.AccountName] = old;
            throw;
        }
    }

    public void Dispose() => _lock.Dispose();

    private void Write(Stream stream)
    {
        using var writer = new Utf8JsonWriter(stream);
        writer.WriteStartArray();
        foreach (var player in _players.Values)
            writer.WriteRawValue(player, skipInputValidation: true);
        writer.WriteEndArray();
    }

    private void Load()
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(_path));
            foreach (var player in document.RootElement.EnumerateArray())
                _players.Add(player.GetProperty(nameof(PlayerRecord.AccountName)).GetString()!, player.GetRawText());
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or ArgumentException)
        {
            _players.Clear();
            var aside = $"{_path}.{DateTime.UtcNow:yyyyMMddHHmmss}.damaged";
            File.Move(_path, aside);
            Logger.Instance.Error("The saved players can't be read: {0} They are kept as {1}.", error.Message, aside);
        }
    }
}
