/*
 * Shows one owned monster in a popup with an info tab and a skill tab. Create opens the window and
 * passes the monster to SetData, which fills both pages at once and remembers the id, so changing
 * tabs only switches visibility. UpdatePage looks that id up again and refills the window, or
 * closes it if no usable monster is found.
 */
using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>All about one of the player's monsters: its numbers and its skills.</summary>
[Window("GUI/Monster/MonsterDetailWnd")]
public sealed class MonsterDetailWnd : Popup
{
    private const uint InfoString = 1613;
    private const uint SkillString = 1507;

    /// <summary>
    /// SetData gathers the skills kind by kind in this order, so it is also the order of the cells.
    /// </summary>
    private static readonly BSKType[] SkillKinds = [BSKType.AtkSkill, BSKType.SPSKill, BSKType.HeroSKill, BSKType.TalentSKill];

    [Wired] private MonsterHeader Header = null!;
    [Wired] private MonsterLockBtn LockBtn = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private SceneObject MonsterInfoPage = null!;
    [Wired] private SceneObject MonsterSkillInfoPage = null!;
    [Wired] private Text InitName = null!;
    [Wired] private Text Desc = null!;
    [Wired] private CellGroup Ables = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private Button BackBtn = null!;

    /// <summary>
    /// The id is kept rather than the monster, so that UpdatePage fetches the current record.
    /// </summary>
    private Guid _monster;

    /// <summary>
    /// OnCreated gives these values to the tabs as their indices, and OnClickTab casts the index
    /// back.
    /// </summary>
    public enum PageType
    {
        Info = 0,
        Skill = 1,
    }

    public static void Create(BHero monster) => WindowHost.Open<MonsterDetailWnd>()?.SetData(monster);

    /// <summary>Shows the monster as the records have it now, on the tab that is open.</summary>
    public void UpdatePage() => SetData(OwnedMonsters.Find(_monster));

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        foreach (var (page, title) in new[] { (PageType.Info, InfoString), (PageType.Skill, SkillString) })
            CommonTabBtnPrefab.Copy<CommonTabBtn>(TabBox.m_BtnGrid.Object).Init(Settings.GetString(title), (int)page, TabBox);
        TabBox.OnClickTab += tab => ShowPage((PageType)tab.m_nIndex);
        // Sets the first page directly, so exactly one is visible before any tab is clicked.
        ShowPage(PageType.Info);
    }

    private void ShowPage(PageType page)
    {
        MonsterInfoPage.Active = page == PageType.Info;
        MonsterSkillInfoPage.Active = page == PageType.Skill;
    }

    private void SetData(BHero? monster)
    {
        // Rejects null, a monster whose bExist is false and one without xmlMonster; below this
        // block both monster and kind can be used.
        if (monster is not { bExist: true, xmlMonster: { } kind })
        {
            EngineLog.Warning("monster is null");
            Close();
            return;
        }

        _monster = monster.Id;
        Header.SetData(monster);
        LockBtn.SetData(monster);
        InitName.Content = kind.Name;
        Desc.Content = kind.Desc;
        Ables.Show<AbleListObj, AbleEntry>([.. UnitAbles.OfSheet(monster).Where(able => able.Type != AbleType.AddRapLimit)], (cell, able) => cell.SetData(able, monster));
        // Flattens the skills of the four kinds into one list: 1, 1, 3 and 0 skills give five
        // cells.
        Skills.Show<SkillInfoObj, BSkill>([.. SkillKinds.SelectMany(monster.GetSkillS)], (cell, skill) =>
        {
            // Only a HeroSKill that has its xmlData goes through SetLearned; one without it is
            // shown like the other kinds.
            if (skill is { cBSKType: BSKType.HeroSKill, xmlData: { } learned })
                cell.SetLearned(monster, learned);
            else
                cell.SetData(monster, skill, null);
        });
    }
}
