using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using GameCore.Tests.Sample;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Client.Tests.Sample;

/// <summary>The battle maps, stage layouts and talks of the sample, against the tables that name them.</summary>
public class SampleBattleTests
{
    /// <summary>Each third cell of the player may hold a monster.</summary>
    private const int CellsPerMonster = 3;

    public static TheoryData<uint> Stages => new(SampleData.Settings.Stages.Select(stage => stage.Id));

    public static TheoryData<string> Scripts => new(Directory.EnumerateFiles(FolderOf("DialogVyr")).Select(Path.GetFileNameWithoutExtension)!);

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
        Assert.Distinct(layout.BirthPoints.Select(point => point.vPos));
        Assert.NotEmpty(births[BirthType.Enemy]);
        Assert.True(stage.StageType == StageType.PVP || layout.MonsterMaxCount <= births[BirthType.Player].Count() / CellsPerMonster);

        uint[] enemies =
        [
            .. births[BirthType.Enemy].SelectMany(point => new[] { point.uHeroID, point.uHero2ID, point.uHero3ID }),
            .. layout.Events.Select(boardEvent => boardEvent.GetParamHeroID()),
        ];
        Assert.All(enemies.Where(enemy => enemy != 0), enemy => Assert.NotNull(SampleData.Settings.Enemys.Find(enemy)));
        Assert.All(stage.AlertMonsters, enemy => Assert.Contains(enemy, enemies));
        if (layout.FinishCondition.WinCondition.Contains(ResultCondition.SpecificDeadforEnemyXml))
            Assert.Contains((uint)layout.FinishCondition.WinParam[0], enemies);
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
        for (var found = -1; found < fused.Count;)
        {
            found = fused.Count;
            var owned = caught.Union(fused).ToHashSet();
            fused.UnionWith(settings.MonsterFusions.Where(row => owned.IsSupersetOf([row.Material1, row.Material2]))
                .SelectMany(row => row.AllResult).Where(result => result.Prob > 0).Select(result => result.MonsterId));
        }

        Assert.Equal(settings.Monsters.Select(kind => kind.Id).Order(), caught.Union(fused).Order());
        Assert.Equal(caught.Order(), settings.Monsters.Where(kind => kind.BattleCapture == Solution.YES).Select(kind => kind.Id).Order());
        Assert.Equal(fused.Order(), settings.Monsters.Where(kind => kind.FusionGain == Solution.YES).Select(kind => kind.Id).Order());
    }

    [Theory]
    [MemberData(nameof(Scripts))]
    public void EveryTalkCanBePlayedToItsEnd(string script)
    {
        Assert.True(DialogScript.TryRead(ReadFile("DialogVyr", script), out var steps));
        var settings = SampleData.Settings;
        foreach (var step in steps)
        {
            uint[] lines = [step.uTalkSettingId, step.uNarrationSettingId, step.uTitleSettingId, step.uOption1TalkId, step.uOption2TalkId, step.uOption3TalkId];
            Assert.All(lines.Where(line => line != 0), line => Assert.NotNull(settings.Dialog.Find(line)));
            uint[] next = [step.uNextDialogId, step.uOption1NextDialogId, step.uOption2NextDialogId, step.uOption3NextDialogId];
            Assert.All(next.Where(id => id != 0), id => Assert.Contains(steps, other => other.uDialogInfoID == id));
            Assert.All(step.aDialogHeros, hero => Assert.NotNull(settings.Heros.Find(hero.uDialogHeroId)));
            Assert.All(step.aDialogSDList, figure => Assert.NotNull(settings.Heros.Find(figure.uSDHeroId) ?? (object?)settings.Monsters.Find(figure.uSDHeroId)));
            Assert.True(step.pBackgroundMapScene.Length == 0 || File.Exists(PathOf("BattleVyr", step.pBackgroundMapScene)));
        }
    }

    [Fact]
    public void EveryTalkThatTheTablesNameIsWritten()
    {
        var settings = SampleData.Settings;
        const string BeforeTheFirstDungeon = "10";
        string[] talks =
        [
            BeforeTheFirstDungeon,
            .. settings.Stages.SelectMany(stage => new[] { stage.firstOpenTalk, stage.firstPassTalk }),
            .. settings.HeroRelationship.SelectMany(pair => new[] { $"{pair.ToExploreTalkId}", $"{pair.EndExploreTalkId}" }),
            .. settings.MainFlag.Where(flag => flag.OtherEvent == OtherEventType.ShowDialog).Select(flag => flag.EventValue.ToString()),
            .. settings.ReviewS.SelectMany(chapter => chapter.GroupObjs).Select(review => review.PlayReviewId.ToString()),
        ];
        Assert.All(talks.Where(talk => talk.Length > 0), talk => Assert.True(File.Exists(PathOf("DialogVyr", talk)), talk));
    }

    private static StageLayout LayoutOf(StageSetting stage) => File.Exists(PathOf("StageInfoVyr", stage.StageInfo))
        ? StageLayout.FromFileText(ReadFile("StageInfoVyr", stage.StageInfo)) : StageLayout.FromStageString(stage.StageInfo);

    private static string ReadFile(string folder, string name) => File.ReadAllText(PathOf(folder, name));

    private static string PathOf(string folder, string name) => Path.Combine(FolderOf(folder), name + ".txt");

    private static string FolderOf(string folder) => Path.Combine(SampleData.Content, "Bundles", folder);
}
