using GameCore.ItemsGameCore;
using Norv.Serialization;

namespace GameCore.Tests.Wire;

public class WireFormTests
{
    [Theory]
    [InlineData(typeof(ItemCnt), 0xF7AA945C)]
    [InlineData(typeof(ItemCnt[]), 0xF7AA945D)]
    [InlineData(typeof(ItemCnt[][][]), 0xF7AA945F)]
    public void RecordsKeepTheirCodes(Type type, uint code) => Assert.Equal(code, Reflections.HashTypeCode(type));

    [Fact]
    public void ADerivedRecordKeepsItsTypeInsideAMessage()
    {
        var message = new M2C_UpdateItem { UpdateItems = [new UseItemData { OldCount = 7, Count = 3 }, null!] };

        var copy = (M2C_UpdateItem)Frames.Read(Frames.Write(message))!;

        Assert.Equal(7u, Assert.IsType<UseItemData>(copy.UpdateItems[0]).OldCount);
        Assert.Null(copy.UpdateItems[1]);
    }
}
