/*
 * Fills a SkillInfoObj and adds a short target text, a selection frame and a click. The owner
 * keeps the selection and passes it in at each SetData.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A skill that comes with a hero's stars, in short. A click asks for all about it.</summary>
public sealed class ExceedSkillInfoObj : GameComponent
{
    private const uint AlliesString = 1568;
    private const uint EnemiesString = 1570;
    private const uint RangeString = 1622;

    [Wired(".")] private Button ClickBtn = null!;
    [Wired(".")] private SkillInfoObj Info = null!;
    [Wired] private Text Target = null!;
    [Wired] private SceneObject SelectFrame = null!;

    public Action<BSkill>? CheckSkillInfoAction { get; set; }

    public void SetData(BHero hero, BSkill skill, bool isSelected)
    {
        Info.SetData(hero, skill);
        // An attack skill shows its range whatever its target is, a tactics skill shows whom it
        // meets, and other kinds get an empty text.
        Target.Content = (skill.cBSKType, skill.Target) switch
        {
            (BSKType.AtkSkill, _) => Settings.Strings.Format(RangeString, skill.CastDistance),
            (BSKType.TacticsSkill, SkillEffectTarget.Enemy) => Settings.GetString(EnemiesString),
            (BSKType.TacticsSkill, SkillEffectTarget.Player) => Settings.GetString(AlliesString),
            _ => "",
        };
        SelectFrame.Active = isSelected;
        // The action is read at the click, so ExceedPage can assign it after SetData.
        ClickBtn.Clicked = () => CheckSkillInfoAction?.Invoke(skill);
    }
}
