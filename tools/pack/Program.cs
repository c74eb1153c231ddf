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
var told = new HashSet<(bool IsError, string Cause)>();
var errors = new List<string>();
EngineLog.Written += (level, text) =>
{
    lock (told)
    {
        // One wrong row spoils many files, and one wrong part many rows.
        if (!told.Add((level == LogLevel.Error, PartMistake.CauseOf(text))))
            return;
        if (level == LogLevel.Error)
            errors.Add(text);
        else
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

// They stop the start, so they come last, where nobody overlooks them among the rest.
errors.ForEach(Console.Error.WriteLine);
return errors.Count > 0 ? 1 : 0;
