/*
 * Fills one small card in one of two ways. The SetData that takes a DefenderInfo shows a target
 * with a bar of its coming hit points; the one that takes a BattleUnit shows a helper with its
 * chance to join and no bar. Both go through ShowUnit for the head, height, element and critical
 * chance, and that call also switches the card on.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A small card of the forecast: a further target of the skill, or a unit that joins the attack.</summary>
public sealed class SubTargetObj : GameComponent
{
    private const uint JoinsString = 5108;

    [Wired] private Image Ground = null!;
    [Wired] private Image HeroIcon = null!;
    [Wired] private SceneObject CounterAttack = null!;
    [Wired] private SceneObject BeCrited = null!;
    [Wired] private ForecastBar Bar = null!;
    [Wired] private Image Attr = null!;
    [Wired] private SceneObject CritArea = null!;
    [Wired] private Text Crit = null!;
    [Wired] private Text Height = null!;
    [Wired] private Text Joins = null!;

    public Atlas ElementAtlas { get; set; } = null!;

    public Atlas SDTitleAtlas { get; set; } = null!;

    /// <param name="counterSkill">What the target strikes back with, if it does.</param>
    public void SetData(DefenderInfo? defInfo, int hpAfter, BSkill? skill, BSkill? counterSkill, int nHeight)
    {
        // Without a unit or a skill the method leaves before it changes anything, so the card
        // stays as it was.
        if (defInfo?.Control?.m_BHero is not { } unit || skill == null)
            return;
        ShowUnit(unit, counterSkill, nHeight);
        CounterAttack.Active = counterSkill != null;
        // A missing settings row makes the comparison false, so the mark stays off.
        BeCrited.Active = skill.xmlData?.CriticalRate > 0;
        Bar.Sprite = SDTitleAtlas[defInfo.Damage?.atkType == AtkType.Dmg ? "SDTitleHP02" : "SDTitleHP01"];
        Bar.Show(unit.m_HP, hpAfter, unit.TotalHPMax);
    }

    /// <summary>A unit that joins the attack, with how likely it does.</summary>
    public void SetData(BattleUnit? unit, int nHeight)
    {
        // The pattern rejects a null unit, one without a hero, and a hero that does not exist.
        if (unit?.m_BHero is not { bExist: true } hero)
            return;
        // A helper strikes with its normal attack, so that skill's rate goes into the critical
        // chance.
        ShowUnit(hero, hero.GetSkill(BSKType.AtkSkill), nHeight);
        CounterAttack.Active = BeCrited.Active = Bar.Object.Active = false;
        // The value is divided by ten before it goes into the text: 350 goes in as 35.
        Joins.Content = Settings.Strings.Format(JoinsString, hero.GetSupporuProb / 10);
    }

    public void ShowSide(bool isEnemy) => Ground.Sprite = SDTitleAtlas[isEnemy ? "VsTableBg23" : "VsTableBg13"];

    public void Empty()
    {
        HeroIcon.Show(null);
        Bar.Show(0, 0, 1);
        CounterAttack.Active = BeCrited.Active = Object.Active = false;
    }

    private void ShowUnit(BHero unit, BSkill? strike, int height)
    {
        Object.Active = true;
        // The last head is cleared before loading, so that it does not stay beside the new unit's
        // numbers.
        HeroIcon.Show(null);
        HeroIcon.Load(unit.HeadPath());
        CritArea.Active = strike != null;
        // The unit's own chance and the skill's rate are added up; without a skill or its row the
        // rate counts as 0, and without a skill the area is hidden as well.
        Crit.Content = AbleEntry.WritePercent(unit.CritChance + (strike?.xmlData?.CriticalRate ?? 0));
        Height.Content = $"{height}";
        Attr.ShowAttrPic(unit.Element, ElementAtlas);
    }
}
