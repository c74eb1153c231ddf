/*
 * Pins the wire format down to codes and bytes, so that a change to the serializer can't go
 * unseen. Unlike a round trip, which passes if writing and reading change together, the first two
 * tests compare with fixed values. The last one checks that the type of a derived record survives.
 */
using GameCore.CharactersGameCore;
using GameCore.ItemsGameCore;
using Norv.Serialization;

namespace GameCore.Tests.Wire;

public class WireFormTests
{
    /// <summary>
    /// Each array level adds 1 to the code of the element: 5C at the end becomes 5D for one level
    /// and 5F for three.
    /// </summary>
    [Theory]
    [InlineData(typeof(ItemCnt), 0xF7AA945C)]
    [InlineData(typeof(ItemCnt[]), 0xF7AA945D)]
    [InlineData(typeof(ItemCnt[][][]), 0xF7AA945F)]
    public void RecordsKeepTheirCodes(Type type, uint code) => Assert.Equal(code, Reflections.HashTypeCode(type));

    /// <summary>Foreign servers count on every byte of this.</summary>
    [Fact]
    public void TheLoginHasItsFrame()
    {
        var login = new C2M_ClientLogin
        {
            ProtocolHash = 0x01020304,
            AccountName = "abc",
            ReconnectKey = new Guid("00112233-4455-6677-8899-aabbccddeeff"),
            BeforeWorldChatChannelId = 1,
        };

        // Numbers lie low byte first. 3F is 63: two lengths of 4 bytes and the 55 (37) bytes of
        // the record after them. "abc" is 00, its length 03 and its letters; in the Guid the first
        // three groups are reversed, as in Guid.ToByteArray.
        Assert.Equal(
            "3F00" + "37000000" + "37000000" + "2010E12F" + "00"
            + "7C0AF222" + "04030201"
            + "305AD42D" + "0003616263"
            + "3039D096" + "00"
            + "807663DD" + "33221100554477668899AABBCCDDEEFF"
            + "7C0AF222" + "01000000",
            Convert.ToHexString(Frames.Write(login)));
    }

    [Fact]
    public void ADerivedRecordKeepsItsTypeInsideAMessage()
    {
        // The null entry checks that a gap in the array keeps its place.
        var message = new M2C_UpdateItem { UpdateItems = [new UseItemData { OldCount = 7, Count = 3 }, null!] };

        var copy = (M2C_UpdateItem)Frames.Read(Frames.Write(message))!;

        // IsType demands the exact type, so a copy reduced to a base type would fail.
        Assert.Equal(7u, Assert.IsType<UseItemData>(copy.UpdateItems[0]).OldCount);
        Assert.Null(copy.UpdateItems[1]);
    }
}
