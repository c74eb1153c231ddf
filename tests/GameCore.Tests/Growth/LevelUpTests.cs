/*
 * Checks how gained experience turns into levels for heroes and monsters, using a small experience
 * table made for these cases. A row's id is the level reached, and its value is what the step up
 * to it costs. The level methods change level and exp through ref parameters and report the next
 * need separately.
 */
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace GameCore.Tests.Growth;

public class LevelUpTests
{
    // Level 5 needs more digits than a float holds; level 6 cannot be reached.
    private readonly GameSettingContext settings = TestGameData.Load(("exp.xml",
        "<exp id='2' hero_exp='100' monster_exp='101'/><exp id='3' hero_exp='200' monster_exp='200'/><exp id='4' hero_exp='300' monster_exp='300'/>" +
        "<exp id='5' hero_exp='16777219' monster_exp='1'/><exp id='6' hero_exp='0' monster_exp='0'/>"));

    /// <summary>
    /// In the third case 60 + 290 = 350 pays 100 and 200, which leaves level 3 with 50. At the
    /// highest level, or where no next level can be reached, leftover experience is cleared; this
    /// counts as a change even if nothing was added, as with 3, 7, 0.
    /// </summary>
    [Theory]
    // level, exp, added, highest level -> level, exp, next need, anything changed
    [InlineData(1, 0, 99, 10, 1, 99, 100, true)]
    [InlineData(1, 0, 100, 10, 2, 0, 200, true)]
    [InlineData(1, 60, 290, 10, 3, 50, 300, true)]
    [InlineData(1, 0, 1000, 3, 3, 0, 0, true)]
    [InlineData(3, 0, 1000, 3, 3, 0, 0, false)]
    [InlineData(3, 7, 0, 3, 3, 0, 0, true)]
    [InlineData(4, 0, 16777219, 10, 5, 0, 0, true)]
    [InlineData(9, 5, 5, 10, 9, 0, 0, true)]
    public void HeroesRiseAsFarAsTheirExperienceGoes(
        int level, uint exp, long added, int highest, int newLevel, uint newExp, long nextNeed, bool changed)
    {
        var oldLevel = level;
        Assert.Equal(changed, settings.CheckHeroLevel(ref level, ref exp, out var levelUp, out var maxExp, highest, 1, added));
        Assert.Equal((newLevel, newExp, nextNeed, newLevel > oldLevel), (level, exp, maxExp, levelUp));
    }

    [Fact]
    public void AScaledNeedIsPaidInWholeNumbers()
    {
        var (level, exp) = (1, 0u);
        // Half of 101 is 50.5, but 50 is charged, so 60 leaves 10.
        settings.CheckMonsterLevel(ref level, ref exp, out _, out _, 10, 0.5f, 60);
        Assert.Equal((2, 10u), (level, exp));
    }

    [Fact]
    public void TheNeedOfSeveralLevelsEndsAtOneThatCannotBeReached()
    {
        // The second argument is a number of levels, not a target: from level 1 three steps cost
        // 100 + 200 + 300, less the 50 already held. From level 3 the third step would be level 6,
        // so there is no total.
        Assert.True(settings.GetHeroTotalNeedExp(1, 3, 50, out var total));
        Assert.Equal(550, total);
        Assert.False(settings.GetHeroTotalNeedExp(3, 3, 0, out _));
    }
}
