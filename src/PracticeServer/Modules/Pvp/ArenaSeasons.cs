using GameCore.PvpGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>The weeks of the arena, and who led at the end of each. Honor stays from one to the next.</summary>
public sealed class ArenaSeasons(GameSettingContext settings, PlayerBook players, Arena arena)
{
    public const int Days = 7;

    private const int MadeUpSeasons = 3;
    private const int MostSeasons = 20;

    public DateTime GetLastEnd(DateTime now) => Arena.StartOfWeek(now, settings.SysVal.MonsterPvp.OpenDay, settings.SysVal.MonsterPvp.OpenHour);

    /// <summary>Writes down the season that has ended, if nobody has yet; to be called before honor moves. A new server makes up its past.</summary>
    /// <returns>The podiums, latest first.</returns>
    public MonsterPvpTopThree[] Close(DateTime now)
    {
        var (end, past) = (GetLastEnd(now), players.Shared.ArenaSeasons);
        if (past.Length > 0 && past[0].CreateTime >= end)
            return past;
        var ranking = arena.GetRanking();
        var ended = Enumerable.Range(0, Math.Min(past.Length == 0 ? MadeUpSeasons : 1, ranking.Count)).Select(ago => ToPodium(ranking[ago..], end.AddDays(-Days * ago)));
        return players.Shared.ArenaSeasons = [.. ended.Concat(past).Take(MostSeasons)];
    }

    private static MonsterPvpTopThree ToPodium(List<Player> ranking, DateTime end)
    {
        var podium = new MonsterPvpTopThree { Id = Guid.NewGuid(), CreateTime = end };
        (podium.Top1, podium.Top1Name, podium.Top1MainHero) = At(0);
        (podium.Top2, podium.Top2Name, podium.Top2MainHero) = At(1);
        (podium.Top3, podium.Top3Name, podium.Top3MainHero) = At(2);
        return podium;

        (Guid, string, uint) At(int place) => ranking.ElementAtOrDefault(place)?.Pvp is { } record ? (record.CharacterId, record.Name, record.MainHeroId) : (default, "", 0);
    }
}
