using GameCore;
using GameCore.BadgesGameCore;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private readonly OrderedDictionary<byte, BadgeData> m_BadgeS = [];

    private float m_BadgeHPMax;
    private float m_BadgeAtk;
    private float m_BadgePhysicalDef;
    private float m_BadgeMagicDef;
    private float m_BadgeCrit;

    // Shares: 0.1 is a tenth more.
    private float m_BadgeHpPercent;
    private float m_BadgeAtkPercent;
    private float m_BadgePhysicalDefPercent;
    private float m_BadgeMagicDefPercent;

    private int m_BadgeAddRapRecover;
    private int m_BadgeAddRapLimit;

    /// <summary>The title that the badges in slots 1 and 2 form together.</summary>
    public BadgeTitleCombineSetting? BadgeTitleCombineData { get; private set; }

    // By so many turns skills rest less, and so much less power the special skill needs.
    public int Skill1LessCD { get; private set; }

    public int Skill2LessCD { get; private set; }

    public int BadgeSkillLessCD { get; private set; }

    public int BadgeAoyiSkillCost { get; private set; }

    private void LoadBadge(GameSettingContext settings, BadgeData[] badgeDatas)
    {
        foreach (var badge in badgeDatas)
        {
            if (badge is { Slot: not 0 } && badge.HeroId == Id && badge.GetGroupSetting(settings) != null)
                m_BadgeS[badge.Slot] = badge;
        }
    }

    private void AddBadges(GameSettingContext settings)
    {
        foreach (var badge in m_BadgeS.Values)
        {
            foreach (var able in badge.BadgeAbleDatas)
            {
                if (able.ableClass == (byte)BadgeAbleData.AbleClass.Main)
                    AddMainAble(settings, (BadgeAbleData.AbleType)able.ableType, badge.Level);
                else if (able.ableClass == (byte)BadgeAbleData.AbleClass.Attach)
                    AddAttachedAble(settings, able);
            }
        }
        AddBadgeTitle(settings);
    }

    private void AddMainAble(GameSettingContext settings, BadgeAbleData.AbleType type, int level)
    {
        if (BadgeAbleData.DataAbleTransToSettingAble(type, out var mainType))
            AddBadgeValue(type, settings.BadgeMainAbles.FirstOrDefault(row => row.ableType == mainType)?.ValueList.ElementAtOrDefault(level) ?? 0);
    }

    private void AddAttachedAble(GameSettingContext settings, BadgeAbleData able)
    {
        var type = (BadgeAbleData.AbleType)able.ableType;
        var factor = settings.BadgeValueGroupDatas.GetValueOrDefault((BadgeAbleData.ValueGroup)able.valueGroup)?.AbleDatas.GetValueOrDefault(type) ?? 0;
        var value = able.Value * factor;
        switch (type)
        {
            case BadgeAbleData.AbleType.HpPercent:
                m_BadgeHpPercent += value;
                break;
            case BadgeAbleData.AbleType.AtkPercent:
                m_BadgeAtkPercent += value;
                break;
            case BadgeAbleData.AbleType.PhysicalDefPercent:
                m_BadgePhysicalDefPercent += value;
                break;
            case BadgeAbleData.AbleType.MagicDefPercent:
                m_BadgeMagicDefPercent += value;
                break;
            case BadgeAbleData.AbleType.AddRapLimit:
                m_BadgeAddRapLimit++;
                break;
            case BadgeAbleData.AbleType.AddRapRecover:
                m_BadgeAddRapRecover++;
                break;
            case BadgeAbleData.AbleType.Skill1_LessCD:
                Skill1LessCD++;
                break;
            case BadgeAbleData.AbleType.Skill2_LessCD:
                Skill2LessCD++;
                break;
            case BadgeAbleData.AbleType.SpSkillSpCost:
                BadgeAoyiSkillCost++;
                break;
            case BadgeAbleData.AbleType.BadgeSkill_LessCD:
                BadgeSkillLessCD++;
                break;
            default:
                AddBadgeValue(type, (int)value);
                break;
        }
    }

    private void AddBadgeValue(BadgeAbleData.AbleType type, float value)
    {
        switch (type)
        {
            case BadgeAbleData.AbleType.Hp:
                m_BadgeHPMax += value;
                break;
            case BadgeAbleData.AbleType.Atk:
                m_BadgeAtk += value;
                break;
            case BadgeAbleData.AbleType.PhysicalDef:
                m_BadgePhysicalDef += value;
                break;
            case BadgeAbleData.AbleType.MagicDef:
                m_BadgeMagicDef += value;
                break;
        }
    }

    private void AddBadgeTitle(GameSettingContext settings)
    {
        if (!m_BadgeS.TryGetValue(1, out var first) || !m_BadgeS.TryGetValue(2, out var second)
            || first.GetGroupSetting(settings) is not { } group1 || second.GetGroupSetting(settings) is not { } group2)
            return;
        var (prefix, suffix) =
            group1.TitlePriority == group2.TitlePriority || group1.TitlePriority == TitlePriority.Prefix ? (group1.PrefixId, group2.SuffixId)
            : group2.TitlePriority == TitlePriority.Prefix ? (group2.PrefixId, group1.SuffixId)
            : (0u, 0u);
        BadgeTitleCombineData = settings.BadgeTitleCombines.FirstOrDefault(title => title.PrefixId == prefix && title.SuffixId == suffix);
        if (BadgeTitleCombineData is not { } title)
            return;
        m_BadgeHPMax += title.AddHp;
        m_BadgeAtk += title.AddAtk;
        m_BadgePhysicalDef += title.AddPhysicalDef;
        m_BadgeMagicDef += title.AddMagicDef;
        m_BadgeCrit += title.AddLuck;
    }
}
