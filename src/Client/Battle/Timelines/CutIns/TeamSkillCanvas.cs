using BattleSpace;
using Vyr.Engine;
using Vyr.Units;

namespace Assets.Modules.Battle;

/// <summary>The cut-in of a skill of the whole party: its caller, and the cards of the first heroes who still stand.</summary>
public sealed class TeamSkillCanvas : Component, ITimelineEffect
{
    [Wired("Card")] public Image[] m_HeroCutCards = [];
    [Wired] public CommonHeroPicSet m_HeroCut2 = null!;
    [Wired] public Text m_TeamSkillHeroName = null!;
    [Wired] public Text m_TeamSkillName = null!;

    public void SetData(TimeLineEditor? aTimeLineEditor)
    {
        if (aTimeLineEditor == null)
            return;
        if (aTimeLineEditor.BattleBase is { } battle)
        {
            battle.AnnounceCutIn();
            Get<Canvas>()?.Camera = battle.m_CutInCamera;
            ShowParty([.. battle.AllPlayerUnitList.Where(unit => unit.Alive() && unit.IsAlive && unit.m_BHero?.dataType == BHero.DataType.Hero)]);
        }

        var caller = aTimeLineEditor.Attacker?.m_BHero;
        if (aTimeLineEditor.XmlSkill is { } skill)
            (m_TeamSkillName.Content, m_TeamSkillHeroName.Content) = (skill.Name, caller?.pName ?? "");
        if (SetIn.HeroOf(aTimeLineEditor) is not { } hero)
            return;
        m_HeroCut2.Look.Talks = true;
        m_HeroCut2.SetPic(hero);
    }

    private void ShowParty(List<BattleUnit> party)
    {
        foreach (var (place, card) in m_HeroCutCards.Index())
        {
            card.Object.Active = place < party.Count;
            if (party.ElementAtOrDefault(place)?.m_BHero?.xmlHero is { } hero)
                card.Load(hero.CardPath(), isResized: true);
        }
    }
}
