using System.Diagnostics;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Packer;

// Packs the content into what players get:
//   dotnet run --project tools/pack -c Release -- content artifacts/content [platform]
if (args.Length < 2)
{
    Console.Error.WriteLine("Name the content folder and the folder to pack it into, and optionally the platform (linux, windows, osx).");
    return 2;
}

var watch = Stopwatch.StartNew();
var told = new HashSet<string>();
var failed = false;
EngineLog.Written += (level, text) =>
{
    lock (told)
    {
        failed |= level == LogLevel.Error;
        // One wrong row spoils many files, and one wrong part many rows.
        if (told.Add(PartMistake.CauseOf(text)))
            Console.Error.WriteLine(text);
    }
};
try
{
    var packed = ContentPacker.Pack(args[0], args[1], args.ElementAtOrDefault(2) ?? AppInfo.Platform, PackCache.OfUser);
    Console.WriteLine(packed == 0 ? "Nothing has changed." : $"Packed {packed} bundles in {watch.Elapsed.TotalSeconds:0.0} s.");
}
catch (Exception error)
{
    // The packing has ended at the first of them.
    var mistakes = ContentPacker.FindMistakes(args[0]);
    foreach (var mistake in mistakes.Length > 0 ? mistakes : [error.GetBaseException().Message])
        EngineLog.Error(mistake);
}

return failed ? 1 : 0;
