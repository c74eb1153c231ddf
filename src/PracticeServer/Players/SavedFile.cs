using System.Text.Json;
using Norv.Utilities;

namespace PracticeServer.Players;

/// <summary>What can be read of a file of saved players, each record as its JSON.</summary>
internal sealed class SavedFile
{
    private const string PlayersName = "Players";
    private const string SharedName = "Shared";

    /// <summary>Whatever can't be read has to show now, and not when its player signs in.</summary>
    public SavedFile(string path, GameSettingContext settings)
    {
        Try(() =>
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            Try(() =>
            {
                var json = document.RootElement.GetProperty(SharedName).GetRawText();
                ReadWhole<SharedRecord>(json);
                Shared = json;
            });
            foreach (var json in document.RootElement.GetProperty(PlayersName).EnumerateArray().Select(player => player.GetRawText()))
                Try(() => Players.Add(new Player(ReadWhole<PlayerRecord>(json), settings).AccountName, json));
        });
    }

    public string? Shared { get; private set; }

    public Dictionary<string, string> Players { get; } = [];

    /// <summary>What is wrong with the first record that can't be read, if there is one.</summary>
    public string? Damage { get; private set; }

    public static void Write(Stream stream, string shared, IEnumerable<string> players)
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

    /// <summary>JSON allows a null anywhere; a record may have one only where a new record has it.</summary>
    private static T ReadWhole<T>(string json)
        where T : new()
    {
        var (record, blank) = (PlainJson.Read<T>(json) ?? throw new JsonException("A record is null."), new T());
        foreach (var field in typeof(T).GetFields())
        {
            var value = field.GetValue(record);
            if (value == null ? field.GetValue(blank) != null : value is object?[] list && list.Contains(null))
                throw new JsonException($"{field.Name} holds a null.");
        }
        return record;
    }

    private void Try(Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is FileNotFoundException or JsonException or KeyNotFoundException or InvalidOperationException or ArgumentException or NullReferenceException)
        {
            Damage ??= error.Message;
        }
    }
}
