using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Units that come while the battle runs.</remarks>
public partial class BattleBase
{
    private const string AppearTimeLine = "99997/9999701/9999701";

    private static readonly Wait ReinforceDelay = Wait.Seconds(0.5f);

    /// <summary>Where a unit looks for room, seen from the cell that it wants: straight lines first.</summary>
    private static readonly GridPos[] SpareCells =
    [
        new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(2, 0), new(-2, 0), new(0, 2), new(0, -2), new(3, 0), new(-3, 0), new(0, 3), new(0, -3),
        new(1, 1), new(1, -1), new(-1, 1), new(-1, -1), new(2, 1), new(2, -1), new(-2, 1), new(-2, -1),
        new(1, 2), new(1, -2), new(-1, 2), new(-1, -2), new(2, 2), new(2, -2), new(-2, 2), new(-2, -2),
        new(1, 3), new(1, -3), new(2, 3), new(2, -3), new(-1, 3), new(-1, -3), new(-2, 3), new(-2, -3),
        new(3, 1), new(3, -1), new(-3, 1), new(-3, -1), new(3, 2), new(3, -2), new(-3, 2), new(-3, -2), new(3, 3), new(3, -3), new(-3, 3), new(-3, -3),
    ];

    private readonly List<BattleUnit> _arriving = [];

    /// <summary>The unit takes its cell and its place in the lists at once, so that no show's length decides either.</summary>
    public IEnumerator AddReinforce(BattleEventPos battleEvent, bool noAnimation = false)
    {
        var side = SideOf(battleEvent);
        if (side == UnitType.None || AddNear(battleEvent, battleEvent.GetParamHeroID(), side) is not { } unit)
            yield break;
        if (!noAnimation)
            yield return ShowArrival(unit);
        yield return ReinforceDelay;
    }

    /// <summary>An enemy that is simply there.</summary>
    public void AddEventEnemy(BattleEventPos battleEvent, uint enemyId) => AddNear(battleEvent, enemyId, UnitType.Enemy);

    /// <summary>The wanted cell if nobody stands there, or else a free one near it.</summary>
    /// <param name="hero">Not used.</param>
    public bool GetSavePos(BHero? hero, GridPos wanted, out GridPos vFinal)
    {
        vFinal = wanted;
        if (HasUnitInPos(wanted, out _) == UnitType.None)
            return true;
        foreach (var pos in SpareCells.Select(offset => wanted + offset).Except(GetAllArmyCantPassV2()))
        {
            if (HasUnitInPos(pos, out _) != UnitType.None || m_BattleMap.GetBattlePoint(pos) is not { canMove: true })
                continue;
            vFinal = pos;
            return true;
        }
        return false;
    }

    private static UnitType SideOf(BattleEventPos battleEvent) => battleEvent.cEventType switch
    {
        BattleEventPos.EventType.Player_Reinforce => UnitType.Player,
        BattleEventPos.EventType.Enemy_Reinforce => UnitType.Enemy,
        BattleEventPos.EventType.Other_Reinforce => UnitType.Other,
        _ => UnitType.None,
    };

    /// <summary>One at a time: a timeline gives all units back the colours that they had at its beginning.</summary>
    private IEnumerator ShowArrival(BattleUnit unit)
    {
        unit.UnitAlpha = 0;
        unit.Hide();
        _arriving.Add(unit);
        try
        {
            yield return Wait.Until(() => _arriving[0] == unit);
            yield return CameraToFocusCellAni(unit.m_Pos, 0, null);
            Reveal();
            // The usual end would turn it to the left.
            yield return UnitSkillPosOnlyTimeLine(unit, [], AppearTimeLine, 0, this, GetBattleCell(unit.m_Pos), _ => ReturnFromShow(unit), false, null);
            yield return Wait.Until(() => nowPlayingTL == null);
        }
        finally
        {
            _arriving.Remove(unit);
            Reveal();
        }

        void Reveal()
        {
            unit.UnitAlpha = 1;
            unit.Show();
        }
    }

    private BattleUnit? AddNear(BattleEventPos battleEvent, uint enemyId, UnitType side)
    {
        if (m_Settings.Enemys.Find(enemyId) is not { } row || !GetSavePos(null, battleEvent.vPos, out var pos) || GetBattleCell(pos) == null)
            return null;
        var unit = CreateUnit(new BHero(m_Settings, row), side, pos, battleEvent.aDefaultMD);
        AddUnit(unit);
        // The battle's end may depend on the newcomer.
        SetThisBattleAllResult(null);
        return unit;
    }

    /// <summary>Brings those who are due before the first round.</summary>
    public void StartOpeningReinforcements(IEnumerable<BattleEventPos>? events)
    {
        foreach (var due in events ?? [])
        {
            if (SideOf(due) == UnitType.None || due is not { isExecute: false, cEventCondition: BattleEventPos.EventCondition.Round }
                || !int.TryParse(due.pParam.FirstOrDefault(), out var round) || round != 0)
            {
                continue;
            }
            StartRoutine(AddReinforce(due, noAnimation: true));
            due.isExecute = true;
        }
    }
}
