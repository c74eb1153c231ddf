using Assets.Modules.Battle;
using GameCore.BattleGameCore;

namespace BattleSpace;

// The record of the battle, for designers and the replay tool. No server gets it.
public sealed partial class BattleWnd
{
    private const string ReplayVersion = "1.0.0";

    private readonly List<BattleChessStep> m_BattleChessStepList = [];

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

        static BattleLogHeroData Record(BHero hero, BattleLogHeroData.DataType type) => new()
        {
            guid = hero.Id, dataType = type, SettingId = hero.uHeroID, Level = hero.Level, nHP = hero.m_HP, nRAP = hero.m_RAP,
            nParams = BHeroToLogHeroOaram(hero), uUseSkill = BHeroTOLogHeroSkills(hero),
        };
    }

    /// <summary>The record as a text that the replay tool reads.</summary>
    public string GetReplayLog() => RecordText.Write(new ReplayLog { Info = m_StageSetting.Name, BattleData = $"{GetBattleAllChessData()}" });
}
