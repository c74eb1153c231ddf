/*
 * Reads folders and options from the command line, loads the matching sprites and writes them
 * either as one sheet or as an icon. The content source must be added before anything is loaded,
 * as Asset finds the sprites through it. Failures go through Fail, which prints the reason and
 * gives exit code 1.
 */
using System.Globalization;
using Vyr.Engine;
using Vyr.Tools.Sheets;

// Draws the pictures of a kind side by side, with their names, to be looked at.
if (args.Length == 0 || args[0] is "-h" or "--help")
{
    Console.WriteLine("""
        sheets FOLDER... [--only TEXT] [--size N] [--zoom N] [--stretch WxH] [--out FILE] [--content FOLDER]

        Draws all pictures below folders of the content, such as "HeroHead", into one PNG.
          --only     leaves out pictures whose names don't contain the text
          --size     longest side of a picture on the sheet, 160 by default; 0 keeps native sizes
          --zoom     draws them larger, to look at their lines
          --stretch  shows frames as they look at that size

        sheets PICTURE --out FILE.ico

        Makes a program's icon of it.
        """);
    // Help that was asked for counts as success, a call without arguments as failure.
    return args.Length == 0 ? 1 : 0;
}

var folders = new List<string>();
var options = new Dictionary<string, string>();
for (var i = 0; i < args.Length; i++)
{
    // An option takes the argument after it as its value, whatever that looks like: "--size 80"
    // stores "80" under "size". If an option is repeated, the last value wins.
    if (!args[i].StartsWith("--", StringComparison.Ordinal))
        folders.Add(args[i]);
    else if (++i < args.Length)
        options[args[i - 1][2..]] = args[i];
    else
        return Fail($"{args[i - 1]} needs a value.");
}

var content = options.GetValueOrDefault("content") ?? ContentFolder.FindRoot();
if (content == null)
    return Fail("There is no folder 'content' here or above; name it with --content.");
var zoom = float.Parse(options.GetValueOrDefault("zoom", "1"), CultureInfo.InvariantCulture);
// Quality rises with the zoom, so that enlarged pictures are loaded finer and not just blown up.
Asset.AddSource(new ContentFolder(content) { Quality = 2 * zoom });
var only = options.GetValueOrDefault("only", "");
var sprites = folders.SelectMany(folder => Asset.LoadAll<Sprite>(folder))
    .Where(sprite => sprite.Name.Contains(only, StringComparison.OrdinalIgnoreCase)).ToArray();
// A call with options but no folder ends here too, so folders[0] exists below.
if (sprites.Length == 0)
    return Fail("There are no such pictures.");
var target = options.GetValueOrDefault("out", "sheet.png");
if (Path.GetExtension(target) == IconFile.Extension)
{
    File.WriteAllBytes(target, IconFile.Draw(content, folders[0]));
    return 0;
}

var sheet = new PictureSheet
{
    Zoom = zoom,
    LongestSide = int.Parse(options.GetValueOrDefault("size", "160")),
    Stretch = options.TryGetValue("stretch", out var size) ? PictureSheet.ParseSize(size) : null,
};
File.WriteAllBytes(target, sheet.Draw(sprites));
Console.WriteLine($"{sprites.Length} pictures drawn into {target}");
return 0;

static int Fail(string reason)
{
    Console.Error.WriteLine(reason);
    return 1;
}
