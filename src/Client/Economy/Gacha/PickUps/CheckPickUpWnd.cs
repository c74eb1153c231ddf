using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>Presents heroes at their best: what players can hope for.</summary>
[Window("GUI/DrawCard/CheckPickUpWnd")]
public sealed class CheckPickUpWnd : Popup
{
    [Wired] private CellGroup Grid = null!;
    [Wired] private CommonHeroPicSet Figure = null!;
    [Wired] private Atlas IconAtlas = null!;
    [Wired] private Image Rarity = null!;
    [Wired] private Text FullName = null!;
    [Wired] private Text Job = null!;
    [Wired] private Text Hp = null!;
    [Wired] private Text Atk = null!;
    [Wired] private Text PhysicalDef = null!;
    [Wired] private Text MagicDef = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired("CloseBtn")] private Button m_CloseBtn = null!;
    [Wired("BlackBlockBtn")] private Button m_BlackBlockBtn = null!;

    public void SetData(IReadOnlyList<HeroSetting> pickUpheroDatas)
    {
        Grid.Object.Active = pickUpheroDatas.Count > 1;
        Grid.Show<PickUpHeroObj, HeroSetting>(pickUpheroDatas, (cell, hero) => cell.SetData(hero, () => ShowHero(hero)));
        ShowHero(pickUpheroDatas[0]);
    }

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

    private void ShowHero(HeroSetting xml)
    {
        var unit = CreateMaxHero(xml);
        Figure.SetPic(xml, xml.DrawExpression);
        Rarity.SetImage(IconAtlas[xml.RarePicName()], isResize: false);
        FullName.Content = xml.FullName;
        Job.Content = xml.Job;
        Hp.Content = $"{unit.TotalHPMax}";
        Atk.Content = $"{unit.TotalAtkIncludeEquip}";
        PhysicalDef.Content = $"{unit.TotalPhysicalDef}";
        MagicDef.Content = $"{unit.TotalMagicDef}";
        Skills.Show<PickUpSkillObj, SkillSetting>([.. GetBestSkills(xml)], (cell, skill) => cell.SetData(skill, xml, Settings));
    }

    /// <summary>The last level of each skill, the special one at the end.</summary>
    private IEnumerable<SkillSetting> GetBestSkills(HeroSetting xml) =>
        xml.SkillGroups.Append(xml.AoyiGroupId).Select(group => Settings.GroupOfSkill.GetValueOrDefault(group)?.OrderBy(skill => skill.Level).Last())
            .OfType<SkillSetting>();
}
