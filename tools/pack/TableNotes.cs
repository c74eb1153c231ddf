using GameCore;

namespace Vyr.Packer;

/// <summary>Tells designers what their tables say in vain. The game can be played all the same.</summary>
internal static class TableNotes
{
    public static void Print(string content)
    {
        var tables = Path.Combine(content, "Resources", "setting", "TW");
        if (!Directory.Exists(tables))
            return;
        try
        {
            Array.ForEach(SettingNotes.Find(tables), Console.Error.WriteLine);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            // A row that can't be read at all is told by the game.
        }
    }
}
