using Norv.Network.Protocols;

namespace GameCore.Tests.Wire;

/// <summary>What a hostile or broken peer may send: nothing of it may hang, end the process or fill the memory.</summary>
public class BadFrameTests
{
    private const int FrameCount = 300_000;
    private const int HeaderSize = 10;

    /// <summary>An error's text and trace, and formatters that are made on first use.</summary>
    private const int FixedAllowance = 256 * 1024;

    /// <summary>A record in memory takes more room than on the wire, where absent fields are 4 bytes each.</summary>
    private const int MemoryPerByte = 16;

    [Fact]
    public void DamagedFramesFailWithoutHarm()
    {
        var filler = new RecordFiller(2);
        var sound = Frames.Serializer.GetSerializableTypes()
            .Where(ProtocolBase.IsAssignableFromType)
            .Select(type => Frames.Write((ProtocolBase)filler.Fill(type)))
            .ToArray();
        foreach (var frame in sound)
            Assert.NotNull(Frames.Read(frame));

        Parallel.For(0, FrameCount, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
        {
            var random = new Random(i);
            var frame = (byte[])sound[random.Next(sound.Length)].Clone();
            Damage(ref frame, random);
            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                Frames.Read(frame);
            }
            catch (Exception error)
            {
                Assert.IsNotType<OutOfMemoryException>(error);
            }
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            var unpacked = Math.Max(frame.Length, frame.Length < HeaderSize ? 0 : BitConverter.ToInt32(frame, 2));
            Assert.True(allocated <= FixedAllowance + ((long)MemoryPerByte * unpacked), $"Frame {i} of {frame.Length} bytes took {allocated}.");
        });
    }

    private static void Damage(ref byte[] frame, Random random)
    {
        switch (random.Next(4))
        {
            case 0:
                random.NextBytes(frame);
                break;
            case 1:
                Array.Resize(ref frame, random.Next(frame.Length));
                break;
            case 2:
                // Counts and lengths far beyond the data.
                BitConverter.TryWriteBytes(frame.AsSpan(random.Next(frame.Length - 4)), random.Next());
                break;
            default:
                for (var n = random.Next(1, 5); n > 0; n--)
                    frame[random.Next(HeaderSize, frame.Length)] = (byte)random.Next(256);
                break;
        }
    }
}
