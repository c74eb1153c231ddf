using GameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;

namespace Bench.Balance;

/// <summary>What a battle is fought to find out.</summary>
internal enum Question
{
    /// <summary>How a stage goes with the usual party.</summary>
    Stage,

    /// <summary>How it goes if nothing but the party's element is changed.</summary>
    BestElement,
    WorstElement,

    /// <summary>How it goes for a party that holds a line, and for one that strikes from afar.</summary>
    Line,
    Afar,

    /// <summary>How it goes if everybody is sent at the nearest enemy, and nothing else.</summary>
    Rush,

    /// <summary>What becomes of a mark while the heroes only stand about.</summary>
    Unguarded,

    /// <summary>How much one hero does beside the same companions.</summary>
    Hero,

    /// <summary>Whether one hero needs a party at all.</summary>
    Alone,
}

/// <summary>One battle to be fought. The seed also draws who appears.</summary>
internal sealed record Trial(Question Question, uint Stage, int Seed, uint[] Heroes, int LevelsAbove = 0)
{
    private const int Seeds = 20;

    /// <summary>What a difficult stage is tried at: its own level, and those of players who come back later.</summary>
    private static readonly int[] LaterLevels = [3, 6];

    /// <summary>Open, narrow, guarded and late ones, so that no hero is at home in all of them.</summary>
    private static readonly uint[] HeroStages = [100104, 100108, 100203, 100205, 100208];

    /// <summary>Lost as soon as an enemy stands on a mark.</summary>
    private static readonly uint[] MarkStages = [500101, 800101];

    /// <summary>The stages that are still to be won by anybody.</summary>
    private const uint LastGentleStage = 100103;

    /// <summary>Everything that is measured, or what STAGE and QUESTION name of it, in an order that all processes share.</summary>
    public static List<Trial> All(GameSettingContext settings)
    {
        var questions = Environment.GetEnvironmentVariable("QUESTION")?.Split(' ').Select(Enum.Parse<Question>).ToList();
        return Everything(settings).FindAll(trial => questions?.Contains(trial.Question) != false);
    }

    private static List<Trial> Everything(GameSettingContext settings)
    {
        var chosen = Environment.GetEnvironmentVariable("STAGE")?.Split(' ').Select(uint.Parse).ToList();
        var stages = settings.Stages.Where(stage => IsFought(stage) && chosen?.Contains(stage.Id) != false).ToList();
        var story = stages.FindAll(stage => stage.StageType == StageType.Main_Simple && stage.StageAreaId != 0);
        var heroes = settings.Heros.Where(hero => hero.SortNum != 0).Select(hero => hero.Id).ToList();
        return
        [
            .. from stage in stages
               from above in stage.StageType == StageType._Difficult ? [0, .. LaterLevels] : new[] { 0 }
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(Question.Stage, stage.Id, seed, Belongings.UsualHeroes, above),
            .. from stage in story.Where(stage => stage.Chapter == 2)
               from question in new[] { Question.BestElement, Question.WorstElement }
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(question, stage.Id, seed, Belongings.UsualHeroes),
            .. from stage in stages.Where(stage => stage.StageType != StageType._Difficult)
               from plan in new[] { (Question.Line, Belongings.Line), (Question.Afar, Belongings.Afar), (Question.Rush, Belongings.UsualHeroes) }
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(plan.Item1, stage.Id, seed, plan.Item2),
            .. from stage in stages.Where(stage => MarkStages.Contains(stage.Id))
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(Question.Unguarded, stage.Id, seed, Belongings.UsualHeroes),
            .. from stage in stages.Where(stage => HeroStages.Contains(stage.Id))
               from hero in heroes
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(Question.Hero, stage.Id, seed, Belongings.WithCompanions(hero)),
            .. from stage in story.Where(stage => stage.Id > LastGentleStage)
               from hero in heroes
               from seed in Enumerable.Range(1, Seeds)
               select new Trial(Question.Alone, stage.Id, seed, [hero]),
        ];
    }

    /// <summary>Lessons hold the player's hand, and in the arena no stage is the opponent.</summary>
    private static bool IsFought(StageSetting stage) => stage.StageType is not (StageType.Chara_Dialog or StageType.PVP) && stage.RecommendLv > 0;
}
