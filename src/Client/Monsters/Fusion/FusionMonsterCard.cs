/*
 * Draws one monster of a fusion, or nothing if there is none. SetData and ShowSkills are
 * independent: the caller chooses which skills to show, and a full card needs both calls.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A monster that goes into a fusion or comes out of one: its figure, its power and four skills.</summary>
public sealed class FusionMonsterCard : GameComponent
{
    private const uint PowerString = 1503;
    private const string NoSkillIcon = "IconSkill/IconSkill_00000";

    [Wired] private SceneObject MonsterArea = null!;
    [Wired] private ImageHeroAni Figure = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Rare = null!;
    [Wired("Name")] private Text MonsterName = null!;
    [Wired] private Text Power = null!;
    [Wired] private Image[] SkillIcon = null!;

    /// <param name="monster">None leaves the pedestal empty.</param>
    public void SetData(BHero? monster)
    {
        // Null for a missing monster and for one without xmlMonster, and both hide the area. Past
        // the return a monster must exist, which is why monster! holds.
        var kind = monster?.xmlMonster;
        MonsterArea.Active = kind != null;
        if (kind == null)
            return;
        Figure.SetData(kind);
        Element.Load(ItemExtensions.FrameFolder + kind.ElementPicName());
        Rare.Load(ItemExtensions.FrameFolder + kind.RarePicName());
        MonsterName.Content = monster!.pName;
        Power.Content = $"{Settings.GetString(PowerString)} {monster.HeroPower(Settings)}";
    }

    public void ShowSkills(IEnumerable<SkillSetting> skills)
    {
        var shown = skills.ToList();
        // Runs over the icon places rather than the skills, so no icon of an earlier monster is
        // left: with four places and two skills the last two get NoSkillIcon, and a fifth skill is
        // dropped.
        for (var i = 0; i < SkillIcon.Length; i++)
            SkillIcon[i].Load(shown.ElementAtOrDefault(i)?.IconPath() ?? NoSkillIcon);
    }
}
