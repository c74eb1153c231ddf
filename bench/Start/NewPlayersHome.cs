using Norv.Utilities;
using Vyr.SignIn;

namespace Bench.Start;

/// <summary>A device on which the game has never run. Only its terms are agreed to, since they would cover what is looked for.</summary>
internal sealed class NewPlayersHome : IDisposable
{
    public NewPlayersHome(string game)
    {
        var terms = File.ReadAllText(Path.Combine(game, "Content", "Word", "Agreement.txt"));
        var preferences = new Dictionary<string, string> { [AlertAgreement.PrefsKey] = Utility.CalcMD5String(terms) };
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "Vyr")).FullName, "preferences.json"), PlainJson.Write(preferences));
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("vyr-start-").FullName;

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
