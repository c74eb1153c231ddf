/*
 * Shows one skill with its level and keeps the price of the next level for the page around it.
 * SetData serves skills priced for a hero and SetLearned those priced for a monster; both call
 * Show to set the skill and its next level, and then Offer to store the price and set the alert.
 * Clicks pass the cell itself to ClickAction, so the listener can read Skill, NextSkillSetting and
 * Price from it.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>A skill of a hero or monster among the others, with its level and what the next one costs.</summary>
public sealed class SkillObj : GameComponent
{
    private const uint TopLevelString = 21;
    private const string FreeIcon = "IconSkill/IconSkill_00000";

    [Wired] private Button Btn = null!;
    [Wired] private Image SkillIcon = null!;
    [Wired] private Text Level = null!;
    [Wired] private SceneObject SelectFrame = null!;
    [Wired] private SceneObject AlertObj = null!;
    [Wired] private SceneObject SpMark = null!;

    public Action<SkillObj>? ClickAction { get; set; }

    public BSkill? Skill { get; private set; }

    public SkillSetting? SkillSetting => Skill?.xmlData;

    public SkillSetting? NextSkillSetting { get; private set; }

    /// <summary>Of the next level, if there is one.</summary>
    public Price? Price { get; private set; }

    public bool IsSelected
    {
        set => SelectFrame.Active = value;
    }

    public void SetData(BSkill skill, uint heroId)
    {
        // Has to come first, because the lines below read SkillSetting and NextSkillSetting, which
        // it sets.
        Show(skill);
        SpMark.Active = skill.cBSKType == BSKType.SPSKill;
        Offer(NextSkillSetting != null && SkillSetting is { } now ? HeroGrowth.QuoteSkill(now, heroId, Settings) : null);
    }

    /// <param name="skill">One that a monster has learned; none for a free place.</param>
    public void SetLearned(BSkill? skill)
    {
        // For a free place this clears Skill and NextSkillSetting, so the mark goes off and the
        // price becomes null.
        Show(skill);
        SpMark.Active = SkillSetting is { IsUnique: true };
        Offer(NextSkillSetting is { } next ? MonsterSkills.Quote(next, Settings) : null);
    }

    protected override void OnCreated() => Btn.Clicked = () => ClickAction?.Invoke(this);

    private void Show(BSkill? skill)
    {
        Skill = skill;
        SkillIcon.Load(skill?.IconPath ?? FreeIcon);
        var levels = skill == null ? [] : Settings.GroupOfSkill.GetValueOrDefault(skill.GroupId) ?? [];
        // Level 3 in a group of five reads 3/5. A group with one level or none shows the fixed
        // text instead, and a free place shows nothing.
        Level.Content = skill == null ? "" : levels.Count > 1 ? $"{skill.Level}/{levels.Count}" : Settings.GetString(TopLevelString);
        // At 3/5 this finds level 4, and at 5/5 nothing, which leaves the cell without a price.
        // For a free place the list is empty, so the null skill is never read.
        NextSkillSetting = levels.Find(level => level.Level == skill!.Level + 1);
    }

    private void Offer(Price? quoted)
    {
        Price = quoted;
        AlertObj.Active = HeroGrowthCheck.CanPay(quoted);
    }
}
