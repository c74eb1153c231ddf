namespace Vyr.Engine;

/// <summary>The folders that the program reads and writes. Made when they are first asked for.</summary>
public static class AppFolders
{
    private static string? _data;

    /// <summary>What belongs to the player and must last: preferences, saved settings.</summary>
    public static string Data
    {
        get => Make(_data ??= Standard);
        set => _data = Path.GetFullPath(value);
    }

    /// <summary>What can be fetched or made again.</summary>
    public static string Cache => Make(Path.Combine(Data, "Cache"));

    /// <summary>What was shipped with the program; read only.</summary>
    public static string Shipped { get; set; } = Path.Combine(AppContext.BaseDirectory, "Content");

    // A new player of this machine may lack the folder above it, too. A service account may have no home at all.
    internal static string Standard => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } home
            ? home : Path.GetTempPath(),
        "Vyr");

    // Where nothing can be written, those who write say so; the program itself can still start and show it.
    private static string Make(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The folder can't be made. {error.Message}");
        }

        return folder;
    }
}
