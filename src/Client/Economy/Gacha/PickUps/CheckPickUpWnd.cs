using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using HeroSpace;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>Presents heroes at their best: what players can hope for.</summary>
[Window("GUI/DrawCard/CheckPickUpWnd")]
public sealed class CheckPickUpWnd : Popup
{
    [Wired] private CellGroup Grid = null!;
    [Wired("CloseBtn")] private Button m_CloseBtn = null!;
    [Wired("BlackBlockBtn")] private Button m_BlackBlockBtn = null!;

    public void SetData(IReadOnlyList<HeroSetting> pickUpheroDatas) => Grid.Show<HeroIconObj, HeroSetting>(
        pickUpheroDatas, (cell, hero) => cell.SetData(hero, () => HeroDetailWnd.Create(CreateMaxHero(hero), drawCard: true)));

    /// <summary>The hero at the highest level, with all stars and every skill learned to the end.</summary>
    public BHero CreateMaxHero(HeroSetting xml)
    {
        var level = Settings.TryGetSysVal(SysValSetting.ID.CharacterMaxLv, out int maxLevel) ? maxLevel : 0;
        var record = new HeroData(Guid.Empty, Guid.Empty, xml.Id, xml.AllStatusId.Count) { Level = level };
        foreach (var skill in GetBestSkills(xml))
            record.UpdateSkillData(new HeroSkillData(Guid.Empty, skill.GroupID, skill.Id));
        return new BHero(Settings, record, null, null);
    }

    public void CloseBtnClick() => Close();

    protected override void OnCreated() => m_CloseBtn.Clicked = m_BlackBlockBtn.Clicked = CloseBtnClick;

    /// <summary>The last level of each skill, the special one at the end.</summary>
    private IEnumerable<SkillSetting> GetBestSkills(HeroSetting xml) =>
        xml.SkillGroups.Append(xml.AoyiGroupId).Select(group => Settings.GroupOfSkill.GetValueOrDefault(group)?.OrderBy(skill => skill.Level).Last())
            .OfType<SkillSetting>();
}
