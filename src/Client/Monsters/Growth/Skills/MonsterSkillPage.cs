/*
 * Shows a monster's skills in fixed cells, with the details of the selected one beside its next
 * level and price. UpdatePage refills the cells and then selects one; Select is the step that sets
 * the details and buttons. Raising and learning send a request through Ask, and Celebrate plays
 * the sparks on success. The skill is found again by its group, since its cell can change.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using HeroSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The tab of a monster's four places for skills: a known one is raised or forgotten, a free one learns.</summary>
public sealed class MonsterSkillPage : GrowthPage
{
    private const uint TopLevelString = 1548;
    private const uint ToLevelString = 1626;

    [Wired] private SkillObj[] Slot = null!;
    [Wired] private SceneObject Detail = null!;
    [Wired] private SceneObject SkillArea = null!;
    [Wired] private SceneObject EmptyBlock = null!;
    [Wired] private SkillInfoObj NowSkill = null!;
    [Wired] private SkillInfoObj NextSkill = null!;
    [Wired] private CostView CostMaterialArea = null!;
    [Wired] private SceneObject StrengthMaxTip = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button SkillPreviewBtn = null!;
    [Wired] private Button ForgetBtn = null!;
    [Wired] private Button LearnBtn = null!;
    [Wired] private GrowthSparks LvUpAni = null!;

    private readonly MonsterManager _monsters = Service<MonsterManager>();
    private SkillObj _selected = null!;

    /// <summary>What the monster has learned, place by place.</summary>
    public static IEnumerable<BSkill> Arrange(BHero monster) => monster.GetSkillS(BSKType.HeroSKill).Where(skill => skill.xmlData != null)
        .OrderByDescending(skill => skill.xmlData!.IsUnique).ThenBy(skill => skill.uXID);

    protected override void OnCreated()
    {
        _selected = Slot[0];
        foreach (var cell in Slot)
            cell.ClickAction = ClickOnSkillObj;
        StrengthenBtn.Clicked = () => WithSkill(Strengthen);
        SkillPreviewBtn.Clicked = () => WithSkill(SkillPreviewWnd.Create);
        ForgetBtn.Clicked = () => WithSkill((monster, skill) => WindowHost.Open<AlertForgetSkill>()?.SetData(monster, skill));
        LearnBtn.Clicked = ChooseSkill;
        // The count of echoes can change while the monster stays the same, and what is shown of
        // the price depends on it.
        Listen(Service<SkillFragManager>().recvUpdateSkillFrag, _ => Refresh());
    }

    protected override void UpdatePage(BHero monster)
    {
        // Read before the cells are refilled, because a skill can move: unique ones come first, so
        // learning one pushes the others back a place.
        var group = _selected.Skill?.GroupId;
        var skills = Arrange(monster).ToList();
        // Cells beyond the last skill get null and become free places.
        foreach (var (place, cell) in Slot.Index())
            cell.SetLearned(skills.ElementAtOrDefault(place));
        // Falls back to the first cell when the selected skill is gone or a free place was
        // selected.
        Select(FindSlot(group) ?? Slot[0]);
    }

    /// <summary>
    /// A null group matches no cell, not even a free one.
    /// </summary>
    private SkillObj? FindSlot(uint? group) => Array.Find(Slot, cell => cell.Skill != null && cell.Skill.GroupId == group);

    private void ClickOnSkillObj(SkillObj cell)
    {
        if (PanelSlide.Of(Detail).IsMoving)
            return;
        // The highlight moves at once, but the details change only within the swap. That step
        // reads _selected when it runs, so it follows an update that came in between.
        Mark(cell);
        PanelSlide.Of(Detail).Swap(() => Select(_selected));
    }

    private void Mark(SkillObj chosen)
    {
        _selected = chosen;
        foreach (var cell in Slot)
            cell.IsSelected = cell == chosen;
    }

    private void Select(SkillObj chosen)
    {
        Mark(chosen);
        var isFree = chosen.Skill == null;
        EmptyBlock.Active = isFree;
        SkillArea.Active = SkillPreviewBtn.IsInteractable = ForgetBtn.IsInteractable = !isFree;
        // A free place needs no more than the switches above. The details keep their old content,
        // hidden with SkillArea.
        if (Hero == null || chosen.SkillSetting is not { } now)
            return;
        NowSkill.SetLearned(Hero, now);
        var next = chosen.NextSkillSetting;
        if (next != null)
            NextSkill.SetLearned(Hero, next);
        CostMaterialArea.Show(chosen.Price, offersWay: false);
        // At the top level there is no next row: NextSkill is hidden with its old content, the
        // button is disabled, and the tip takes their place.
        NextSkill.Object.Active = StrengthenBtn.IsInteractable = next != null;
        StrengthMaxTip.Active = next == null;
        StrengthenBtn.Caption = next == null ? Settings.GetString(TopLevelString) : Settings.Strings.Format(ToLevelString, next.Level);
    }

    /// <summary>
    /// Hero and the selection are read at the press, not when the buttons are wired, and nothing
    /// happens on a free place.
    /// </summary>
    private void WithSkill(Action<BHero, BSkill> use)
    {
        if (Hero != null && _selected.Skill is { } skill)
            use(Hero, skill);
    }

    private void Strengthen(BHero monster, BSkill skill) => Ask<M2C_StrengthenMonsterSkill>(
        () => _monsters.SendMonsterSkillLvUp(monster.Id, skill.uXID),
        reply => Celebrate(reply.result == M2C_StrengthenMonsterSkill.Result.Success, skill.GroupId, isNew: false));

    private void ChooseSkill()
    {
        // The monster is held in a local, so the skill is learned by the one the list was made
        // for, even if Hero changes while the window is open.
        if (Hero is not { } monster || WindowHost.Open<SelectSkillPage>() is not { } choice)
            return;
        choice.OnClickOKBtn = skill => Learn(monster, skill);
        choice.SetData(monster);
    }

    private void Learn(BHero monster, SkillSetting skill) => Ask<M2C_MonsterLearnSkill>(
        () => _monsters.SendMonsterLearnSkill(monster.Id, skill.Id),
        reply => Celebrate(reply.result == M2C_MonsterLearnSkill.Result.Success, skill.GroupID, isNew: true));

    private void Celebrate(bool isDone, uint group, bool isNew)
    {
        // The reply may come after the page has stopped running. The group is looked up in the
        // cells as they are now, so a newly learned skill is found only once UpdatePage has put it
        // there.
        if (!isDone || !IsRunning || FindSlot(group) is not { } cell)
            return;
        // Moves the selection to the new skill, as an update from a free place would have left it
        // on the first cell.
        Select(cell);
        LvUpAni.Play(cell.Object, "gold", isNew);
    }
}
