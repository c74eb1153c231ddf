/*
 * Adds up what a hero's worn badges give, for a caller to apply to the hero. FindWorn first picks
 * the badges by slot, then Of walks them: main abilities take their value from a settings table by
 * badge level, attached ones multiply their own value by a factor of their value group. The title
 * of slots 1 and 2 comes last. The setters are private and Of fills a fresh instance, so a
 * finished bonus does not change.
 */
namespace GameCore.BadgesGameCore;

/// <summary>What the badges of one hero add together. The order of the sums counts, since they are floats.</summary>
public sealed class BadgeBonus
{
    private BadgeBonus()
    {
    }

    /// <summary>
    /// One shared instance with every sum at zero and no title. It can be handed out freely because
    /// Of never adds to it.
    /// </summary>
    public static BadgeBonus None { get; } = new();

    public float Hp { get; private set; }

    public float Atk { get; private set; }

    public float PhysicalDef { get; private set; }

    public float MagicDef { get; private set; }

    /// <summary>
    /// Fed by the title's AddLuck alone.
    /// </summary>
    public float Crit { get; private set; }

    // Shares: 0.1 is a tenth more.
    public float HpPercent { get; private set; }

    public float AtkPercent { get; private set; }

    public float PhysicalDefPercent { get; private set; }

    public float MagicDefPercent { get; private set; }

    public int RapRecover { get; private set; }

    public int RapLimit { get; private set; }

    // By so many turns skills rest less, and so much less power the special skill needs.
    public int Skill1LessCD { get; private set; }

    public int Skill2LessCD { get; private set; }

    public int BadgeSkillLessCD { get; private set; }

    public int AoyiSkillCost { get; private set; }

    /// <summary>The title that the badges in slots 1 and 2 form together.</summary>
    public BadgeTitleCombineSetting? Title { get; private set; }

    /// <summary>Those of the badges that the hero wears, by their slots.</summary>
    public static OrderedDictionary<byte, BadgeData> FindWorn(GameSettingContext settings, Guid heroId, IEnumerable<BadgeData> badges)
    {
        // Keeps the order in which slots first appear, and Of sums in that order.
        OrderedDictionary<byte, BadgeData> worn = [];
        foreach (var badge in badges)
        {
            // Slot 0 means not worn, and a badge whose group setting is missing is left out too.
            // If two badges claim one slot, the later one wins but keeps the earlier one's
            // position.
            if (badge is { Slot: not 0 } && badge.HeroId == heroId && badge.GetGroupSetting(settings) != null)
                worn[badge.Slot] = badge;
        }
        return worn;
    }

    public static BadgeBonus Of(GameSettingContext settings, IReadOnlyDictionary<byte, BadgeData> worn)
    {
        var bonus = new BadgeBonus();
        foreach (var badge in worn.Values)
        {
            foreach (var able in badge.BadgeAbleDatas)
            {
                if (able.ableClass == (byte)BadgeAbleData.AbleClass.Main)
                    bonus.AddMainAble(settings, (BadgeAbleData.AbleType)able.ableType, badge.Level);
                else if (able.ableClass == (byte)BadgeAbleData.AbleClass.Attach)
                    bonus.AddAttachedAble(settings, able);
            }
        }
        bonus.AddTitle(settings, worn);
        return bonus;
    }

    /// <summary>
    /// The ability's own Value is not read: the settings row for its type gives the number at index
    /// level. A missing row, or a level outside the list, adds 0.
    /// </summary>
    private void AddMainAble(GameSettingContext settings, BadgeAbleData.AbleType type, int level)
    {
        if (BadgeAbleData.DataAbleTransToSettingAble(type, out var mainType))
            AddValue(type, settings.BadgeMainAbles.FirstOrDefault(row => row.ableType == mainType)?.ValueList.ElementAtOrDefault(level) ?? 0);
    }

