using Assets.Modules.Battle;
using GameCore.BattleGameCore;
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
        var party = m_battleBase.PlayerBirthUnits.Select(unit => unit.m_BHero!).ToLookup(hero => hero.dataType);
        return new BattleAllChessData
        {
            pVersion = ReplayVersion,
            stageID = m_StageSetting.Id,
            heroDatas =
            [
                .. party[BHero.DataType.Hero].Select(hero => Record(hero, BattleLogHeroData.DataType.PlayerHero)),
                .. party[BHero.DataType.Monster].Select(monster => Record(monster, BattleLogHeroData.DataType.PlayerMonster)),
            ],
            enemyDatas = [.. m_battleBase.GetEnemyBattleUnitList.Select(unit => Record(unit.m_BHero!, BattleLogHeroData.DataType.Enemy))],
            steps = [.. m_BattleChessStepList],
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
        foreach (var unit in m_battleBase.PlayerBirthUnits.Concat(m_battleBase.GetEnemyBattleUnitList))
            _startCells[unit.m_BHero!] = unit.m_Pos;
    }
}
