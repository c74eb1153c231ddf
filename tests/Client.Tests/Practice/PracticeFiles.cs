/*
 * Gives a practice server a temporary folder of its own, with settings, resources and saved
 * players side by side. The constructor writes the settings, and StartServer can be called again
 * later to go on from what was saved. Disposing deletes the whole folder, so stop the server
 * first.
 */
using PracticeServer;

namespace Client.Tests.Practice;

/// <summary>A folder with game data for a practice server, and with what it saves.</summary>
internal sealed class PracticeFiles : IDisposable
{
    /// <summary>System values that allow messages of 100 letters, 20 messages of the world chat at once, and 20 private chats.</summary>
    public static readonly (string, string) RoomToChat = ("sysval.xml", TestGameData.Least["sysval.xml"]
        .Replace("<sysval id='1001' sp_val='1'/>", "<sysval id='1001' sp_val='100'/>")
        .Replace("<sysval id='1005' sp_val='1'/>", "<sysval id='1005' sp_val='20'/>")
        .Replace("<sysval id='1006' sp_val='1'/>", "<sysval id='1006' sp_val='20'/>"));

    private readonly string _folder = Directory.CreateTempSubdirectory("practice").FullName;

    /// <summary>
    /// The loader's steps give the file names, and each gets a file. Rows passed in replace the
    /// least set for that file and are not merged with it; a file with neither becomes an empty
    /// root. Naming a file twice throws.
    /// </summary>
    public PracticeFiles(params (string File, string Rows)[] tables)
    {
        Directory.CreateDirectory(Settings);
        Directory.CreateDirectory(Resources);
        var rows = tables.ToDictionary(table => table.File, table => table.Rows);
        foreach (var step in TestGameData.New().LoadFromXmlFilesWithoutCallFinished())
        {
            var content = rows.GetValueOrDefault(step.FileName) ?? TestGameData.Least.GetValueOrDefault(step.FileName);
            File.WriteAllText(Path.Combine(Settings, step.FileName), $"<root>{content}</root>");
        }
    }

    public string SavedPlayers => Path.Combine(_folder, "players.json");

    /// <summary>The server's time.</summary>
    public DateTime Now { get; set; } = new(2026, 1, 5, 12, 0, 0);

    public string Resources => Path.Combine(_folder, "resources");

    public string Settings => Path.Combine(_folder, "setting");

    /// <summary>
    /// The clock is a function that reads Now at each call, so setting Now moves the time of a
    /// running server.
    /// </summary>
    public PracticeServerHost StartServer(int port = 0, bool cheats = false) =>
        PracticeServerHost.Start(new() { SettingPath = Settings, DataFolder = _folder, ResourceFolders = [Resources], Port = port, CheatMode = cheats, Clock = () => Now });

    public void Dispose() => Directory.Delete(_folder, true);
}
