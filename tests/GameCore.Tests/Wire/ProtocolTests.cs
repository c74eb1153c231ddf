using System.Runtime.CompilerServices;
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.Tests.Wire;

/// <summary>
/// Programs of different versions cannot talk to each other once a message has changed, so no change may slip through:
/// Protocol.txt lists the hash of the whole and the code of every record.
/// </summary>
public class ProtocolTests
{
    private const string RenewVariable = "RENEW_PROTOCOL";

    [Fact]
    public void TheWireIsAsItIsWrittenDown()
    {
        var serializer = Frames.Serializer;
        string[] now =
        [
            $"{serializer.ProtocolHash:X8} protocol hash",
            .. serializer.GetSerializableTypes().Where(ProtocolBase.IsAssignableFromType)
                .Select(type => $"{Reflections.HashTypeCode(type):X8} {type.FullName}").Order(NameOrder),
        ];
        var file = Path.Combine(Path.GetDirectoryName(ThisFile())!, "Protocol.txt");
        if (Environment.GetEnvironmentVariable(RenewVariable) == "1")
            File.WriteAllLines(file, now);
        var written = File.ReadAllLines(file);
        Assert.True(
            written.SequenceEqual(now),
            $"The protocol has changed; clients and servers of before cannot talk to this version. If that is meant, run this test with {RenewVariable}=1 "
            + $"and commit Protocol.txt.\nGone:\n{Lines(written.Except(now))}\nNew:\n{Lines(now.Except(written))}");
    }

    private static IComparer<string> NameOrder { get; } = Comparer<string>.Create((a, b) => string.CompareOrdinal(a, 8, b, 8, int.MaxValue));

    private static string Lines(IEnumerable<string> lines) => string.Join('\n', lines.Select(line => "  " + line));

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
