/*
 * Draws every named layout at every size into a file, on one off-screen surface that is resized
 * for each picture. The options come first, then the content folder, which must be in use before a
 * picture is taken. The exit code is 0 if all went well, 1 if the run was refused or broke off,
 * and 2 if it came to its end but errors were logged.
 */
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Tools.Preview;

if (args.Length == 0 || args[0] is "-h" or "--help")
{
    Console.WriteLine(Options.Help);
    return args.Length == 0 ? 1 : 0;
}

Options options;
try
{
    options = Options.Parse(args);
}
catch (FormatException error)
{
    return Fail(error.Message);
}

var content = options.Content ?? ContentFolder.FindRoot();
if (content == null)
    return Fail("There is no folder 'content' here or above; name it with --content.");
var errors = 0;
// Attached before the content is used, so that errors logged from there on count too. Other levels
// are only printed.
EngineLog.Written += (level, text) =>
{
    Console.Error.WriteLine($"{level}: {text}");
    errors += level == LogLevel.Error ? 1 : 0;
};
Shot.UseContent(content);

try
{
    using var screen = new OffScreen(64, 64);
    foreach (var layout in options.Layouts)
    {
        foreach (var size in options.Sizes)
        {
            screen.Resize(size.Width, size.Height);
            var file = options.FileFor(layout, size);
            // The full path is needed for a bare name such as a.png, which has no folder part to
            // create.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            var picture = TalkStrip.IsTalk(layout) ? TalkStrip.Take(screen, layout)
                : options.Strip > 0 ? Strip.Take(screen, layout, options) : Shot.Take(screen, layout, options);
            File.WriteAllBytes(file, Path.GetExtension(file) == ".webp" ? picture.ToWebp() : picture.ToPng());
            Console.WriteLine(file);
        }
    }
}
catch (InvalidOperationException error)
{
    return Fail(error.Message);
}

return errors > 0 ? 2 : 0;

static int Fail(string reason)
{
    Console.Error.WriteLine(reason);
    return 1;
}
