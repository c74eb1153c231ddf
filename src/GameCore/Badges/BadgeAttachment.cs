using Norv.Utilities;
using static GameCore.BadgesGameCore.BadgeAbleData;

namespace GameCore.BadgesGameCore;

/// <summary>Draws the abilities that a badge gains on its way up.</summary>
internal static class BadgeAttachment
{
    private const int RaiseLevel = 12;
    private const float LowestRoll = 0.8f;
    private const float HighestRoll = 1.2f;

    private static readonly Dictionary<AbleGroup, AbleType[]> Ables = new()
    {
        [AbleGroup.GroupA] = [AbleType.Hp, AbleType.Atk, AbleType.PhysicalDef, AbleType.MagicDef],
        [AbleGroup.GroupB] = [AbleType.HpPercent, AbleType.AtkPercent, AbleType.PhysicalDefPercent, AbleType.MagicDefPercent],
        [AbleGroup.GroupC] =
            [AbleType.AddRapLimit, AbleType.AddRapRecover, AbleType.Skill1_LessCD, AbleType.Skill2_LessCD, AbleType.SpSkillSpCost, AbleType.BadgeSkill_LessCD],
    };

    /// <summary>Gives what the badge's present level brings, if it brings anything.</summary>
    public static void Grow(BadgeData badge, BadgeRare rarity, GameSettingContext settings, RandomSource random, DateTime now)
    {
        var odds = GetAttachAbleGroupProbs(settings, rarity, badge.Level, out var valueGroup);
        if (odds.Count == 0)
            return;
        var group = Probability.CumulativeDistribution(random, odds, entry => entry.Value, out _, out var drawn) ? drawn.Key : AbleGroup.GroupA;
        var owned = badge.BadgeAbleDatas.Where(able => able.ableClass == (byte)AbleClass.Attach).ToArray();
        if (badge.Level == RaiseLevel && owned.Length > 0)
        {
            Raise(owned, group, random);
            return;
        }
        // An ability of the same kind and size would take the place of the old one instead of adding to it.
        var choices = Ables[group].Where(type => !owned.Any(able => able.ableType == (byte)type && able.valueGroup == (byte)valueGroup)).ToArray();
        if (choices.Length == 0)
            return;
        badge.UpdateBadgeAble([new BadgeAbleData
        {
            BadgeId = badge.Id,
            ableClass = (byte)AbleClass.Attach,
            ableType = (byte)choices[random.Next(choices.Length)],
            valueGroup = (byte)valueGroup,
            Value = group == AbleGroup.GroupC ? 1 : Roll(random),
            CreateTime = now,
        }]);
    }

    /// <summary>The last level makes an ability bigger instead of adding one. Counting abilities are never bigger than 1.</summary>
    private static void Raise(BadgeAbleData[] owned, AbleGroup group, RandomSource random)
    {
        var sized = owned.Where(able => !Ables[AbleGroup.GroupC].Contains((AbleType)able.ableType)).ToArray();
        var preferred = sized.Where(able => Ables[group].Contains((AbleType)able.ableType)).ToArray();
        var choices = preferred.Length > 0 ? preferred : sized;
        if (choices.Length > 0)
            choices[random.Next(choices.Length)].Value += Roll(random);
    }

    private static float Roll(RandomSource random) => Probability.GetRandomFloat(random, LowestRoll, HighestRoll);
}
