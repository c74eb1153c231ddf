using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;

namespace HeroSpace;

/// <summary>All levels of a skill, so that players know what they save up for.</summary>
public sealed class SkillPreviewWnd : GameComponent
{
    [Wired] private CellGroup SkillInfoObjs = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired(".")] private PopupFade Fade = null!;

    public static void Create(BHero hero, BSkill skill)
    {
        if (!Settings.GroupOfSkill.TryGetValue(skill.GroupId, out var levels))
            return;
        var window = Layouts.Open<SkillPreviewWnd>("GUI/Hero/SkillPreviewWnd", MainScreen.Instance?.StatusAreaWnd);
        window.SkillInfoObjs.Show<SkillInfoObj, SkillSetting>(levels, (cell, level) => cell.SetData(level, skill.cBSKType, hero.Element, hero.DmgType, null));
    }

    protected override void OnCreated() => BlockBtn.Clicked = BackBtn.Clicked = () => Fade.Close();
}
