namespace PracticeServer;

public class PracticeServerOptions
{
    /// <summary>Where players are kept unless another folder is named.</summary>
    public static string UserDataFolder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vyr", "PracticeServer");

    /// <summary>Where the game data comes from: a folder of tables, or a serialized file.</summary>
    public required string SettingPath { get; init; }

    /// <summary>Folder of the saved players; made when it is missing.</summary>
    public required string DataFolder { get; init; }

    /// <summary>What is served as it is below "/res": packed bundles, pictures, the agreement. The first folder that has a file counts.</summary>
    public IReadOnlyList<string> ResourceFolders { get; init; } = [];

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Clients of another version are asked to update; empty for every version.</summary>
    public string RequireAppVerName { get; init; } = "";

    /// <summary>For those who make the game: the map shows the areas for testing, and monsters are given for the asking.</summary>
    public bool CheatMode { get; init; }

    /// <summary>Makes the server's dice fall the same way after each start; without one, they never do.</summary>
    public int? Seed { get; init; }

#pragma warning disable RS0030 // These are the clocks that the others ask.
    /// <summary>How far local time is ahead of universal time. It stays so while the server runs, since clients count on from their login.</summary>
    public TimeSpan UtcOffset { get; init; } = TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow);

    /// <summary>The server's local time.</summary>
    public Func<DateTime> Clock { get => field ??= () => DateTime.UtcNow + UtcOffset; init; }
#pragma warning restore RS0030
}
