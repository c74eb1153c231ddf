/*
 * Turns the words of the command line into settings for a preview run and works out the name of
 * each picture's file. Parse sorts the words into layouts and options, Set stores each option's
 * value, and the defaults that depend on several options are filled in last. Input that can't be
 * read ends in a FormatException whose message is meant for the user. FileFor is for use after
 * Parse, because it looks at how many sizes there are.
 */
using System.Globalization;
using Assets.Modules.Battle;

namespace Vyr.Tools.Preview;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Help = """
        preview LAYOUT... [--size WxH,WxH] [--after SECONDS] [--zoom FACTOR] [--data CLASS] [--out FILE] [--content FOLDER]

        Draws windows, cells or scenes, named by their paths below the content, into PNG files. Needs no display.
        A window that stands in a scene of the game goes by the name of its sample, such as HeroStar.
          --size     of the window, 1280x720 by default; several give several files
          --after    how long the game runs before the picture is taken, 0.5 by default
          --zoom     how much nearer the camera goes to a piece of the world
          --data     the sample class that fills it; by default the one named after the layout
          --out      the file, .png or .webp; by default the layout's name in the folder "preview"

        preview TIMELINE... --strip FRAMES [--outcome Hit|Critical|Miss|Mixed] [--facing LEFT|RIGHT|UP|DOWN] [--hero ID]

        Plays a battle's timeline on a stage and draws it as a strip of frames, each 480x270 by default.

        preview DialogVyr/ID...

        Reads a talk and draws a frame of each step that has words, all its branches too.
        """;

    public List<string> Layouts { get; } = [];

    /// <summary>
    /// Holds at least one size once Parse is done, each 1x1 or larger. A second entry makes FileFor
    /// put the size into the file names.
    /// </summary>
    public List<(int Width, int Height)> Sizes { get; } = [];

    public float After { get; set; } = 0.5f;

    public float Zoom { get; private set; } = 1;

    public string? Data { get; set; }

    public string? Out { get; private set; }

    /// <summary>
    /// Null if not given; the program then searches for the folder itself.
    /// </summary>
    public string? Content { get; private set; }

    /// <summary>The frames of a timeline's strip; 0 for a single picture.</summary>
    public int Strip { get; private set; }

    public SampleAction.Outcome Outcome { get; private set; }

    public MoveDirect Facing { get; private set; } = MoveDirect.LEFT;

    public uint Hero { get; private set; } = 10001;

    /// <summary>
    /// Goes through the words once, from left to right. An option takes the next word as its value
    /// whatever it looks like. Repeated layouts and sizes add up, while for the other options the
    /// last one counts.
    /// </summary>
    public static Options Parse(string[] args)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
                options.Layouts.Add(args[i]);
            else if (i + 1 < args.Length)
                options.Set(args[i], args[++i]);
            else
                throw new FormatException($"{args[i]} needs a value.");
        }

        // Waits until all words are read, since --strip or a talk may come after anything else.
        // One talk among the layouts is enough to make 480x270 the default for all of them.
        if (options.Sizes.Count == 0)
            options.Sizes.Add(options.Strip > 0 || options.Layouts.Exists(TalkStrip.IsTalk) ? (480, 270) : (1280, 720));
        return options;
    }

    /// <summary>The file for a layout at a size.</summary>
    public string FileFor(string layout, (int Width, int Height) size)
    {
        // Only the last part of the layout's path is kept: Scenes/VyrBattle becomes VyrBattle.png
        // in the folder "preview".
        var path = Out ?? Path.Combine("preview", Path.GetFileNameWithoutExtension(layout) + ".png");
        // Without this, the sizes of one layout would overwrite each other. The size goes before
        // the extension: a.webp at 480x270 becomes a-480x270.webp.
        if (Sizes.Count > 1)
            path = Path.ChangeExtension(path, null) + $"-{size.Width}x{size.Height}{Path.GetExtension(path)}";
        return path;
    }

    private void Set(string name, string value)
    {
        switch (name)
        {
            case "--size":
                foreach (var size in value.Split(','))
                {
                    var parts = size.Split('x');
                    // Only a small x separates the numbers, and both must be whole and at least 1.
                    // A bad size anywhere in the list ends the parsing.
                    if (parts.Length != 2 || !int.TryParse(parts[0], out var width) || !int.TryParse(parts[1], out var height) || width < 1 || height < 1)
                        throw new FormatException($"'{size}' is no size; write 1280x720.");
                    Sizes.Add((width, height));
                }

                break;
            case "--after":
                After = Number(value);
                break;
            case "--zoom":
                // Zero and negative factors are raised to 0.01, so --zoom 0 still gives a positive
                // zoom.
                Zoom = MathF.Max(Number(value), 0.01f);
                break;
            case "--strip":
                // The fraction is cut off: 3.9 gives 3 frames, and 0.5 gives 0, which means a
                // single picture.
                Strip = (int)Number(value);
                break;
            case "--outcome":
                Outcome = Member<SampleAction.Outcome>(value);
                break;
            case "--facing":
                Facing = Member<MoveDirect>(value);
                break;
            case "--hero":
                Hero = (uint)Number(value);
                break;
            case "--data":
                Data = value;
                break;
            case "--out":
                Out = value;
                break;
            case "--content":
                Content = value;
                break;
            default:
                throw new FormatException($"There is no option {name}.");
        }
    }

    /// <summary>
    /// Upper and lower case are alike, so "left" finds LEFT. The message of a failure lists the
    /// names that would have worked.
    /// </summary>
    private static T Member<T>(string text)
        where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var member) ? member : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>
    /// Reads with the invariant culture, so that 0.5 means the same whatever the language of the
    /// machine.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"'{text}' is no number.");
}
