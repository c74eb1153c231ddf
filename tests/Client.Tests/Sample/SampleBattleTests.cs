/*
 * Checks that the sample's maps, stage layouts and tables agree with each other. One test runs for
 * each stage and looks at its cells, enemies, winning condition and the rounds named in its texts.
 * The other gathers from all stages what can be caught, works out what can be fused from it, and
 * compares both with the monster book. Both read layouts through LayoutOf.
 */
using System.Text.RegularExpressions;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.MapGameCore;
using GameCore.Tests.Sample;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Client.Tests.Sample;

/// <summary>The battle maps and stage layouts of the sample, against the tables that name them.</summary>
public class SampleBattleTests
{
    /// <summary>Each third cell of the player may hold a monster.</summary>
    private const int CellsPerMonster = 3;

    /// <summary>
    /// One case for each stage, so a failure names the stage by its id.
    /// </summary>
    public static TheoryData<uint> Stages => new(SampleData.Settings.Stages.Select(stage => stage.Id));

    [Theory]
    [MemberData(nameof(Stages))]
    public void EveryStageCanBeFought(uint id)
    {
        var stage = SampleData.Settings.Stages.Find(id)!;
        var map = new BattleMap();
        Assert.True(BattleMapFile.TryRead(ReadFile("BattleVyr", stage.BattleInfo), map, out _));
        var layout = LayoutOf(stage);

        var births = layout.BirthPoints.ToLookup(point => point.cBirthType);
        Assert.All(layout.BirthPoints, point => Assert.True(map.CheckCellCanStayUnit(point.vPos.x, point.vPos.y), point.ToString()));
        // Two units can't begin on the same cell.
        Assert.Distinct(layout.BirthPoints.Select(point => point.vPos));
        Assert.NotEmpty(births[BirthType.Enemy]);
        // The division drops the remainder: 8 player cells allow 2 monsters. Arena stages are
        // exempt.
        Assert.True(stage.StageType == StageType.PVP || layout.MonsterMaxCount <= births[BirthType.Player].Count() / CellsPerMonster);

        // A birth point has up to three enemies, and 0 marks an empty place.
        uint[] starters = [.. births[BirthType.Enemy].SelectMany(point => new[] { point.uHeroID, point.uHero2ID, point.uHero3ID }).Where(enemy => enemy != 0)];
        // Enemies that come in by an event count as well. An event without one gives 0, which the
        // next check passes over.
        uint[] enemies =
        [
            .. starters,
            .. layout.Events.Select(boardEvent => boardEvent.GetParamHeroID()),
        ];
        Assert.All(enemies.Where(enemy => enemy != 0), enemy => Assert.NotNull(SampleData.Settings.Enemys.Find(enemy)));
        // What a stage announces must appear at the start or by an event. The reverse is asked
        // only of the starting enemies, so events may bring surprises.
        Assert.All(stage.AlertMonsters, enemy => Assert.Contains(enemy, enemies));
        // Battles of a talk, of the guild war and of the arena have no page that lists them.
        if (stage.StageType is not (StageType.Chara_Dialog or StageType.None or StageType.PVP))
            Assert.Empty(starters.Except(stage.AlertMonsters));
        if (layout.FinishCondition.WinCondition.Contains(ResultCondition.SpecificDeadforEnemyXml))
            Assert.Contains((uint)layout.FinishCondition.WinParam[0], enemies);

        var happenings = SampleData.Settings.BattleEvents.Where(row => row.StageID == id).Select(row => new BattleEventEx { data = row });
        // The earliest end decides: with events ending a battle at round 8 and a limit of 12, the
        // texts must say 8. Appending the finish condition also keeps Min from running on an empty
        // sequence.
        var lastRound = BattleBase.GetLastRounds(happenings).Append(layout.FinishCondition.GetLastRound((int)stage.RoundLimit)).Min();
        Assert.All(
            stage.FaultTexts.Select(text => Regex.Match(text, @"(\d+)\srounds")).Where(named => named.Success),
            named => Assert.Equal(lastRound, int.Parse(named.Groups[1].Value)));
    }

    /// <summary>The book of monsters says of each how it is had, and must not promise what can't be done.</summary>
    [Fact]
    public void EveryMonsterCanBeCaughtOrFused()
    {
        var settings = SampleData.Settings;
        var caught = settings.Stages.Where(stage => stage.StageType != StageType.PVP)
            .SelectMany(stage => LayoutOf(stage).BirthPoints).Where(point => point.cBirthType == BirthType.Enemy)
            .SelectMany(point => new[] { point.uHeroID, point.uHero2ID, point.uHero3ID })
            .Select(enemy => settings.Enemys.Find(enemy)?.MonsterId ?? 0).Where(kind => kind != 0).ToHashSet();
        HashSet<uint> fused = [];
        // Repeats until a pass adds nothing, as a fused monster may be material for another. If A
        // and B are caught, A with B gives C, and B with C gives D, then the first pass finds C,
        // the second D, and the third ends the loop. Starting at -1 makes the first pass happen
        // while the set is still empty.
        for (var found = -1; found < fused.Count;)
        {
            found = fused.Count;
            // A copy is needed, because the query below is still being read while fused grows.
            var owned = caught.Union(fused).ToHashSet();
            fused.UnionWith(settings.MonsterFusions.Where(row => owned.IsSupersetOf([row.Material1, row.Material2]))
                .SelectMany(row => row.AllResult).Where(result => result.Prob > 0).Select(result => result.MonsterId));
        }

        // The union drops doubles, so each monster must be had in at least one way, and nothing
        // may turn up that the table lacks.
        Assert.Equal(settings.Monsters.Select(kind => kind.Id).Order(), caught.Union(fused).Order());
        // Compared in both directions: a monster marked as catchable must be found in a stage, and
        // one found must be marked. The next line does the same for fusion.
        Assert.Equal(caught.Order(), settings.Monsters.Where(kind => kind.BattleCapture == Solution.YES).Select(kind => kind.Id).Order());
        Assert.Equal(fused.Order(), settings.Monsters.Where(kind => kind.FusionGain == Solution.YES).Select(kind => kind.Id).Order());
    }

    /// <summary>
    /// StageInfo is either the name of a layout file or the layout itself, so the existence of the
    /// file decides how it is read.
    /// </summary>
    internal static StageLayout LayoutOf(StageSetting stage) => File.Exists(PathOf("StageInfoVyr", stage.StageInfo))
        ? StageLayout.FromFileText(ReadFile("StageInfoVyr", stage.StageInfo)) : StageLayout.FromStageString(stage.StageInfo);

    private static string ReadFile(string folder, string name) => File.ReadAllText(PathOf(folder, name));

    private static string PathOf(string folder, string name) => Path.Combine(FolderOf(folder), name + ".txt");

    private static string FolderOf(string folder) => Path.Combine(SampleData.Content, "Bundles", folder);
}
