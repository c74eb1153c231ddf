using System.Collections;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>A skill from the command to the start of its timeline. The aftermath takes over when that ends.</remarks>
public partial class BattleBase
{
    /// <summary>The guards that have stepped onto another's cell in this action, and where they belong.</summary>
    private readonly List<(BattleUnit Guard, GridPos Home, BattleUnit Ward)> _standIns = [];

    public void SkillTimeLinePlay(UseSkillData useSkill, float fDelay) => StartRoutine(UnitSkillPos(useSkill, fDelay));

    /// <summary>The skill whose timeline played last.</summary>
    public uint m_TLSkill { get; set; }

    /// <summary>The camera goes to the user and its aim first.</summary>
    public IEnumerator UnitSkillPos(UseSkillData useSkill, float delayTime)
    {
        var attacker = useSkill.attacker!;
        if (HasScene && useSkill.cBsktype is BSKType.SPSKill or BSKType.TacticsSkill)
            StartRoutine(SetIn.Announce(this, attacker));
        yield return StartRoutine(CameraTowards(attacker, useSkill.SkillCenter, DefaultOrthographicSize));
        yield return UnitSkillPos(attacker, useSkill.targetUnits, useSkill.guardUnit, useSkill.useSkill!, useSkill.cBsktype, useSkill.SkillCenter, delayTime);
    }

    /// <summary>Ends when the timeline runs. The action itself is over with <see cref="CtrlState.SkillTimeLineEnd"/>, which always comes.</summary>
    public IEnumerator UnitSkillPos(
        BattleUnit attacker, List<BattleUnit> targetUnits, BattleUnit? guardUnit, SkillSetting skill, BSKType bsktype, BattleCell? skillCenter, float delayTime)
    {
        if (delayTime > 0)
            yield return Wait.Seconds(delayTime);
        yield return StartRoutine(OrBreakOff(attacker, UseSkill(attacker, targetUnits, guardUnit, skill, bsktype, skillCenter)));
    }

    private IEnumerator UseSkill(BattleUnit attacker, List<BattleUnit> targets, BattleUnit? guard, SkillSetting skill, BSKType kind, BattleCell? centre)
    {
        Guard.Run(this, () => PlaySkillVoice(skill, kind));
        SetCtrlState(CtrlState.Skilling);
        ResetCellsStatus(true, true);
        StartCooldown(attacker.m_BHero!, skill, kind);
        var struck = guard == null ? targets : [guard];
        var buffed = m_BattleCalc.CalculateBonusThenDmgBuff(this, attacker, skill, struck);
        var hits = m_BattleCalc.CalculateAttackResult(this, attacker, attacker.m_Pos, skill, true, struck);
        TakePlaces(attacker, targets, guard, centre);

        var load = LoadTimeLine(TimeLineEditor.PathOf(skill.SkpicID));
        yield return load;
        if (!m_bEditor)
            PayCosts(attacker, attacker.m_BHero!, skill, kind);
        Guard.Run(this, () => OnUnitSkillPos?.Invoke(attacker, skill, kind));
        var show = TimeLineEditor.Create(load.Result, Object, $"Attacker#{attacker.m_BHero!.pName} skill#{skill.Id} not loaded");
        (show.isEditor, show.isGuard, show.SkillSettingHasMoveToCastPos) = (m_bEditor, guard != null, DashesThrough(attacker, attacker.m_Pos, skill, centre));
        Cast(show, attacker, skill, hits, centre);
        m_TLSkill = skill.Id;

        yield return AllOf([.. ShowBuffs(buffed)]);
        if (guard != null && !m_IsEventing)
        {
            yield return ShowMotion(guard, targets[0].m_Pos, guard.UnitGuard);
            guard.ChangeDirectForBattle(targets[0].m_Pos, attacker.m_Pos);
        }
        StartRoutine(Perform(show, true, () => TimeLineEndFunc(show, kind, skill, struck)));
    }

    /// <summary>Everybody remembers where they stand, since the timeline may carry them off, and turns to the blow.</summary>
    private void TakePlaces(BattleUnit attacker, List<BattleUnit> targets, BattleUnit? guard, BattleCell? centre)
    {
        foreach (var target in guard == null ? targets : targets[..1])
        {
            target.BackupTransPosAndDirect();
            target.IsSkillTarget = false;
            if (guard == null)
                Face(target, target.m_Pos, CentreOr(attacker.m_Pos, centre, target));
            else
                StandIn(guard, target, centre);
        }
        Guard.Run(this, () => ShowAnotherUnits(true, HeroElement.None, null));
        // A guard strikes back from the cell of its ward, and still has its own to return to.
        if (!(m_IsCounterMode && m_IsGuardMode))
            attacker.BackupTransPosAndDirect();
        if (targets.Count > 0)
            Face(attacker, attacker.m_Pos, centre?.m_Pos ?? targets[0].m_Pos);
    }

    /// <summary>What a target looks at: the middle of the skill, unless it stands there itself.</summary>
    private static GridPos CentreOr(GridPos otherwise, BattleCell? centre, BattleUnit target) =>
        centre != null && centre.m_Pos != target.m_Pos ? centre.m_Pos : otherwise;

    private void Face(BattleUnit unit, GridPos from, GridPos to)
    {
        unit.ChangeDirectForBattle(from, to);
        Guard.Run(this, unit.SetWait);
    }

    /// <summary>Starts the icons of the buffs that units have just got.</summary>
    private IEnumerable<Routine> ShowBuffs(IEnumerable<DefenderInfo> changes) =>
        from change in changes
        let buffs = change.GetShowBuffs()
        where buffs.Length > 0 && change.Control is { IsAlive: true }
        select StartRoutine(change.Control!.ShowSkillValueCor(false, AtkType.Dmg, 0, 0, 0, false, null, buffs));
}
