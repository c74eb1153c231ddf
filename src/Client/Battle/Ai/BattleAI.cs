using System.Collections;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>
/// Plays a unit by the rules of its group: the first whose condition holds and whose action can be done. It thinks about one
/// rule a frame, and spreads what takes longer over several; how many frames that takes changes no decision.
/// </summary>
public partial class BattleAI
{
    private const uint FallbackGroup = 10001;

    private readonly BattleBase Base;
    private readonly GameSettingContext Settings;
    private readonly BattleUnit Owner;
    private readonly BattleAiSetting[] AiSettings;

    public BattleAI(BattleBase battle, BattleUnit owner)
    {
        Base = battle;
        Settings = battle.m_Settings;
        Owner = owner;
        AID = Hero.AI == 0 ? FallbackGroup : Hero.AI;
        StartPos = owner.m_Pos;
        if (!Settings.BattleAis.TryFindGroup(AID, out var rows))
            EngineLog.Error($"{Hero.pName} Battle Ai#{AID} Not Found.");
        AiSettings = [.. rows ?? []];
    }

    public uint AID { get; }

    /// <summary>The rule that is tried next. After an action that could not be done, the next activation goes on from there.</summary>
    public int AiIndex { get; private set; }

    /// <summary>Where the unit stood when it last tried an action.</summary>
    public GridPos StartPos { get; private set; }

    /// <summary>How often the unit was attacked, and how often it attacked. Rules may ask for both.</summary>
    public uint DefendTimes { get; private set; }

    public uint AttackTimes { get; private set; }

    private BHero Hero => Owner.m_BHero!;

    public void IncrementDefendTimes() => DefendTimes++;

    public void IncrementAttackTimes() => AttackTimes++;

    /// <summary>One activation: at most one action. Its end tells the battle, which activates the unit again while it may act.</summary>
    public IEnumerator UnitAIAction()
    {
        if (Owner.IsEnd)
        {
            LogAiWarning(new { UnitAIActionBreakWithRapCheck = new { Owner.m_BHero?.m_RAP } });
            yield return Stay();
            yield break;
        }
        Base.CameraToFocusCell(Owner.m_Pos, Base.m_OldCameraSize, null);
        IEnumerator? action = null;
        using (var thinking = Think(decided => action = decided).GetEnumerator())
        {
            while (Continues(thinking))
                yield return thinking.Current;
        }
        if (action != null)
            yield return action;

        // A unit that can't make up its mind must not hold up the battle.
        bool Continues(IEnumerator steps)
        {
            try
            {
                return steps.MoveNext();
            }
            catch (Exception error)
            {
                Guard.Report(Owner, error);
                action = Stay();
                return false;
            }
        }
    }

    /// <summary>Ends the unit's turn.</summary>
    public IEnumerator Stay()
    {
        Owner.IsStandBy = true;
        Owner.PlayStandByVoice();
        AiIndex = 0;
        yield return EndActivation();
    }

    /// <summary>Starts nothing yet: the routine is the action.</summary>
    public bool TryAct(BattleAiSetting row, IEnumerable<BattleUnit> targets, out IEnumerator? routine)
    {
        StartPos = Owner.m_Pos;
        routine = row is { AiAct: not null, ActType: AiActType.Stand } ? Stay() : null;
        return (row.ActType, row.AiAct) switch
        {
            (AiActType.CloseToTarget, AiActCloseToTarget act) => TryActCloseToTarget(act, targets, out routine),
            (AiActType.CastSkill, AiActSkill act) => TryActSkill(act, Hero.AllSkill.Where(skill => skill.xmlData is { IsAtk: true }), targets, out routine),
            (AiActType.CureSkill, AiActSkill act) => TryActSkill(act, Hero.AllSkill.Where(skill => skill.xmlData is { IsCure: true }), targets, out routine),
            (AiActType.BuffSkill, AiActSkill act) => TryActSkill(act, Hero.AllSkill.Where(skill => skill.xmlData is { IsBuff: true }), targets, out routine),
            (AiActType.Attack, not null) => TryActAttack(targets, out routine),
            _ => routine != null,
        };
    }

    /// <summary>Dead ends are ordinary here, so nothing is written. Set a breakpoint to learn why a unit stands still.</summary>
    public static void LogAiError(object message)
    {
    }

    /// <inheritdoc cref="LogAiError"/>
    public static void LogAiWarning(object message)
    {
    }

    /// <summary>Walks the rules until one decides. Nothing on the board changes meanwhile.</summary>
    private IEnumerable<Wait> Think(Action<IEnumerator> decide)
    {
        _distances.Clear();
        IEnumerable<BattleUnit>? everyone = null, targets = null;
        while (Owner.IsAlive && !Owner.IsStandBy)
        {
            yield return Wait.EndOfFrame;
            if (AiSettings.ElementAtOrDefault(AiIndex) is not { } row)
            {
                LogAiWarning("Not Found. Will Stay Unit");
                decide(Stay());
                yield break;
            }
            targets ??= everyone ??= GetDefaultTargetQuery();
            var holds = IsCondClear(row, ref targets);
            targets = ReorderTargets(targets, row);
            AiIndex++;
            if (!holds)
            {
                targets = null;
                // The rule that closes a broken chain is still tried, on its own.
                if (row.ActType == AiActType.And && (AiIndex = Array.FindIndex(AiSettings, AiIndex, next => next.ActType != AiActType.And)) < 0)
                {
                    LogAiError("Next Ai Not Found. Will Stay Unit");
                    decide(Stay());
                    yield break;
                }
                continue;
            }
            if (row.ActType == AiActType.And)
                continue;
            if (CondSelf)
                targets = [Owner];
            if (row.ActType == AiActType.BuffSkill)
            {
                var isThreatened = false;
                foreach (var threatens in AskOpponents())
                {
                    if (isThreatened = threatens)
                        break;
                    yield return Wait.EndOfFrame;
                }
                if (!isThreatened)
                    continue;
            }
            if (row.ActType == AiActType.CloseToTarget)
            {
                foreach (var pause in MeasureWays(targets.FirstOrDefault()))
                    yield return pause;
            }
            if (TryAct(row, targets, out var routine))
                AiIndex = 0;
            decide(routine ?? EndActivation());
            yield break;
        }
    }

    private IEnumerator EndActivation()
    {
        Base.OnAIMoveEnd(true);
        yield break;
    }
}
