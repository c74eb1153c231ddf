using System.Text.Json;
using Norv.Utilities;

namespace PracticeServer.Players;

/// <summary>
/// All saved players in one file. It is written whole and then renamed, so a kill at any moment leaves the old or the new one.
/// </summary>
public sealed class PlayerStore : IDisposable
{
    private const string PlayersName = "Players";
    private const string SharedName = "Shared";

    private readonly string _path;
    private readonly FileStream _lock;
    private Dictionary<string, string> _players = [];
    private string _shared = "{}";

    public PlayerStore(PracticeServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        _path = Path.Combine(options.DataFolder, "players.json");
        _lock = Lock(_path);
        if (File.Exists(_path))
            Load();
    }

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
        WholeFile.Write(_path, stream => Write(stream, newShared, newPlayers.Values));
        (_shared, _players) = (newShared, newPlayers);
    }

    public void Dispose() => _lock.Dispose();

    /// <summary>Two servers would overwrite each other's players.</summary>
    private static FileStream Lock(string path)
    {
        try
        {
            return new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException error)
        {
            throw new IOException($"The saved players in {Path.GetDirectoryName(path)} are in use, probably by another practice server.", error);
        }
    }

    private static void Write(Stream stream, string shared, IEnumerable<string> players)
    {
        using var writer = new Utf8JsonWriter(stream);
        writer.WriteStartObject();
        writer.WritePropertyName(SharedName);
        writer.WriteRawValue(shared, skipInputValidation: true);
        writer.WriteStartArray(PlayersName);
        foreach (var player in players)
            writer.WriteRawValue(player, skipInputValidation: true);
        writer.WriteEndArray();
        writer.WriteEndObject();
    }

    private void Load()
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(_path));
            _shared = document.RootElement.GetProperty(SharedName).GetRawText();
            _players = document.RootElement.GetProperty(PlayersName).EnumerateArray()
                .ToDictionary(player => player.GetProperty(nameof(PlayerRecord.AccountName)).GetString()!, player => player.GetRawText());
            // Whatever can't be read has to show now, and not when its player signs in.
            _ = (ReadShared(), ReadPlayers().Count());
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or ArgumentException)
        {
            (_shared, _players) = ("{}", []);
#pragma warning disable RS0030 // Only the name of a file.
            var aside = $"{_path}.{DateTime.UtcNow:yyyyMMddHHmmss}.damaged";
#pragma warning restore RS0030
            File.Move(_path, aside);
            Logger.Instance.Error("The saved players can't be read: {0} They are kept as {1}.", error.Message, aside);
        }
    }
}
