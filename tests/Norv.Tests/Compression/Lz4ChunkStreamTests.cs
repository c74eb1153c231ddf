/*
 * Checks the chunk format of the two LZ4 streams, byte by byte and through Unpack. A chunk starts
 * with a flag, 1 for packed and 0 for stored data. The unpacked length follows in groups of 7
 * bits, lowest first; a packed chunk then gives its packed length before the data.
 */
using System.Security.Cryptography;
using Norv.Compression;

namespace Norv.Tests.Compression;

public class Lz4ChunkStreamTests
{
    [Fact]
    public void AFullBlockAndItsRestAreTwoChunks()
    {
        // One byte more than a block of 1 MiB, so a second chunk is needed.
        var data = new byte[1024 * 1024 + 1];
        data[^1] = 7;
        var target = new MemoryStream();
        using (var writer = new Lz4ChunkWriteStream(target))
        {
            writer.Write(data);
            writer.Flush();
        }

        // 80 80 40 is 64 × 128 × 128 = 1,048,576, the full block.
        Assert.Equal([1, 0x80, 0x80, 0x40], target.ToArray()[..4]);
        // The byte left over is stored: flag 0, length 1, value 7.
        Assert.Equal([0, 1, 7], target.ToArray()[^3..]);
        Assert.Equal(data, Unpack(target.ToArray()));
    }

    [Fact]
    public void WhatDoesNotShrinkIsStoredAsItIs()
    {
        // Random bytes don't compress, which forces the stored form. The length 300 is 44 + 2 ×
        // 128, written as AC 02.
        var data = RandomNumberGenerator.GetBytes(300);
        var target = new MemoryStream();
        using (var writer = new Lz4ChunkWriteStream(target))
        {
            writer.Write(data);
            writer.Flush();
        }
        Assert.Equal([0, 0xAC, 0x02, .. data], target.ToArray());
    }

    /// <summary>
    /// In the second case an empty chunk with flag 4 is passed over and the stored 9 behind it is
    /// read. Flag 5 with data is not supported. The next four end before the promised bytes, and
    /// the last holds two packed bytes that can't unpack to the promised five.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("0400" + "000109", null)]
    [InlineData("05010100", typeof(NotSupportedException))]
    [InlineData("00", typeof(EndOfStreamException))]
    [InlineData("000301", typeof(EndOfStreamException))]
    [InlineData("010102FFFF", typeof(EndOfStreamException))]
    [InlineData("00FFFFFFFF7F", typeof(EndOfStreamException))]
    [InlineData("01050211FF", typeof(InvalidDataException))]
    public void Chunks(string hexadecimal, Type? error)
    {
        var data = Convert.FromHexString(hexadecimal);
        if (error == null)
            Assert.Equal(data.Length > 0 ? [9] : [], Unpack(data));
        else
            Assert.Throws(error, () => Unpack(data));
    }

    private static byte[] Unpack(byte[] data)
    {
        var result = new MemoryStream();
        new Lz4ChunkReadStream(new MemoryStream(data)).CopyTo(result);
        return result.ToArray();
    }
}
