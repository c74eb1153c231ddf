/*
 * Writes one fighter's numbers, the expected hit points and the skill used, for either half of the
 * forecast. Show takes the values from a Forecast.Side, while the caller supplies the elemental
 * advantage and the bar's picture, since those depend on both fighters. ShowSide sets the frame
 * pictures separately. The atlases must be set before either is called.
 */
using GameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>One of the two halves of the forecast.</summary>
public sealed class ForecastSide : GameComponent
{
    private const uint TerrainString = 7101;

    [Wired("Frame")] private Image[] Frames = null!;
    [Wired] private UnitPortrait Portrait = null!;
    [Wired] private Text UnitName = null!;
    [Wired] private Text Level = null!;
    [Wired] private Image AttrPic = null!;
    [Wired] private Text HP = null!;
    [Wired] private SceneObject HPArrow = null!;
    [Wired] private Text AfterHP = null!;
    [Wired] private ForecastBar Bar = null!;
    [Wired] private SceneObject BeCrited = null!;
    [Wired] private SceneObject SkillArea = null!;
    [Wired] private Image SkillAttr = null!;
    [Wired] private Text SkillName = null!;
    [Wired] private SceneObject CritArea = null!;
    [Wired] private Text Crit = null!;
    [Wired] private Text TerrainType = null!;
    [Wired] private Text TerrainHeight = null!;
    [Wired] private SceneObject CompareUp = null!;
    [Wired] private SceneObject CompareDown = null!;

    public Atlas ElementAtlas { get; set; } = null!;

    public Atlas VsTableBgAtlas { get; set; } = null!;

    /// <summary>The name of the skill is written in the colour of its element.</summary>
    public bool ColorsSkill { get; set; }

    /// <param name="advantage">Above 0 if the elements favour this side, below 0 if the other.</param>
    public void Show(Forecast.Side side, int advantage, string barSprite)
    {
        var unit = side.Unit;
        Portrait.Show(unit);
        // A unit with a monster row takes its name from there; others use their own.
        UnitName.Content = unit.xmlMonster?.Name ?? unit.pName;
        Level.Content = $"{unit.Level}";
        AttrPic.ShowAttrPic(unit.Element, ElementAtlas);
        // An advantage of 0 leaves both arrows off.
        CompareUp.Active = advantage > 0;
        CompareDown.Active = advantage < 0;
        HP.Content = $"{unit.m_HP}";
        // The arrow doubles as the flag for the next line: if the hit points stay the same, the
        // second number is blank.
        HPArrow.Active = side.HpAfter != unit.m_HP;
        AfterHP.Content = HPArrow.Active ? $"{side.HpAfter}" : "";
        Bar.Sprite = VsTableBgAtlas[barSprite];
        // With 80 of 100 falling to 50, the steady bar fills to 0.5 and the blinking one to 0.8.
        // Healing from 50 to 80 gives the same two fills, so the bar's picture has to tell loss
        // from gain.
        Bar.Show(unit.m_HP, side.HpAfter, unit.TotalHPMax);
        BeCrited.Active = side.IsExposed;
        TerrainType.Content = Settings.GetString(TerrainString);
        TerrainHeight.Content = $"{side.Height}";
        SkillArea.Active = side.Skill != null;
        // This needs a skill, its settings row and the attack flag together; a healing skill
        // therefore shows its name but no critical chance.
        CritArea.Active = side.Skill?.xmlData is { IsAtk: true };
        // Both areas are already switched off here, so the skill's texts may keep their earlier
        // content.
        if (side.Skill is not { } skill)
            return;
        var element = skill.GetShowElement(unit.Element);
        SkillAttr.ShowAttrPic(element, ElementAtlas);
        // HeroElement.None stands in for the element when the skill's name is not to be coloured
        // by it.
        SkillName.SetElementColor(skill.pName, ColorsSkill ? element : HeroElement.None);
        Crit.Content = $"{side.CritPercent}%";
    }

    public void ShowSide(bool isEnemy)
    {
        // The first digit is the side and the second the frame, counted from 1: the first enemy
        // frame is "VsTableBg21", the second friendly one "VsTableBg12".
        foreach (var (index, frame) in Frames.Index())
            frame.Sprite = VsTableBgAtlas[$"VsTableBg{(isEnemy ? 2 : 1)}{index + 1}"];
    }
}
