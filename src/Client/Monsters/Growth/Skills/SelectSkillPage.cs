/*
 * Offers the first-level skills that a monster may still learn, next to those it knows. SetData
 * builds both lists, Select records a press in _selected and shows its details, and the OK button
 * hands that skill to OnClickOKBtn. The list is worked out once per SetData; a refresh only
 * redraws its cells.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The skills that a monster could learn, of which the player chooses one.</summary>
[Window("GUI/Monster/SelectSkillPage")]
public sealed class SelectSkillPage : Popup
{
    private const uint TitleString = 2358;

    [Wired] private Text Title = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private CellGroup Known = null!;
    [Wired] private SkillInfoObj Chosen = null!;
    [Wired] private SceneObject Hint = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CloseBtn = null!;

    private SkillSetting? _selected;

    /// <summary>Gets the chosen skill, as the page closes.</summary>
    public Action<SkillSetting>? OnClickOKBtn { get; set; }

    public void SetData(BHero monster)
    {
        // Both records are needed below: one for the known skills, the other for the damage type
        // check.
        if (monster is not { dbMonster: { } record, xmlMonster: { } kind })
        {
            EngineLog.Error("monster is null");
            return;
        }

        var known = monster.GetSkillS();
        // Each group offers its level 1 row, and OfType drops the groups that have none. Known
        // skills are compared by group, so knowing level 3 of a skill also hides its level 1.
        // IsTaught lets a price with ItemId 0 through only if the purse holds some of that
        // material.
        SkillSetting[] learnable = [.. Settings.GroupOfSkill.Values.Select(levels => levels.Find(row => row.Level == 1)).OfType<SkillSetting>()
            .Where(row => IsTaught(row) && known.All(skill => skill.GroupId != row.GroupID) && kind.CheckSkillDmgTypeMatch(row.DmgType))];
        Known.Show<TargetSkillObj, (int Place, BSkill Skill)>([.. MonsterSkillPage.Arrange(monster).Index()], (cell, entry) =>
        {
            cell.SetIndex(entry.Place + 1);
            cell.SetData(record.GetSkillData(entry.Skill.uXID));
        });
        _selected = null;
        Hint.Active = true;
        Chosen.Object.Active = false;
        Scroller.Show<SelectSkillObj>(learnable.Length, (cell, i) =>
        {
            cell.SetData(monster, learnable[i]);
            cell.IsSelect = learnable[i] == _selected;
            // A covered cell doesn't raise this, so only a skill that its cell showed as
            // affordable can become _selected.
            cell.OnClickSelectSkill = () => Select(monster, learnable[i]);
        });
    }

    protected override void OnCreated()
    {
        Title.Content = Settings.GetString(TitleString);
        CloseBtn.Clicked = Close;
        OKBtn.Clicked = () =>
        {
            // With nothing chosen, OK only closes the page.
            if (_selected != null)
                OnClickOKBtn?.Invoke(_selected);
            Close();
        };
    }

    /// <summary>Plain attacks and the knacks of wild monsters have no echoes, and would only fill the list with what can't be had.</summary>
    private static bool IsTaught(SkillSetting skill) => skill.dataType == SkillSetting.DataType.Monster
        && (MonsterSkills.Quote(skill, Settings) is not { ItemId: 0 } price || Holdings.Purse.CountMaterial(price) > 0);

    private void Select(BHero monster, SkillSetting skill)
    {
        // Set before the refresh, since the cells compare their skill with it to show the mark.
        _selected = skill;
        Hint.Active = false;
        Chosen.SetLearned(monster, skill);
        Scroller.Refresh();
    }
}
