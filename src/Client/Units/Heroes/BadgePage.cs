/*
 * Shows a hero's badge places and the details of the selected one, and starts changing or
 * strengthening it. The selection lives in the slots: OnCreated marks the first, ClickOnBadgeSlot
 * moves the mark, and Selected reads it back. UpdatePage hands the hero's badges to the slots
 * before ShowBadge fills the details. BadgeCost supplies both the price on show and the obstacle
 * that MayTry checks before a request or the preview.
 */
using Assets.Modules.Badges;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.SkillGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>The tab of a hero's badges: what the chosen one gives, and what its next level costs.</summary>
public sealed class BadgePage : GrowthPage
{
    [Wired] private BadgeSlot[] BadgeSlots = null!;
    [Wired] private SceneObject BadgeInfoPage = null!;
    [Wired] private SceneObject InfoArea = null!;
    [Wired] private SceneObject EmptyArea = null!;
    [Wired] private Text BadgeNameVal = null!;
    [Wired] private Text StrengthenValue = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private SkillInfoObj SkillInfoObj = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private Text ErrorTipVal = null!;
    [Wired] private Button ChangeBtn = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button StrengthenNoPreviewBtn = null!;
    [Wired] private SceneObject StrengthenBtnBlock = null!;
    [Wired] private SceneObject StrengthenNoPreviewBtnBlock = null!;

    private SkillSetting? m_NowSkillSetting;

    /// <summary>
    /// Falls back to the first place, so callers need not handle a missing selection; at least one
    /// slot has to be wired.
    /// </summary>
    private BadgeSlot Selected => BadgeSlots.FirstOrDefault(slot => slot.IsSelect) ?? BadgeSlots[0];

    protected override void OnCreated()
    {
        CostArea.Returned = Refresh;
        foreach (var (place, slot) in BadgeSlots.Index())
        {
            // Index counts from 0 but badges store their place from 1, so the first slot gets 1.
            // SetData finds nothing fitting if this is off.
            slot.Slot = (byte)(place + 1);
            slot.IsSelect = place == 0;
            slot.OnClickBadgeSlot = ClickOnBadgeSlot;
        }

        ChangeBtn.Clicked = () => Choose(Selected);
        StrengthenBtn.Clicked = () =>
        {
            if (Hero != null && Selected.BadgeData is { } badge && MayTry(badge))
                StrengthenBadgeWnd.Create(Hero, badge.Id);
        };
        StrengthenNoPreviewBtn.Clicked = () => Strengthen(Selected);
    }

    protected override void UpdatePage(BHero hero)
    {
        foreach (var slot in BadgeSlots)
            slot.SetData(hero.badgeS);
        // Selected.BadgeData is only current once the loop above has filled the slots.
        ShowBadge(hero, Selected.BadgeData);
    }

    /// <summary>A touch chooses a badge; another one, or an empty place, asks for a different badge.</summary>
    private void ClickOnBadgeSlot(BadgeSlot slot)
    {
        // Touches are ignored while the panel slides, so the selection can't change in the middle
        // of a swap.
        if (PanelSlide.Of(BadgeInfoPage).IsMoving)
            return;
        // This has to be read before the loop, which marks the touched slot and would make a first
        // touch look like a second.
        var wasSelected = slot.IsSelect;
        foreach (var other in BadgeSlots)
            other.IsSelect = other == slot;
        if (!wasSelected)
            PanelSlide.Of(BadgeInfoPage).Swap(Refresh);
        // Another filled place only swaps the details, the selected place only opens the choice,
        // and an empty place that wasn't selected does both.
        if (wasSelected || slot.BadgeData == null)
            Choose(slot);
    }

    private void Strengthen(BadgeSlot slot)
    {
        if (slot.BadgeData is not { } badge || !MayTry(badge))
            return;
        // The lambda keeps the slot that was pressed, so the effect plays there even if another
        // one is selected before the reply comes.
        Ask<M2C_StrengthenBadge>(() => Service<BadgeManager>().SendStrengthenBadge(badge.Id), reply =>
        {
            if (reply.result == M2C_StrengthenBadge.Result.SUCCESS)
                slot.ShowAni();
        });
    }

    /// <summary>Says what stands in the way, if something does.</summary>
    private static bool MayTry(BadgeData badge)
    {
        // The pattern holds for 0 and returns; any other value, such as 1556, is bound to obstacle
        // and shown below. Obstacle leaves gold out, so a lack of gold alone passes here, although
        // ShowBadge reports it through Problem.
        if (BadgeCost.Of(badge, Settings).Obstacle is not (not 0 and var obstacle))
            return true;
        SimpleTipObj.Create(obstacle);
        return false;
    }

    private void Choose(BadgeSlot slot)
    {
        if (Hero != null)
            SelectBadgeWnd.Create(Hero, slot.Slot);
    }

    private void ShowBadge(BHero hero, BadgeData? badge)
    {
        InfoArea.Active = badge != null;
        EmptyArea.Active = badge == null;
        // Passing null always closes the description, because ShowSkill yields null whether or not
        // one was open. Without this the skill of the previous badge would stay on show.
        ShowSkill(null);
        if (badge == null)
            return;
        BadgeNameVal.Content = badge.GetGroupSetting(Settings)?.Name ?? "";
        StrengthenValue.Content = $"+{badge.Level}";
        AbleGrid.Show<AbleListObj, AbleEntry>(badge.GetAbles(Settings, showsNext: false), (row, able) => row.SetData(able, hero, ShowSkill));
        var cost = BadgeCost.Of(badge, Settings);
        CostArea.Show(cost.Price);
        ErrorTipVal.Content = cost.Problem == 0 ? "" : Settings.GetString(cost.Problem);
        StrengthenBtnBlock.Active = StrengthenNoPreviewBtnBlock.Active = cost.Problem != 0;
    }

    /// <summary>Describes a skill of the badge; the same one again closes it.</summary>
    private void ShowSkill(SkillSetting? skill)
    {
        m_NowSkillSetting = skill == m_NowSkillSetting ? null : skill;
        SkillInfoObj.Object.Active = m_NowSkillSetting != null;
        if (m_NowSkillSetting != null && Hero != null)
            SkillInfoObj.SetData(m_NowSkillSetting, BSKType.BadgeSkill1, Hero.Element, Hero.DmgType, Selected.BadgeData?.GetSetting(Settings));
    }
}
