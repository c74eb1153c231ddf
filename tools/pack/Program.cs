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
var failed = false;
EngineLog.Written += (level, text) =>
{
    failed |= level == LogLevel.Error;
    Console.Error.WriteLine(text);
};
try
{
    var packed = ContentPacker.Pack(args[0], args[1], args.ElementAtOrDefault(2) ?? AppInfo.Platform, PackCache.OfUser);
    Console.WriteLine(packed == 0 ? "Nothing has changed." : $"Packed {packed} bundles in {watch.Elapsed.TotalSeconds:0.0} s.");
}
catch (AggregateException error) when (error.Flatten().InnerExceptions.All(mistake => mistake is FormatException))
{
    // The packing has ended at the first of them.
    foreach (var mistake in ContentPacker.FindMistakes(args[0]))
        EngineLog.Error(mistake);
}

return failed ? 1 : 0;
