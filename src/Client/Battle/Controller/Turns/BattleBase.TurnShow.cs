using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Shows what the beginning of a turn has done to a side. The rules have done it already.</remarks>
public partial class BattleBase
{
    /// <summary>HP have changed at the beginning of this turn, and nobody has seen it yet.</summary>
    private bool _isTurnStartUnshown;

    private void NoteTurnStart() => _isTurnStartUnshown = m_AllUnitList.Exists(HasTurnStartChange);

    /// <summary>Buffs, numbers and deaths of the side whose turn begins; then the battle may be over.</summary>
    public IEnumerator UnitShowChangeTurn()
    {
        _isTurnStartUnshown = false;
        var side = m_NowTurn switch
        {
            TurnType.PLAYER => m_AllPlayerList,
            TurnType.PLAYERPET => m_AllPlayerList.Where(HasTurnStartChange),
            _ => UnitsOfTurn,
        };
        var shown = side.Where(unit => unit.Alive() && unit.Object.Active && (unit.IsAlive || HasTurnStartChange(unit))).ToList();
        PlayBuffSounds(shown);
        if ((shown.Find(unit => unit.TurnStartDamage > 0) ?? shown.Find(unit => unit.TurnStartRecovery > 0)) is { } first)
            yield return StartRoutine(CameraToFocusCellAni(first.m_Pos, 0, null));

        var playing = shown.Count;
        foreach (var unit in shown)
            unit.ShowChangeTurn(this, TimeLineParamter, AfterShow);
        yield return Wait.Until(() => playing == 0);

        foreach (var unit in AllAliveUnits)
        {
            if (!shown.Contains(unit))
                unit.ShowInfo();
            unit.ResetHpBar();
        }
        if (CheckBattleResult(m_BattleEventExList) != BattleResultType.None)
            AnnounceState(CtrlState.BattleEnd);

        void AfterShow(BattleUnit unit)
        {
            if (unit.IsAlive)
                playing--;
            else
                StartRoutine(UnitDeadAnim(unit, null, 0, () => playing--));
        }
    }

    /// <summary>For a unit that an event of the stage has given a buff. Nobody waits for the show.</summary>
    public IEnumerator UnitShowBuff(BattleUnit unit)
    {
        PlayBuffSounds([unit]);
        unit.ForgetTurnStart();
        unit.ShowChangeTurn(this, TimeLineParamter, null);
        yield break;
    }

    private static bool HasTurnStartChange(BattleUnit unit) => unit.TurnStartDamage > 0 || unit.TurnStartRecovery > 0;

    private void PlayBuffSounds(List<BattleUnit> units)
    {
        if (units.Exists(unit => Has(unit, debuff: false)))
            SoundManager?.PlaySound("system/phase_buff_positive");
        if (units.Exists(unit => Has(unit, debuff: true)))
            SoundManager?.PlaySound("system/phase_buff_negative");
        if (units.Exists(unit => Has(unit, debuff: false) && Has(unit, debuff: true)))
            SoundManager?.PlaySound("system/phase_buff_mix");

        static bool Has(BattleUnit unit, bool debuff) => unit.m_BHero?.GetAliveBuffS().Any(buff => buff.IsDebuff == debuff) == true;
    }
}
