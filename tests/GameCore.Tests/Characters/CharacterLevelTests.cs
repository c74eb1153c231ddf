/*
 * Checks how CheckCharLevel spends experience: reaching levels 2, 3 and 4 costs 100, 200 and 300.
 */
using GameCore.CharactersGameCore;

namespace GameCore.Tests.Characters;

public class CharacterLevelTests
{
    private readonly GameSettingContext settings = TestGameData.Load(
        ("exp.xml", "<exp id='2' char_exp='100'/><exp id='3' char_exp='200'/><exp id='4' char_exp='300'/>"));

    /// <summary>
    /// From level 1, 350 pays 100 and 200 and leaves 50 at level 3. With 9999 the table ends at 4,
    /// below the given limit of 9, and the rest becomes 0.
    /// </summary>
    [Theory]
    [InlineData(50, 49, 1, 99)]
    [InlineData(0, 300, 3, 0)]
    [InlineData(0, 350, 3, 50)]
    [InlineData(0, 9999, 4, 0)]
    [InlineData(10, 0, 1, 10)]
    public void Levels(long nowExp, long addExp, int expectedLevel, long expectedExp)
    {
        var level = 1;
        settings.CheckCharLevel(ref level, ref nowExp, 9, addExp);
        Assert.Equal((expectedLevel, expectedExp), (level, nowExp));
    }

    [Fact]
    public void WhatIsLeftAtTheHighestLevelIsLost()
    {
        var (level, exp) = (1, 0L);
        settings.CheckCharLevel(ref level, ref exp, 2, 150);
        Assert.Equal((2, 0L), (level, exp));
    }
}
