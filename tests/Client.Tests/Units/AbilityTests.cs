/*
 * Checks the lines that describe a badge's abilities to the player. Badges are put together by
 * hand on top of the sample game data, and GetAbles turns them into entries of type and text. With
 * showsNext the entries also tell what the next level adds, with ??? for what is not yet known.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.Tests.Sample;
using Vyr.Units;
using Able = GameCore.BadgesGameCore.BadgeAbleData.AbleType;

namespace Client.Tests.Units;

public sealed class AbilityTests
{
    private static readonly GameSettingContext Settings = SampleData.Settings;

    [Theory]
    [InlineData(AbleType.HpPercent, 0.155f, "15.5%")]
    [InlineData(AbleType.Luck, 0.05f, "5%")]
    [InlineData(AbleType.MagicDefPercent, 0.02825052f, "2.8%")]
    [InlineData(AbleType.Atk, 120.9f, "120")]
    public void NumbersReadAsPlayersExpect(AbleType type, float value, string text) => Assert.Equal(text, AbleEntry.Of(type, value).Value);

    [Fact]
    public void ABadgeTellsWhatItsNextLevelBrings()
    {
        var badge = new BadgeData
        {
            SettingId = Settings.Badges.First(row => row.Rare == BadgeRare.SSR).Id,
            Level = 2,
            BadgeAbleDatas =
            [
                new() { ableType = (byte)Able.Hp },
                Attached(Able.AtkPercent, 1, day: 2),
                Attached(Able.PhysicalDef, 1, day: 1),
                Attached(Able.Luck, 1, day: 1),
            ],
        };
        var hp = Settings.BadgeMainAbles.First(row => row.ableType == BadgeMainAbleSetting.AbleType.Hp).ValueList;

        // Its skill, its main ability, what it gained in that order, and what is still a secret.
        var ables = badge.GetAbles(Settings, showsNext: true);
        // The physical defence was gained a day before the attack, so it comes first although it
        // is listed second. Luck is attached too but gets no line.
        Assert.Equal([AbleType.None, AbleType.Hp, AbleType.PhysicalDef, AbleType.AtkPercent, AbleType.None], ables.Select(able => able.Type));
        // The level is the index into the value list: at level 2 the line shows hp[2] and the step
        // up to hp[3].
        Assert.Equal(($"{hp[2]} + {hp[3] - hp[2]}", "???"), (ables[1].Value, ables[4].Value));
        Assert.Equal(hp[2].ToString(), badge.GetAbles(Settings, showsNext: false)[1].Value);

        // No line is left for it.
        badge.BadgeAbleDatas = [.. badge.BadgeAbleDatas, Attached(Able.Hp, 9, day: 3), Attached(Able.Atk, 9, day: 4)];
        Assert.DoesNotContain("???", badge.GetAbles(Settings, showsNext: true).Select(able => able.Value));

        badge.Level = 11;
        // At this level the next gain goes to an ability that is already there, so the ??? follows
        // the last line's value instead of taking a line of its own.
        Assert.EndsWith("+ ???", badge.GetAbles(Settings, showsNext: true)[^1].Value);
    }

    /// <summary>A battle counts it, whatever its size.</summary>
    [Fact]
    public void ABadgeTellsOfItsSpecialAbilityToo()
    {
        var special = Attached(Able.AddRapLimit, 1, day: 1);
        special.valueGroup = (byte)BadgeAbleData.ValueGroup.Large;

        // The badge has no SettingId and no main ability, so the special one is the single line.
        var able = Assert.Single(new BadgeData { BadgeAbleDatas = [special] }.GetAbles(Settings, showsNext: false));
        Assert.Equal((AbleType.AddRapLimit, "1"), (able.Type, able.Value));
    }

    /// <summary>
    /// Builds an attached ability of medium size; the day sets its place in the order of gaining.
    /// </summary>
    private static BadgeAbleData Attached(Able type, float value, int day) => new()
    {
        ableClass = (byte)BadgeAbleData.AbleClass.Attach,
        ableType = (byte)type,
        valueGroup = (byte)BadgeAbleData.ValueGroup.Medium,
        Value = value,
        CreateTime = new DateTime(2026, 1, day),
    };
}
