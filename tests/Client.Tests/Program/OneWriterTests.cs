using System.Text.RegularExpressions;
using GameCore.Tests.Sample;

namespace Client.Tests;

/// <summary>Of a class with several files, one declares a field and writes it; the others ask that file's methods to.</summary>
public sealed partial class OneWriterTests
{
    [Fact]
    public void AFieldIsWrittenOnlyInTheFileThatDeclaresIt()
    {
        var root = Path.Combine(SampleData.Content, "..", "src");
        var classes = Directory.GetDirectories(root).SelectMany(Directory.GetDirectories).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj"))
            .SelectMany(folder => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories))
            .Select(file => (Name: Path.GetFileName(file), Code: DirectionTests.CodeOf(file)))
            .GroupBy(file => Part().Match(file.Code) is var part ? (part.Groups["space"].Value, part.Groups["name"].Value) : default)
            .Where(files => files.Key != ("", "") && files.Count() > 1).ToArray();
        Assert.NotEmpty(classes);

        var problems = classes.SelectMany(files =>
        {
            var homes = files.SelectMany(file => NamesIn(Declared(), file.Code).Select(name => (name, file.Name))).ToLookup(field => field.name, field => field.Name);
            return files.SelectMany(file => NamesIn(Written(), file.Code).Distinct().Where(name => homes.Contains(name) && !homes[name].Contains(file.Name))
                .Select(name => $"{file.Name} writes {name}. Declare it there, or let a method in {homes[name].First()} do it."));
        }).ToArray();
        Assert.True(problems.Length == 0, string.Join('\n', problems));
    }

    private static IEnumerable<string> NamesIn(Regex pattern, string code) =>
        pattern.Matches(code).SelectMany(found => found.Groups["names"].Value.Split(", "));

    [GeneratedRegex(@"^namespace (?<space>\S+);[\s\S]*?^(?:\w+ )*partial class (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex Part();

    /// <summary>Fields, and properties that only keep a value. Public fields are those of records, which everybody fills in.</summary>
    [GeneratedRegex(@"^    (?:\[.*?\] )*(?:(?:private|protected|internal|static) )+(?:\(.*?\)\S*|[^=;({]+) (?<names>\w+(?:, \w+)*)(?: = |;)|^    \w.* (?<names>\w+) \{ get.* set; \}", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Assigned alone or with others, counted up or down, or handed out to be written. Not the lines of an initializer, which end with a comma.</summary>
    [GeneratedRegex(@"(?<=^ +|=> |; |\) |else |= |\(|this\.)(?<names>\w+) (?:[-+*/%|&^]|\?\?)?= (?!.*,$)|(?<=^ +|=> )\((?<names>[^()\n]*)\) = |(?<![\w.])(?<names>\w+)(?:\+\+|--)|(?:\+\+|--|\bref |\bout )(?<names>\w+)\b(?![ .\[])", RegexOptions.Multiline)]
    private static partial Regex Written();
}
