using System.Collections;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore;
using Vyr.Engine;

namespace BattleSpace;

// Members come onto the birth cells: one by a tap or a drop, or all at once.
public sealed partial class BattleWnd
{
    private const uint HowToRemoveString = 5107;

    /// <summary>A tap on a cell places the chosen member, or else shows who stands there.</summary>
    public void SetPlayerUnitInPrepare(BattleCell cell)
    {
        if (!IsDeploying)
            return;
        if (m_OnSelectEditPartyObj is { } slot)
            TryPlace(slot, cell, keepsTips: true);
        else
            Inspect(cell, m_battleBase.HasUnitInPos(cell.m_Pos, out var unit) == UnitType.Other ? null : unit);
    }

    /// <summary>Replaces the party by the first of the lists. Those whom the filter hides come last.</summary>
    public void onClickAutoSetPartyBtn()
    {
        if (m_bIsAniming || !IsDeploying)
            return;
        foreach (var unit in m_battleBase.PlayerBirthUnits.ToList())
            m_battleBase.RemovePlayerUnit(unit);
        PickParty(isShown: true);
        ShowNewParty();
        FindAgain(m_battleBase.m_PlayerCells);
    }

    /// <summary>Whether one more of the slot's kind fits in. The player is told if not.</summary>
    public bool CheckLaunchedUnitCount(EditPartyObj slot)
    {
        if (slot.Hero is not { } member || !m_battleBase.IsPartyFullFor(member))
            return true;
        SimpleTipObj.Create(Settings.Strings.GetString(member.dataType == BHero.DataType.Hero ? 5045u : 5046u));
        return false;
    }

    /// <summary>Lets the unit appear. The window counts as busy meanwhile.</summary>
    public void ShowBattleUnitAni(BattleUnit? unit, Action? callBack)
    {
        if (unit is not { Object.IsActiveInScene: true })
            return;
        StartRoutine(Appear());

        IEnumerator Appear()
        {
            yield return Undisturbed(unit.StartRoutine(unit.ShowAni(null)));
            if (unit.Alive())
                callBack?.Invoke();
        }
    }

    private void PickParty(bool isShown)
    {
        var heroes = SortHeros.Union(EditHeros).Where(MayFight).Take(HeroAllowance);
        var monsters = _helpers.Union(SortMonsters).Union(EditMonsters).Where(MayFight).Take(m_battleBase.MaxMonsterCount);
        foreach (var (cell, member) in m_battleBase.m_PlayerCells.Zip(heroes.Concat(monsters)).ToList())
        {
            m_battleBase.SetPlayerUnit(cell, member, 0, GetUnitDungeonData(member), playVoice: isShown && member.dataType == BHero.DataType.Hero);
            if (isShown)
                DropIn(m_battleBase.m_NowEditUnit);
        }
    }

    private void DropIn(BattleUnit? unit) => ShowBattleUnitAni(unit, () => unit!.CreateJumpEffectThenDestroyEnd());

    /// <summary>Brings lists, counts, order and cells in line with a party that was placed at once.</summary>
    private void ShowNewParty()
    {
        SettleParty();
        UpdateEditActionArea();
        ShowChangedParty(showTip: false);
    }

    private bool TryPlace(EditPartyObj slot, BattleCell cell, bool keepsTips)
    {
        if (slot.Hero is not { } member || !m_battleBase.m_PlayerBirthPartys.TryGetValue(cell, out var before))
            return false;
        if (!cell.IsEditPartyTip)
        {
            CheckLaunchedUnitCount(slot);
            return false;
        }
        PlaySound("system/unit_setup");
        UpdateEditActionArea(before?.m_BHero, member);
        m_battleBase.SetPlayerUnit(cell, member, 0, GetUnitDungeonData(member), playVoice: true);
        // At once: the choice must not place its member twice.
        ForgetSelected();
        ShowBattleUnitAni(m_battleBase.m_NowEditUnit, OnShowBattleUnitAniEnd);
        ShowChangedParty(keepsTips);
        return true;
    }

    private void OnShowBattleUnitAniEnd()
    {
        m_battleBase.m_NowEditUnit.OrNone()?.CreateJumpEffectThenDestroyEnd();
        // A quick hand holds the next one already.
        if (IsDeploying && m_OnSelectEditPartyObj == null && !IsDragBattleUnit)
            SettleParty();
    }

    private void SettleParty()
    {
        m_LeftInfo.Active = false;
        m_battleBase.m_NowFocusUnit = null;
        UndimUnits();
        m_battleBase.SetAllBirthMD();
        ClearOnSelectEditPartyObj();
    }

    private void UndimUnits() => m_battleBase.ShowAnotherUnits(true, HeroElement.None, null);

    private void ShowChangedParty(bool showTip)
    {
        UpdateEditHero();
        UpdateEditInfoArea();
        m_battleBase.ShowEditPartyCell(showTip, null, false, false);
    }

    private void Inspect(BattleCell cell, BattleUnit? unit)
    {
        // Who presses a placed member again may want it gone.
        if (unit?.m_BHero is { } member && m_LeftInfo.Active && unit == m_LeftUnit && m_battleBase.PlayerBirthUnits.Contains(unit))
            SimpleTipObj.Create(Settings.Strings.Format(HowToRemoveString, member.pName));
        m_LeftInfo.Active = false;
        m_battleBase.ResetCellsStatus(false, true);
        // With the chosen member goes the question where to put it.
        ClearOnSelectEditPartyObj();
        UndimUnits();
        UpdateEditPartyInfoTittle(Party);
        if (unit?.m_BHero == null)
            return;
        SetLeftInfo(unit);
        cell.IsEditPartyTip = true;
        HighlightSlotOf(unit);
    }

    private void HighlightSlotOf(BattleUnit unit) => PartySlots.FirstOrDefault(slot => slot.Hero == unit.m_BHero)?.IsSelect = true;
}
