/*
 * Builds what the server is told at the end of a battle. WinReport, LossReport and RetreatReport
 * all start from NewReport and differ in the result, "2", "1" or "0", in the units they list and
 * in whether gauges are sent. A win also carries the quest credits, boxes and capture attempts
 * gathered in the window's shared lists during the fight. Health is read from the units as the
 * report is built, so the endings call Conclude first to bring the board to rest.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace BattleSpace;

// What the server is told of the final board.
public sealed partial class BattleWnd
{
    /// <summary>
    /// Taken from PlayerBirthUnits in each of the three reports, while the heroes' source changes
    /// with the ending. Nothing is read until a report spreads the sequence into its array.
    /// </summary>
    private IEnumerable<BattleHeroData> MonsterEntries => OfKind(m_battleBase.PlayerBirthUnits, BHero.DataType.Monster).Select(unit => unit.m_BHero!).Select(monster =>
        new BattleHeroData
        {
            MonsterId = monster.Id, SettingId = monster.xmlMonster?.Id ?? 0, Hp = monster.m_HP, MaxHp = monster.TotalHPMax,
            dataType = (byte)BattleHeroData.DataType.PlayerMonster,
        });

    /// <summary>
    /// Index is the unit's place in the enemy list, held in a byte, so it tells up to 256 enemies
    /// apart. Unlike the other entries this does not go through OfKind, so each enemy must have a
    /// BHero.
    /// </summary>
    private IEnumerable<BattleHeroData> EnemyEntries => m_battleBase.GetEnemyBattleUnitList.Select((unit, index) => new BattleHeroData
    {
        EnemyId = unit.m_BHero!.uHeroID, Hp = unit.m_BHero.m_HP, MaxHp = unit.m_BHero.TotalHPMax, dataType = (byte)BattleHeroData.DataType.Enemy,
        Captured = unit.m_BHero.Captured, DeadRound = unit.DeadRound, Index = (byte)index,
    });

    /// <summary>Those who were there at the start, and all that the stage can send after them.</summary>
    public int CalcAllEnemyCount() =>
        m_battleBase.m_InitEnemyCount + m_AllBattleEventList.Count(arrival => arrival.cEventType == BattleEventPos.EventType.Enemy_Reinforce);

    /// <summary>A capture was tried, with or without luck.</summary>
    public void AddCaptrueList(uint enemyID, int prob) => m_CapturedCheckList.Add(new CapturedCheck { uEnemyID = enemyID, prob = CapturedCheck.Encode(prob) });

    /// <summary>
    /// A unit without a BHero matches no kind and is dropped, which is why callers may use m_BHero
    /// without a check.
    /// </summary>
    private static IEnumerable<BattleUnit> OfKind(IEnumerable<BattleUnit> units, BHero.DataType kind) => units.Where(unit => unit.m_BHero?.dataType == kind);

    private C2M_BattleFinish WinReport()
    {
        // Must come before CollectData is filled, since it adds to the same credits.
        CreditLastingEvents();
        var report = NewReport("2");
        report.BattleHeroDatas = [.. HeroEntries(m_battleBase.GetPlayerBattleUnitList, hasGauges: true), .. MonsterEntries, .. EnemyEntries];
        report.AllyHeroDatas = AllyEntries(hasGauges: true);
        report.CollectData = [.. m_AllCollectQuestEvents.Select(credit => new BattleCollectItemData { uQuestID = credit.Key.Id, nCount = credit.Value })];
        report.GetBoxes = [.. m_TempGetBoxs];
        report.MonsterCaptured = [.. m_CapturedCheckList];
        // True when the enemy list has as many units as the stage can send: with 3 at the start
        // and 2 reinforcement events, when it holds 5.
        report.KAE = CalcAllEnemyCount() == m_battleBase.GetEnemyBattleUnitList.Count;
        AddArenaPlayers(report);
        return report;
    }

    private C2M_BattleFinish LossReport()
    {
        // A loss lists the heroes from PlayerBirthUnits and leaves out allies, quest credits,
        // boxes and captures.
        var report = NewReport("1");
        // The dungeon's enemies keep their wounds for the next try.
        report.BattleHeroDatas = [.. HeroEntries(m_battleBase.PlayerBirthUnits, hasGauges: true), .. MonsterEntries, .. m_BattleType == BattleType.Dungeon ? EnemyEntries : []];
        AddArenaPlayers(report);
        return report;
    }

    private C2M_BattleFinish RetreatReport()
    {
        var report = NewReport("0");
        report.BattleHeroDatas = [.. HeroEntries(m_battleBase.GetPlayerBattleUnitList, hasGauges: false), .. MonsterEntries];
        report.AllyHeroDatas = AllyEntries(hasGauges: false);
        return report;
    }

    /// <summary>
    /// The tutorial step is capped: if the last group were 9, a step of 12 would be sent as 9.
    /// </summary>
    private C2M_BattleFinish NewReport(string result) => new()
    {
        uStageID = m_StageSetting.Id,
        TStep = Math.Min(NowTutorialStep, TutorialSetting.LastTutorialGroup),
        DispersionTutorialGroup = NowDispersionTutorialFlag,
        battleType = m_BattleType,
        pResult = result,
        endTurn = m_battleBase.m_nRound,
    };

    /// <summary>
    /// Without gauges, Aoyi and Tactic are sent as 0. Tactic belongs to the whole team, so each
    /// hero's entry repeats the same value.
    /// </summary>
    private IEnumerable<BattleHeroData> HeroEntries(IEnumerable<BattleUnit> units, bool hasGauges) =>
        OfKind(units, BHero.DataType.Hero).Select(unit => unit.m_BHero!).Select(hero => new BattleHeroData
        {
            HeroId = hero.Id, SettingId = hero.xmlHero?.Id ?? 0, Hp = hero.m_HP, MaxHp = hero.TotalHPMax,
            Aoyi = hasGauges ? (uint)hero.m_AoyiPower : 0, Tactic = hasGauges ? m_battleBase.m_TeamTactics : 0,
        });

    /// <summary>Those whom the stage has put on the player's side.</summary>
    private BattleHeroData[] AllyEntries(bool hasGauges) =>
    [
        .. OfKind(m_battleBase.GetPlayerBattleUnitList, BHero.DataType.Enemy).Select(unit => unit.m_BHero!).Select(ally => new BattleHeroData
        {
            HeroId = ally.Id, EnemyId = ally.uHeroID, Hp = ally.m_HP, MaxHp = ally.TotalHPMax, Aoyi = hasGauges ? (uint)ally.m_AoyiPower : 0,
        }),
    ];

    /// <summary>Staying alive or healthy to the end is achieved by winning.</summary>
    private void CreditLastingEvents()
    {
        foreach (var waiting in m_AllBattleEventExList)
        {
            // Only events that have neither run nor been locked, and that name no round, are
            // credited, and only if their quest exists.
            if (waiting is { isExecute: false, isLock: false, data: { TrigType1: TriggerType.HPRateUp or TriggerType.Alive, Round: 0 } row }
                && Settings.Quests.Find(row.CompleteQuest) is { } quest)
            {
                // A quest not yet in the list starts from 0. Two such events for one quest add 2.
                m_AllCollectQuestEvents[quest] = m_AllCollectQuestEvents.GetValueOrDefault(quest) + 1;
            }
        }
    }

    private void AddArenaPlayers(C2M_BattleFinish report)
    {
        if (m_BattleType != BattleType.MonsterPvp || BattleManager.AtkerMonsterPvpPlayerData is not { } attacker)
            return;
        // PartyDatas is replaced, with this battle's parties before the defence parties. Missing
        // defence parties add nothing.
        attacker.PartyDatas = [.. m_PvpPartyDatas, .. attacker.DefPartyDatas ?? []];
        (report.AtkerMonsterPvpPlayer, report.DeferMonsterPvpPlayer) = (attacker, BattleManager.DeferMonsterPvpPlayerData);
    }
}
