using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Utilities;
using Vyr.Engine;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace BattleSpace;

/// <remarks>Who is on the board when a stage begins. Each routine is over when its start returns; the order of its draws is a rule.</remarks>
public partial class BattleBase
{
    public int m_InitEnemyCount { get; set; }

    /// <param name="dungeonDatas">What is left of enemies that an earlier try has hurt.</param>
    public IEnumerator InitBattleUnit(
        IReadOnlyList<MapUnitBirthPos>? births, IReadOnlyList<BattleEventPos>? events, MersenneTwister random, IReadOnlyList<DungeonData>? dungeonDatas)
    {
        if (births is not { Count: > 0 })
            yield break;
        OpenBirthCells(births, BirthType.Player);
        uint order = 0;
        foreach (var birth in births.Where(birth => birth.cBirthType is BirthType.Enemy or BirthType.Other))
        {
            if ((birth.nAppearProb != 0 && !Probability.Prob100(random, birth.nAppearProb)) || GetBattleCell(birth.vPos) == null)
                continue;
            if (birth.cBirthType == BirthType.Other)
            {
                if (m_Settings.Enemys.Find(birth.uHeroID) is { } row)
                    AddUnit(CreateStageUnit(row, UnitType.Other, birth, random, 0, null));
            }
            else if (GetAlternatives(birth) is [_, ..] alternatives)
            {
                var kept = dungeonDatas?.FirstOrDefault(data => data.Index == (byte)order && data.Type == (byte)DungeonData.UnitType.Enemy);
                // One that has fallen keeps its number, or all after it would be taken for it.
                if (kept is { HpLost: >= 100 })
                {
                    order++;
                }
                else if ((kept == null ? Draw(alternatives, random) : m_Settings.Enemys.Find(kept.EnemyId)) is { } row)
                {
                    EnterEnemy(CreateStageUnit(row, UnitType.Enemy, birth, random, order++, kept));
                    m_InitEnemyCount++;
                }
            }
        }
        StartOpeningReinforcements(events);
    }

    /// <summary>For stages without a file, whose row holds the births: all of them appear, and nothing is drawn.</summary>
    public IEnumerator InitBattleUnit(string? stageInfo)
    {
        if (ReadBirths(stageInfo) is not { } births)
            yield break;
        OpenBirthCells(births, BirthType.Player);
        uint order = 0;
        foreach (var birth in OnBoard(births, BirthType.Enemy))
        {
            if (m_Settings.Enemys.Find(birth.uHeroID) is not { } row)
                continue;
            EnterEnemy(CreateUnit(new BHero(m_Settings, row), UnitType.Enemy, birth.vPos, birth.aDefaultMD, order++));
            m_InitEnemyCount++;
        }
    }

    /// <summary>The units of a recorded battle. All look like enemies; the lists tell their sides.</summary>
    public IEnumerator InitBattleUnit(IEnumerable<BattleLogHeroData> heroes, IReadOnlyList<BattleEventPos>? events)
    {
        foreach (var logged in heroes)
        {
            var pos = new GridPos(logged.nStartX, logged.nStartY);
            var side = logged.dataType switch
            {
                BattleLogHeroData.DataType.PlayerHero or BattleLogHeroData.DataType.PlayerMonster => m_AllPlayerList,
                BattleLogHeroData.DataType.Enemy => m_AllEnemyList,
                BattleLogHeroData.DataType.Other => m_AllOtherList,
                _ => null,
            };
            if (side == null || GetBattleCell(pos) == null || new BHero(m_Settings, logged) is not { uHeroID: not 0 } hero)
                continue;
            var unit = CreateUnit(hero, UnitType.Enemy, pos, MoveDirect.LEFT);
            m_AllUnitList.Add(unit);
            side.Add(unit);
        }
        StartOpeningReinforcements(events);
        yield break;
    }

    /// <summary>Turns the deployed party as its birth cells say.</summary>
    public void SetAllBirthMD()
    {
        foreach (var (cell, placed) in m_PlayerBirthPartys)
        {
            if (placed.OrNone() is not { } unit)
                continue;
            UnitSetRotation(unit);
            unit.aUnitMoveDirect = GetBirthMD(cell);
        }
    }

    public MoveDirect GetBirthMD(BattleCell cell)
    {
        if (m_tmpPlayerRandomBirthList.Find(birth => birth.vPos == cell.m_Pos) is { } birth)
            return birth.aDefaultMD;
        EngineLog.Info($"aMUBP null : {cell.m_Pos}");
        return MoveDirect.LEFT;
    }

    /// <summary>The draw includes both ends, so the first has one chance more than its weight.</summary>
    private static EnemySetting? Draw(List<(int Total, EnemySetting Row)> alternatives, MersenneTwister random)
    {
        var drawn = Probability.GetRandomInt(random, 0, alternatives[^1].Total);
        return alternatives.Find(entry => entry.Total >= drawn).Row;
    }

    /// <summary>The enemies that may stand at a birth point, each with the sum of the weights so far.</summary>
    private List<(int Total, EnemySetting Row)> GetAlternatives(MapUnitBirthPos birth)
    {
        List<(int Total, EnemySetting Row)> alternatives = [];
        var total = 0;
        foreach (var (id, weight) in new[] { (birth.uHeroID, birth.nHero1Prob), (birth.uHero2ID, birth.nHero2Prob), (birth.uHero3ID, birth.nHero3Prob) })
        {
            if (id == 0 || m_Settings.Enemys.Find(id) is not { } row)
                continue;
            total += weight;
            if (!alternatives.Exists(entry => entry.Total == total))
                alternatives.Add((total, row));
        }
        return alternatives;
    }

    /// <summary>Reads births, separated by "#"; after a "/" follows how many monsters the party may have.</summary>
    private List<MapUnitBirthPos>? ReadBirths(string? stageInfo)
    {
        if (string.IsNullOrEmpty(stageInfo))
            return null;
        var parts = stageInfo.Split('/');
        if (parts.Length > 1 && int.TryParse(parts[1], out var monsters))
            SetMonsterMaxCount(monsters);
        else if (parts.Length > 1)
            EngineLog.Error($"Parse max monster count fail. '{stageInfo}'");
        return [.. parts[0].Split('#').Select(Create).OfType<MapUnitBirthPos>()];
    }

    /// <summary>Makes the cells of one kind of births those on which the player deploys.</summary>
    private void OpenBirthCells(IReadOnlyList<MapUnitBirthPos> births, BirthType type)
    {
        m_tmpPlayerRandomBirthList.Clear();
        m_tmpPlayerRandomBirthList.AddRange(births.Where(birth => birth.cBirthType == type));
        foreach (var birth in OnBoard(births, type))
            m_PlayerBirthPartys[GetBattleCell(birth.vPos)!] = null;
    }

    private IEnumerable<MapUnitBirthPos> OnBoard(IEnumerable<MapUnitBirthPos> births, BirthType type) =>
        births.Where(birth => birth.cBirthType == type && GetBattleCell(birth.vPos) != null);

    private void EnterEnemy(BattleUnit unit)
    {
        AddUnit(unit);
        m_EnemyBirthCells.Add(GetBattleCell(unit.m_Pos)!);
    }
}
