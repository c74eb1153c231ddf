using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace BattleSpace;

// The record of the battle, for designers and the replay tool. No server gets it.
public sealed partial class BattleWnd
{
    private const string ReplayVersion = "1.0.0";

    private readonly List<BattleChessStep> m_BattleChessStepList = [];

    /// <summary>Where units stood when the battle began; those who came later have no such cell.</summary>
    private readonly Dictionary<BHero, GridPos> _startCells = [];

    public static string[] BHeroToLogHeroOaram(BHero hero) =>
    [
        $"{hero.TotalAtkExcludeEquip}", $"{hero.EquipPower}", $"{hero.TotalPhysicalDef}", $"{hero.TotalMagicDef}",
        $"{hero.TotalCrit}", $"{hero.TotalMove}", $"{hero.TotalJump}", $"{hero.TotalRAP}",
    ];

    public static string[] BHeroTOLogHeroSkills(BHero hero) => [.. hero.AllSkill.Select(skill => $"{skill.uXID}")];

    public void SaveChessStep(BattleChessStep step)
    {
        step.nIndex = m_BattleChessStepList.Count;
        m_BattleChessStepList.Add(step);
    }

    /// <summary>The units as they are now, and all that they have done.</summary>
    public BattleAllChessData GetBattleAllChessData()
    {
        var enemies = m_battleBase.GetEnemyBattleUnitList.Select(unit => unit.m_BHero!).ToList();
        return new BattleAllChessData
        {
            pVersion = ReplayVersion,
            stageID = m_StageSetting.Id,
            heroDatas = [.. _startCells.Keys.Except(enemies).OrderBy(hero => hero.dataType).Select(hero => Record(hero, TypeOf(hero)))],
            enemyDatas = [.. enemies.Select(enemy => Record(enemy, BattleLogHeroData.DataType.Enemy))],
            steps = [.. m_BattleChessStepList],
        };

        // Whom the stage lends has a row like an enemy.
        static BattleLogHeroData.DataType TypeOf(BHero hero) => hero.dataType switch
        {
            BHero.DataType.Hero => BattleLogHeroData.DataType.PlayerHero,
            BHero.DataType.Monster => BattleLogHeroData.DataType.PlayerMonster,
            _ => BattleLogHeroData.DataType.Other,
        };

        BattleLogHeroData Record(BHero hero, BattleLogHeroData.DataType type) => new()
        {
            guid = hero.Id, dataType = type, SettingId = hero.uHeroID, Level = hero.Level, nHP = hero.m_HP, nRAP = hero.m_RAP,
            nParams = BHeroToLogHeroOaram(hero), uUseSkill = BHeroTOLogHeroSkills(hero),
            nStartX = _startCells.GetValueOrDefault(hero).x, nStartY = _startCells.GetValueOrDefault(hero).y,
        };
    }

    /// <summary>The record as a text that the replay tool reads.</summary>
    public string GetReplayLog() => RecordText.Write(new ReplayLog { Info = m_StageSetting.Name, BattleData = $"{GetBattleAllChessData()}" });

    private void CopyReplayOnRequest()
    {
        if (_startCells.Count == 0 || !Keyboard.WasPressed(Key.F9))
            return;
        Clipboard.Text = GetReplayLog();
        SimpleTipObj.Create("The battle's log is on the clipboard.");
    }

    private void KeepStartCells()
    {
        foreach (var unit in m_battleBase.AllUnitList.Union(m_battleBase.PlayerBirthUnits))
            _startCells[unit.m_BHero!] = unit.m_Pos;
    }
}