    private void AddAttachedAble(GameSettingContext settings, BadgeAbleData able)
    {
        var type = (BadgeAbleData.AbleType)able.ableType;
        // A value group or type without an entry gives factor 0, so shares and plain values then
        // add nothing, while the counting abilities below still count.
        var factor = settings.BadgeValueGroupDatas.GetValueOrDefault((BadgeAbleData.ValueGroup)able.valueGroup)?.AbleDatas.GetValueOrDefault(type) ?? 0;
        var value = able.Value * factor;
        switch (type)
        {
            case BadgeAbleData.AbleType.HpPercent:
                HpPercent += value;
                break;
            case BadgeAbleData.AbleType.AtkPercent:
                AtkPercent += value;
                break;
            case BadgeAbleData.AbleType.PhysicalDefPercent:
                PhysicalDefPercent += value;
                break;
            case BadgeAbleData.AbleType.MagicDefPercent:
                MagicDefPercent += value;
                break;
            // From here on each ability is worth exactly one, however large its value or group.
            case BadgeAbleData.AbleType.AddRapLimit:
                RapLimit++;
                break;
            case BadgeAbleData.AbleType.AddRapRecover:
                RapRecover++;
                break;
            case BadgeAbleData.AbleType.Skill1_LessCD:
                Skill1LessCD++;
                break;
            case BadgeAbleData.AbleType.Skill2_LessCD:
                Skill2LessCD++;
                break;
            case BadgeAbleData.AbleType.SpSkillSpCost:
                AoyiSkillCost++;
                break;
            case BadgeAbleData.AbleType.BadgeSkill_LessCD:
                BadgeSkillLessCD++;
                break;
            default:
                // Plain values lose their fraction before they are added: a Value of 1.5 with a
                // factor of 25 gives 37.5 and adds 37. Shares above must keep theirs, or they
                // would vanish.
                AddValue(type, (int)value);
                break;
        }
    }

    /// <summary>
    /// Main and attached abilities both end here; a type other than these four changes nothing.
    /// </summary>
    private void AddValue(BadgeAbleData.AbleType type, float value)
    {
        switch (type)
        {
            case BadgeAbleData.AbleType.Hp:
                Hp += value;
                break;
            case BadgeAbleData.AbleType.Atk:
                Atk += value;
                break;
            case BadgeAbleData.AbleType.PhysicalDef:
                PhysicalDef += value;
                break;
            case BadgeAbleData.AbleType.MagicDef:
                MagicDef += value;
                break;
        }
    }

    private void AddTitle(GameSettingContext settings, IReadOnlyDictionary<byte, BadgeData> worn)
    {
        // A title needs both slots filled and both group settings found; otherwise Title stays
        // null and the sums stay as they are.
        if (!worn.TryGetValue(1, out var first) || !worn.TryGetValue(2, out var second)
            || first.GetGroupSetting(settings) is not { } group1 || second.GetGroupSetting(settings) is not { } group2)
            return;
        // One badge gives the prefix and the other the suffix. With equal priorities slot 1 gives
        // the prefix; with different ones, the badge whose priority is Prefix does. So if only
        // slot 2 has Prefix, the pair is its PrefixId with slot 1's SuffixId.
        var (prefix, suffix) =
            group1.TitlePriority == group2.TitlePriority || group1.TitlePriority == TitlePriority.Prefix ? (group1.PrefixId, group2.SuffixId)
            : group2.TitlePriority == TitlePriority.Prefix ? (group2.PrefixId, group1.SuffixId)
            : (0u, 0u);
        // The first row with this exact pair wins; without one there is no title and nothing is
        // added.
        Title = settings.BadgeTitleCombines.FirstOrDefault(title => title.PrefixId == prefix && title.SuffixId == suffix);
        if (Title is not { } title)
            return;
        Hp += title.AddHp;
        Atk += title.AddAtk;
        PhysicalDef += title.AddPhysicalDef;
        MagicDef += title.AddMagicDef;
        Crit += title.AddLuck;
    }
}
