using GameCore;
using GameCore.BadgesGameCore;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private OrderedDictionary<byte, BadgeData> m_BadgeS = [];
    private BadgeBonus _badges = BadgeBonus.None;

    /// <summary>The title that the badges in slots 1 and 2 form together.</summary>
    public BadgeTitleCombineSetting? BadgeTitleCombineData => _badges.Title;

    // By so many turns skills rest less, and so much less power the special skill needs.
    public int Skill1LessCD => _badges.Skill1LessCD;

    public int Skill2LessCD => _badges.Skill2LessCD;

    public int BadgeSkillLessCD => _badges.BadgeSkillLessCD;

    public int BadgeAoyiSkillCost => _badges.AoyiSkillCost;

    private void LoadBadge(GameSettingContext settings, BadgeData[] badgeDatas) => m_BadgeS = BadgeBonus.FindWorn(settings, Id, badgeDatas);

    private void AddBadges(GameSettingContext settings) => _badges = BadgeBonus.Of(settings, m_BadgeS);
}
