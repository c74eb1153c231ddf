/*
 * Shows a unit's totals and lets the player pick which of its skills is described. Show stores the
 * unit, writes the numbers, fills the six skill slots and opens the description of the first hero
 * skill. OnCreated ties each slot's button to Describe, which passes the stored unit and the
 * slot's skill to the info card and marks that slot as chosen. The slots hold the skills
 * themselves, so a later tap needs no new lookup.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>The panel at the left of a battle: all numbers of a unit, its skills, and the words for one of them.</summary>
public sealed class UnitSheet : GameComponent
{
    [Wired] private Text Name = null!;
    [Wired] private Text Level = null!;
    [Wired] private Image AttrIcon = null!;
    [Wired] private Text HP = null!;
    [Wired] private Text RAP = null!;
    [Wired] private Image AtkIcon = null!;
    [Wired] private Text ATK = null!;
    [Wired] private Text EquipPower = null!;
    [Wired] private Text DEF = null!;
    [Wired] private Text MDEF = null!;
    [Wired] private Text Cri = null!;
    [Wired] private Text Move = null!;
    [Wired] private Text Jump = null!;
    [Wired] private Text Recover = null!;
    [Wired] private UnitSheetSkill AoyiSkill = null!;
    [Wired] private UnitSheetSkill HeroSkill1 = null!;
    [Wired] private UnitSheetSkill HeroSkill2 = null!;
    [Wired] private UnitSheetSkill BadgeSkill1 = null!;
    [Wired] private UnitSheetSkill BadgeSkill2 = null!;
    [Wired] private UnitSheetSkill TacticsSkill = null!;
    [Wired] private BattleSkillInfoObj LeftBattleSkillInfoObj = null!;

    public Atlas ElementAtlas { get; set; } = null!;

    public Atlas HeroDetailIconAtlas { get; set; } = null!;

    public Atlas IconBadgeAtlas { get; set; } = null!;

    public BHero? Hero { get; private set; }

    /// <summary>
    /// Both the button wiring and the choice mark run over this list, so a new slot must be added
    /// here as well as filled in Show.
    /// </summary>
    private UnitSheetSkill[] Slots => [AoyiSkill, HeroSkill1, HeroSkill2, BadgeSkill1, BadgeSkill2, TacticsSkill];

    public void Show(BHero hero)
    {
        // Stored first, because Describe at the end of this method, and later taps, read the unit
        // from here.
        Hero = hero;
        Name.Content = hero.pName;
        Level.Content = $"{hero.Level}";
        AttrIcon.ShowAttrPic(hero.Element, ElementAtlas);
        // This is the maximum and not what the unit has left in the battle.
        HP.Content = $"{hero.TotalHPMax}";
        RAP.Content = $"{hero.TotalMaxRAP}";
        AtkIcon.Show(HeroDetailIconAtlas[hero.DmgType == DamageType.Physic ? "HeroDetailIcon01" : "HeroDetailIcon02"]);
        // Attack is given without equipment, whose share stands in its own text next.
        ATK.Content = $"{hero.TotalAtkExcludeEquip}";
        // G7 keeps at most seven significant digits and drops trailing zeros, so 12.5 is written
        // "12.5".
        EquipPower.Content = $"{hero.EquipPower:G7}";
        DEF.Content = $"{hero.TotalPhysicalDef}";
        MDEF.Content = $"{hero.TotalMagicDef}";
        Cri.Content = AbleEntry.WritePercent(hero.CritChance);
        Move.Content = $"{hero.TotalMove}";
        Jump.Content = $"{hero.TotalJump}";
        Recover.Content = $"{hero.TotalRAP}";

        AoyiSkill.Show(hero.GetSkill(BSKType.SPSKill));
        // Depends on the line before: the tactics skill is shown only to a unit whose AoyiSkill
        // slot has been filled, so the two calls cannot change places.
        TacticsSkill.Show(AoyiSkill.Skill == null ? null : hero.GetSkill(BSKType.TacticsSkill));
        // A unit with fewer than two hero skills yields null here, and a slot given null hides
        // itself.
        HeroSkill1.Show(hero.GetSkillS(BSKType.HeroSKill).ElementAtOrDefault(0));
        HeroSkill2.Show(hero.GetSkillS(BSKType.HeroSKill).ElementAtOrDefault(1));
        ShowBadge(BadgeSkill1, hero, BSKType.BadgeSkill1);
        ShowBadge(BadgeSkill2, hero, BSKType.BadgeSkill2);
        // If the unit has no hero skill, this passes null on and the info card hides until another
        // slot is tapped.
        Describe(HeroSkill1);
    }

    protected override void OnCreated()
    {
        // Each pass of foreach has its own variable, so each button describes its own slot.
        foreach (var slot in Slots)
            slot.Button.Clicked = () => Describe(slot);
    }

    private void ShowBadge(UnitSheetSkill slot, BHero hero, BSKType kind)
    {
        // A badge may give passive skills too; the slot takes the first active one, or stays
        // hidden if there is none.
        var skill = hero.ActiveSkills(kind).FirstOrDefault();
        var source = skill == null ? null : hero.BadgeOf(skill, Settings);
        // Walks the badge's skill ids and takes the first whose row exists and is active. The slot
        // thus wears that row's icon, which need not be the row of the skill the unit holds.
        var first = source?.SkillIds.Select(id => Settings.Skills.Find(id)).FirstOrDefault(row => row?.Skilltype == SkillType.ACTIVE);
        // A null path makes the slot use the skill's own icon. The pattern fails on a null source,
        // so without a badge no badge picture is looked up.
        slot.Show(skill, first?.IconPath(), source is var (badge, _) ? IconBadgeAtlas[badge.PicName] : null);
    }

    private void Describe(UnitSheetSkill chosen)
    {
        LeftBattleSkillInfoObj.SetData(Hero, chosen.Skill);
        // The mark is set anew on all slots, which clears the previous choice without having to
        // remember it.
        foreach (var slot in Slots)
            slot.IsChosen = slot == chosen;
    }
}
