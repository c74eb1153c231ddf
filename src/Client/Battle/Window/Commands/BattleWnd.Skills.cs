/*
 * Fills the skill buttons for the focused unit, keeps them in step with its RAP, and turns a tap
 * into a plan. SetSkillListData binds skills to buttons when a unit is shown, and
 * UpdateSkillBtnsAndBottomRAP refreshes them when the remaining RAP changes. Skill buttons and the
 * tactics button both end in ChooseSkill, which lets the skill be read, refuses it with a tip, or
 * stores a SkillPlan and enters ViewSkill, where a target can be tapped. A button's mask is more
 * than looks: ChooseSkill takes a masked skill as one to be read only.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The bar of skills, the tactics beside it, and choosing one of them.
public sealed partial class BattleWnd
{
    private const uint NoAoyiString = 5077;
    private const uint NoRapString = 5078;
    private const uint SkillRestsString = 5079;
    private const uint NoHpString = 5083;
    private const uint AoyiRestsString = 5096;
    private const uint NoTacticsString = 5113;

    [Wired] private SceneObject m_CmdSkillBtnArea = null!;
    [Wired] private SceneObject m_CmdPicObj = null!;
    [Wired("SkillBtn")] private BattleSkillBtn[] m_Skills = null!;
    [Wired("BottomTipSkillTwnA")] private SceneObject m_BottomTipSkillObj = null!;
    [Wired] private TweenAlpha m_BottomTipSkillTwnA = null!;
    [Wired] private BattleSkillInfoObj BottomBattleSkillInfoObj = null!;
    [Wired] private SceneObject m_TacticsArea = null!;
    [Wired] private Button m_TacticsBtn = null!;
    [Wired] private Image m_TacticsBar = null!;
    [Wired] private Image m_TacticsIcon = null!;
    [Wired] private SceneObject m_TacticsBlock = null!;
    [Wired] private SceneObject m_TacticLoop = null!;
    [Wired] private SceneObject m_TacticPoint = null!;
    [Wired] private SceneObject m_TacticPress = null!;

    /// <summary>
    /// Set only by refusals for a missing cost. While it is new, ChooseSkill ignores taps; any
    /// other refusal clears it.
    /// </summary>
    private SimpleTipObj? skillSimpleTipObj;

    /// <summary>The skills on the buttons, in their order.</summary>
    public List<BSkill> m_NowSelectBSkillList { get; } = [];

    public void onClickSkillBtn(BattleSkillBtn btn) => ChooseSkill(btn.m_BSkill, btn);

    public void onClickTacticsBtn()
    {
        if (m_battleBase.m_NowFocusUnit is not { } unit || unit.m_BHero?.GetSkill(BSKType.TacticsSkill) is not { } tactics)
            return;
        // Switched off first, so that a repeated tap activates it afresh. It comes on only if the
        // tactics can't be paid for.
        m_TacticPress.Active = false;
        m_TacticPress.Active = !unit.HasSkillRAP(tactics, 0, m_battleBase.m_TeamTactics);
        ChooseSkill(tactics, null);
    }

    public void SetSkillComment(BattleUnit unit, BSkill skill)
    {
        if (unit.m_BHero is not { bExist: true } hero)
            return;
        BottomBattleSkillInfoObj.SetData(hero, skill);
        // At 100 percent or more the cost is covered and no gauge is shown.
        if (ActionCost.Of(hero, skill, hero.m_RAP).PercentFull(hero.m_AoyiPower, m_battleBase.m_TeamTactics) is var percent and < 100)
            BottomBattleSkillInfoObj.ShowGauge(percent);
    }

    public IEnumerator SetSkillListData(BHero hero)
    {
        // This order is the order of the buttons. Each kind of badge gives one skill at most, and
        // skills beyond the last button are dropped by the Zip below.
        List<BSkill> skills =
        [
            .. hero.GetSkillS(BSKType.SPSKill), .. hero.ActiveSkills(BSKType.HeroSKill),
            .. hero.ActiveSkills(BSKType.BadgeSkill1).Take(1), .. hero.ActiveSkills(BSKType.BadgeSkill2).Take(1),
        ];
        foreach (var (index, button) in m_Skills.Index())
            button.Object.Active = index < skills.Count;
        m_CmdPicObj.Active = skills.Count > 0;
        yield return Wait.EndOfFrame;
        // Another unit may have been chosen during the wait; its own call fills the buttons then.
        if (m_battleBase.m_NowFocusUnit is not { } unit || unit.m_BHero != hero)
            yield break;

        // Counts the walk that is not confirmed yet, so the buttons show what is left after it.
        var rap = RapAfterWalk(unit);
        m_NowSelectBSkillList.Clear();
        foreach (var (skill, button) in skills.Zip(m_Skills))
        {
            var isOfBadge = skill.cBSKType is BSKType.BadgeSkill1 or BSKType.BadgeSkill2;
            var badge = isOfBadge ? hero.BadgeOf(skill, Settings)?.Badge : null;
            if (isOfBadge && badge == null)
                EngineLog.Error($"badge setting not find,skill id = {skill.uXID}");
            else
                button.SetData(Settings, hero, skill, rap, hero.m_AoyiPower, badge, m_LeftSheet.IconBadgeAtlas);
            // Or it would stay as the skill before has left it. Another's skills can always be read.
            button.m_Btn.IsInteractable = !IsCommanded(unit) || MayPress(unit, skill, rap);
            button.bSelected = skill == m_NowSkill;
            // Added even when the badge is missing, so that an index in this list still matches
            // the button's.
            m_NowSelectBSkillList.Add(skill);
        }
    }

    public void UpdateSkillBtnsAndBottomRAP(BattleUnit hero, int nRemainRAP)
    {
        if (!IsControllableTurn)
            return;
        foreach (var button in m_Skills)
        {
            if (button.m_BSkill is not { } skill)
                continue;
            // A resting skill stays pressable but gets the mask, so a tap shows its text and goes
            // no further. One that is not resting but can't be used is masked and not pressable.
            var mayPress = button.m_Btn.IsInteractable = MayPress(hero, skill, nRemainRAP);
            // The mask of a special skill is its gauge.
            if (skill.nCD >= 1 || !mayPress || skill.cBSKType != BSKType.SPSKill)
                button.m_MaskArea.Active = skill.nCD >= 1 || !mayPress;
        }
        StartRoutine(UpdateBottomRAPCtrstal(nRemainRAP));
    }

    /// <summary>A skill that only rests can still be read.</summary>
    private static bool MayPress(BattleUnit unit, BSkill skill, int rap) =>
        skill.nCD >= 1 || (!unit.CannotSkill && !unit.CannotAction && rap >= ActionCost.Of(unit.m_BHero!, skill, rap).LeastRap);

    /// <summary>
    /// The button is null for tactics, which therefore never count as masked.
    /// </summary>
    private void ChooseSkill(BSkill? skill, BattleSkillBtn? button)
    {
        var battle = m_battleBase;
        if (skillSimpleTipObj is { IsNew: true } || skill?.xmlData is not { Id: not 0 } row || IsActing || m_battleBase.AwaitsYes || battle.m_NowFocusUnit is not { m_BHero: { } hero } unit)
            return;
        var isChoosing = battle.ctrlState == CtrlState.ViewSkill;
        if (isChoosing && m_NowSkill?.uXID == skill.uXID)
        {
            // A second tap on the chosen skill lets it go. Selecting the unit again drops the
            // plan, while the figure stays where it has walked to.
            ClickPlayerUnit(unit, keepsWalk: true);
            return;
        }

        var isOnlyRead = !IsCommanded(unit) || button is { m_MaskArea.Active: true };
        var refusal = isOnlyRead ? null : RefusalOf(unit, skill);
        // Its text would stand beside the range of the skill that was chosen before. And what reaches everybody from anywhere
        // needs no walk, so one that was not confirmed is no part of it.
        if (isOnlyRead ? isChoosing : refusal != null ? unit.HasMoveRAP() : row.SpreadShape == SpreadShape.FillMap && IsWalkOpen)
            ClickPlayerUnit(unit, keepsWalk: isOnlyRead || refusal != null);
        button?.ShowPress();
        // The text is shown in all three cases: read, refused or chosen. Only a chosen skill gets
        // past the return below.
        BottomTipSkillTweenAlpha(true);
        BottomTipAlertTweenAlpha(false);
        SetSkillComment(unit, skill);
        m_BottomTipAlertBack.Object.Active = false;
        PlaySound("battle/battle_machine002");
        if (refusal is { } reason)
        {
            var tip = SimpleTipObj.Create(Settings.GetString(reason));
            skillSimpleTipObj = reason is NoAoyiString or NoTacticsString or NoRapString ? tip : null;
        }
        if (isOnlyRead || refusal != null)
            return;

        ClearMarks(focusToo: false);
        // Reckoned from the unit's own cell, not from where its figure stands. Each cell it can be
        // cast on has its own area, and these overlap: areas {1,2,3} and {2,3,4} make the plan's
        // Area {1,2,3,4}.
        var casts = SkillAreas.GetSkillCastEffectPos(row, battle, battle.m_BattleMap, unit.m_Pos, hero.TotalJump, unit.MoveType, false);
        battle.Plan = new SkillPlan(battle, unit, skill) { Area = [.. casts.Values.SelectMany(area => area).Distinct()] };
        battle.SetCtrlState(CtrlState.ViewSkill);
        MarkSkill(button);
        m_CmdEndMoveBtn.Object.Active = false;
        if (unit.UnitType == UnitType.Player)
            Spread(battle.ShowSkillCells(skill));
    }

    /// <summary>The string that says why the skill can't be used now.</summary>
    private uint? RefusalOf(BattleUnit unit, BSkill skill) => (skill.cBSKType, unit.HasSkillRAP(skill, 0, m_battleBase.m_TeamTactics)) switch
    {
        (BSKType.SPSKill, false) => NoAoyiString,
        (BSKType.TacticsSkill, false) => NoTacticsString,
        (_, false) => NoRapString,
        _ when unit.m_BHero is { } hero && hero.m_HP <= ActionCost.Of(hero, skill, hero.m_RAP).Hp => NoHpString,
        (var kind, _) when skill.nCD >= 1 => kind == BSKType.SPSKill ? AoyiRestsString : SkillRestsString,
        _ => null,
    };

    /// <summary>
    /// With null, as for tactics, no button stays selected.
    /// </summary>
    private void MarkSkill(BattleSkillBtn? chosen)
    {
        foreach (var button in m_Skills)
            button.bSelected = button == chosen;
    }

    private void ShowTacticsOf(BattleUnit unit)
    {
        var tactics = unit.m_BHero!.GetSkill(BSKType.TacticsSkill);
        m_TacticsArea.Active = tactics != null;
        if (tactics == null)
            return;
        m_TacticsIcon.Load(unit.m_BHero.HeadPath());
        // Block and loop are never on together. Both are off when the tactics can be paid for but
        // the unit can't act or use skills.
        m_TacticsBlock.Active = !unit.HasSkillRAP(tactics, 0, m_battleBase.m_TeamTactics);
        m_TacticLoop.Active = !m_TacticsBlock.Active && !unit.CannotAction && !unit.CannotSkill;
        m_TacticPress.Active = false;
    }
}
