using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using PracticeServer;

namespace Vyr.Tools;

/// <summary>All texts in the code of the game and its server, among them the names by which it asks for things. None in the one file that players get.</summary>
internal static class ProgramTexts
{
    public static IReadOnlySet<string> All { get; } = new[] { typeof(ProgramTexts), typeof(PracticeServerHost) }.SelectMany(part => Read(part.Assembly)).ToHashSet();

    private static IEnumerable<string> Read(Assembly part)
    {
        var path = Path.Combine(AppContext.BaseDirectory, $"{part.GetName().Name}.dll");
        // Players get the whole program in one file. What the build asks stands in files of its own.
        if (!File.Exists(path))
            yield break;
        using var program = new PEReader(File.OpenRead(path));
        var texts = program.GetMetadataReader();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = texts.GetNextHandle(text))
            yield return texts.GetUserString(text);
    }
}
