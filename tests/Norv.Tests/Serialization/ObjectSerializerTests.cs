/*
 * Checks what the object serializer promises beyond the bytes of single values: which classes data
 * may create, how nulls meet declared fields, reuse of buffers, reading from streams and what the
 * trace reveals. Letter and Form derive from ProtocolBase and can be read back. Bystander does
 * not, and can only be written.
 */
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Tests.Network;

namespace Norv.Tests.Serialization;

public class ObjectSerializerTests
{
    private readonly ObjectSerializer _serializer = new();

    [Fact]
    public void OnlyRecordsCanBeMadeFromData()
    {
        Assert.Contains(typeof(Letter), _serializer.Resolver.Types);
        Assert.DoesNotContain(typeof(Bystander), _serializer.Resolver.Types);

        var data = _serializer.Serialize(new Bystander());
        // Writing a Bystander works; reading is tried with a new serializer, which has not met the
        // class through writing it.
        Assert.Throws<NotSupportedSerializeTypeCodeException>(() => new ObjectSerializer().Deserialize(data, 0));

        // The bare hash of a record is not its code.
        var hash = BitConverter.GetBytes(Reflections.HashTypeCodeWithoutArrayOffset(typeof(Letter)));
        Assert.Throws<NotSupportedSerializeTypeCodeException>(() => _serializer.Deserialize([.. hash, 0], 0));
    }

    [Fact]
    public void WritingIntoABufferAgainAllocatesNothing()
    {
        var letter = new Letter { Password = "文", Enclosed = [new Letter(), new Letter()] };
        var writer = new ByteWriter();
        // The first run lets the buffer and anything cached reach full size, so that the measured
        // run shows only what repeats with every write.
        Write();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Write();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Write()
        {
            writer.Reset();
            _serializer.Serialize(writer, letter);
        }
    }

    [Fact]
    public void AStreamOfManyValuesReadsBackWhateverSizeItsPiecesHave()
    {
        // Text lengths run from 0 to 99, and one text has 200,000 characters, so that values fall
        // across the edges of whatever pieces the stream is read in.
        var letters = Enumerable.Range(0, 5000).Select(i => new Letter { Number = (uint)i, Password = new string('p', i % 100) }).ToArray();
        letters[7].Password = new string('q', 200_000);
        var formatter = _serializer.Resolver.ResolveFormatter(typeof(Letter[]));
        using var stream = new MemoryStream();
        var writer = new ByteWriter(stream);
        formatter.Serialize(writer, letters);
        // A second array follows directly, to show that reading the first one takes nothing from
        // it.
        formatter.Serialize(writer, letters[..1]);
        writer.Flush();
        stream.Position = 0;

        // One reader must serve both arrays, because bytes it has already drawn from the stream
        // may belong to the second.
        var reader = new ByteReader(stream);
        formatter.Deserialize(reader, out var first);
        formatter.Deserialize(reader, out var second);

        Assert.Equal(letters.Select(letter => (letter.Number, letter.Password)), ((Letter[])first!).Select(letter => (letter.Number, letter.Password)));
        Assert.Single((Letter[])second!);
        Assert.Throws<EndOfStreamException>(() => formatter.Deserialize(reader, out _));
    }

    /// <summary>Other writers leave out what is empty; whoever reads such a record counts on its declaration.</summary>
    [Fact]
    public void AFieldThatIsNeverAbsentStaysAsItWasCreated()
    {
        // Name and Pages are declared as never null, so the nulls forced in here arrive as the
        // initial "" and empty array. Sender is declared nullable, so its null does arrive and
        // replaces the letter that its initializer creates.
        var sent = new Form { Name = null!, Pages = null!, Sender = null };

        var received = (Form)_serializer.Deserialize(_serializer.Serialize(sent), 0)!;

        Assert.Equal("", received.Name);
        Assert.Empty(received.Pages);
        Assert.Null(received.Sender);
    }

    [Fact]
    public void TheTraceNamesFieldsButNoSecrets()
    {
        var lines = new List<string>();
        var serializer = new ObjectSerializer(new ObjectSerializerOptions { DebugOutput = lines.Add });

        serializer.Deserialize(serializer.Serialize(new Letter { Number = 7, Password = "swordfish" }), 0);

        // A trace line gives the field's full name, its value in parentheses and its formatter;
        // for a null, both value and formatter stay empty.
        Assert.Contains("SF Norv.Tests.Network.Letter.Number=(7) Norv.Serialization.Formatters.UInt32Formatter", lines);
        Assert.Contains("DF Norv.Tests.Network.Letter.Enclosed=() ", lines);
        Assert.DoesNotContain(lines, line => line.Contains("swordfish"));
    }

    public class Form : ProtocolBase
    {
        public string Name = "";
        public uint[] Pages = [];
        public Letter? Sender = new();
    }

    public class Bystander
    {
        public uint Number;
    }
}
