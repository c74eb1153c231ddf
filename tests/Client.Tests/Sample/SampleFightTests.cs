/*
 * Fights the sample's stages automatically and checks that the skills promised by its rows really
 * show. Each test opens a stage, may change equipment or units on the board, and then calls Fight,
 * which notes the skills used and the buffs seen. After all its battles AssertShown compares these
 * notes with the skills expected.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Client.Tests.Battle.Events;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;

namespace Client.Tests.Sample;

/// <summary>What the sample's rows promise really happens when its stages are fought.</summary>
public sealed class SampleFightTests : BattleWndTest
{
    /// <summary>
    /// Gathered over all the battles of one test, so a skill needs to show in only one of them.
    /// xUnit makes a new instance for each test, so the notes don't mix.
    /// </summary>
    private readonly HashSet<uint> _usedGroups = [], _seenBuffs = [];

    [Fact]
    public void TheStoryIsWonAtItsLevelsAndEverybodyShowsWhatTheyCan()
    {
        var skills = new List<SkillSetting>();
        foreach (var stage in Settings.Stages.Where(stage => stage.StageType is StageType.Main_Simple or StageType.History))
        {
            // Winning is asked of both seeds, so that a stage doesn't pass by one lucky run.
            for (var seed = 1; seed <= 2; seed++)
            {
                Open(stage.Id, seed, levelsAbove: 0);
                Assert.True(Fight() == BattleResultType.Player_Win, $"Stage {stage.Id} is lost with seed {seed}.");
                // Read after the fight, from both sides of the board. Tactics skills are left out.
                skills.AddRange(Board.GetEnemyBattleUnitList.Concat(Board.AllPlayerControlUnit).SelectMany(unit => unit.m_BHero!.AllSkill)
                    .Where(skill => skill.cBSKType != BSKType.TacticsSkill).Select(skill => skill.xmlData!));
            }
        }
        AssertShown(skills);
    }

    [Fact]
    public void EverySkillOfEquipmentWakesInABattle()
    {
        // One piece stands for each added skill; others with the same skill would prove nothing
        // more.
        var pieces = Settings.HeroEquips.Where(piece => piece.AddSkill != 0).DistinctBy(piece => piece.AddSkill).ToList();
        foreach (var party in Settings.Heros.Where(hero => hero.SortNum != 0).Chunk(4))
        {
            Open(200101, firstHero: party[0].Id);
            // Must follow Open, which brings the party whose heroes are read here. A hero gets the
            // pieces whose type fits its own place for that class, so over all the parties of four
            // each skill has its chance.
            Get<HeroEquipManager>().LoadData(
                from hero in Get<HeroManager>().GetAll()
                from piece in pieces
                where Settings.Heros.Find(hero.SettingId)!.GetCombine(piece.EquipClass, Settings)!.EquipType == piece.EquipType
                select new HeroEquipData { Id = Guid.NewGuid(), CharacterId = Get<Character>().Id, HeroId = hero.Id, EquipId = piece.Id, EquipClass = (byte)piece.EquipClass, IsEquiped = true });
            // The result is ignored, since only the skills matter here.
            Fight();
        }
        AssertShown(pieces.Select(piece => Settings.Skills.Find((uint)piece.AddSkill)!));
    }

    [Fact]
    public void ThePlayersMonstersHealHardenAndHowlByThemselves()
    {
        (uint Monster, uint Skill)[] pack = [(30011, 3041), (30010, 3051), (30004, 3081)];
        for (var seed = 1; seed <= 3; seed++)
        {
            // These heroes bring no healer, and the enemies there know none of the three skills.
            Open(200202, seed, levelsAbove: 0, firstHero: 10003);
            // Takes the last three player cells, one for each of the pack. The list is made before
            // any unit is placed, so placing can't disturb the enumeration.
            foreach (var (cell, (id, skill)) in Board.m_PlayerCells.Reverse().Zip(pack).ToList())
            {
                var monster = new MonsterData(Guid.NewGuid(), Get<Character>().Id, id) { Level = 25, Star = 1, Gene = 101 };
                // The skill has to be on the monster before the BHero is built from it.
                monster.AddSkillData([new(monster.Id, skill)]);
                Board.SetPlayerUnit(cell, new BHero(Settings, monster, false));
            }
            Fight();
        }
        AssertShown(pack.Select(member => Settings.Skills.Find(member.Skill)!));
    }

    /// <summary>
    /// Needs an opened stage, because it listens to the current board, and must subscribe before
    /// the battle starts.
    /// </summary>
    private BattleResultType Fight()
    {
        Board.OnUnitSkillPos += (_, skill, _) => _usedGroups.Add(skill.GroupID);
        // Buffs are read only when the control state changes, so one that comes and goes between
        // two changes isn't noted.
        Board.OnCtrlStateChange += () => _seenBuffs.UnionWith(Board.AllAliveUnits.SelectMany(unit => unit.m_BHero!.GetAliveBuffS()).Select(buff => buff.XID));
        WatchUnits(Board);
        return FightOnAuto();
    }

    /// <summary>
    /// An active skill counts as shown if one of its group was used. Any other needs all its buffs
    /// seen, so one without buffs passes. The names left over appear in the failure.
    /// </summary>
    private void AssertShown(IEnumerable<SkillSetting> skills) => Assert.Empty(skills
        .Where(skill => skill.Skilltype == SkillType.ACTIVE ? !_usedGroups.Contains(skill.GroupID) : !_seenBuffs.IsSupersetOf(SampleRuleTests.BuffsOf(skill)))
        .Select(skill => skill.Name).Distinct());
}
