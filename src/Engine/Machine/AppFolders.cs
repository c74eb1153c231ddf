namespace Vyr.Engine;

/// <summary>The folders that the program reads and writes. Made when they are first asked for.</summary>
public static class AppFolders
{
    private static string? _data;

    /// <summary>What belongs to the player and must last: preferences, saved settings.</summary>
    public static string Data
    {
        get => Make(_data ??= Path.Combine(Home(), "Vyr"));
        set => _data = Path.GetFullPath(value);
    }

    /// <summary>What can be fetched or made again.</summary>
    public static string Cache => Make(Path.Combine(Data, "Cache"));

    /// <summary>What was shipped with the program; read only.</summary>
    public static string Shipped => Path.Combine(AppContext.BaseDirectory, "Content");

    // A service account may have no home; a new one may lack the folder, which is made then.
    private static string Home() =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } home ? home : Path.GetTempPath();

    private static string Make(string folder) => Directory.CreateDirectory(folder).FullName;
}
