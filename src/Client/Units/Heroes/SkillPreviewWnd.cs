/*
 * Opens a popup with one cell for each level in a skill's group. Create opens the window and
 * passes the hero and skill to SetData, which finds the group and fills the cells.
 */
using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>All levels of a skill, so that players know what they save up for.</summary>
[Window("GUI/Hero/SkillPreviewWnd")]
public sealed class SkillPreviewWnd : Popup
{
    [Wired] private CellGroup SkillInfoObjs = null!;
    [Wired] private Button BackBtn = null!;

    public static void Create(BHero hero, BSkill skill) => WindowHost.Open<SkillPreviewWnd>()?.SetData(hero, skill);

    public void SetData(BHero hero, BSkill skill)
    {
        // Covers an unknown group as well as an empty one. The window is already open by then, so
        // it is destroyed rather than left blank.
        if (Settings.GroupOfSkill.GetValueOrDefault(skill.GroupId) is not { Count: > 0 } levels)
        {
            EngineLog.Warning("Not Find Any Skill Setting");
            Object.Destroy();
            return;
        }

        SkillInfoObjs.Show<SkillInfoObj, SkillSetting>(levels, (cell, level) =>
        {
            // The hero may stand for a monster, whose levels are filled by SetLearned from the
            // monster itself; otherwise the element and damage type are passed singly.
            if (hero.dataType == BHero.DataType.Monster)
                cell.SetLearned(hero, level);
            else
                cell.SetData(level, skill.cBSKType, hero.Element, hero.DmgType, null);
        });
    }

    protected override void OnCreated() => BackBtn.Clicked = Close;
}
