using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Runtime;

namespace Bench.Balance;

/// <summary>Which element does best and worst in a stage, by what its blows gain and lose against all who stand there.</summary>
internal static class Elements
{
    public static HeroElement BestAgainst(GameSettingContext settings, StageSetting stage) => Rank(settings, stage).Last();

    public static HeroElement WorstAgainst(GameSettingContext settings, StageSetting stage) => Rank(settings, stage).First();

    private static IEnumerable<HeroElement> Rank(GameSettingContext settings, StageSetting stage)
    {
        var enemies = StageLayout.Of(stage).BirthPoints.Select(birth => settings.Enemys.Find(birth.uHeroID)).OfType<EnemySetting>().ToList();
        return Enum.GetValues<HeroElement>().Where(element => element != HeroElement.None).OrderBy(element => enemies.Sum(enemy =>
            BattleCalcs.GetElementScale(settings, (int)element, (int)enemy.Element) - BattleCalcs.GetElementScale(settings, (int)enemy.Element, (int)element)));
    }
}
