/*
 * Shows one week's dates and its three winners, handing each place to a PodiumPlace, which hides
 * itself when the id is empty.
 */
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>The podium of one week.</summary>
public sealed class TopThreeObj : GameComponent
{
    private const int SeasonDays = 7;

    [Wired] private Text Time = null!;
    [Wired] private PodiumPlace Top1 = null!;
    [Wired] private PodiumPlace Top2 = null!;
    [Wired] private PodiumPlace Top3 = null!;

    public void SetData(MonsterPvpTopThree? season)
    {
        if (season == null)
        {
            EngineLog.Error("top three is null");
            return;
        }
        // CreateTime is the last day shown and the first is seven days earlier: the 15th gives the
        // 8th above and the 15th below.
        Time.Content = $"{season.CreateTime.AddDays(-SeasonDays):yyyy/MM/dd}\n|\n{season.CreateTime:yyyy/MM/dd}";
        Top1.Show(season.Top1, season.Top1Name, season.Top1MainHero);
        Top2.Show(season.Top2, season.Top2Name, season.Top2MainHero);
        Top3.Show(season.Top3, season.Top3Name, season.Top3MainHero);
    }
}
