using Vyr.Engine;
using Vyr.Tools.Sound;

// Renders scores, so that who writes them can hear and measure them:
//   dotnet run --project tools/sound -- content/Bundles/BGM [folder for wave files]
if (args.Length == 0)
{
    Console.Error.WriteLine("Name a score, or a folder with scores, and optionally a folder for wave files.");
    return 1;
}

var path = Path.GetFullPath(args[0]);
var folder = Directory.Exists(path) ? path : Path.GetDirectoryName(path)!;
EngineLog.Written += (_, text) => Console.Error.WriteLine(text);
var content = new ContentFolder(folder);
Asset.AddSource(content);
var failed = false;
foreach (var file in content.Files.Where(file => file.Extension == ".score" && (folder == path || file.Name == Path.GetFileNameWithoutExtension(path))))
{
    var clip = Asset.Load<SoundClip>(file.Path);
    if (clip == null)
    {
        failed = true;
        continue;
    }

    Console.WriteLine(Measures.Of(clip));
    if (args.Length > 1)
        WaveFile.Write(Path.Combine(args[1], clip.Name + ".wav"), clip);
}

return failed ? 1 : 0;
