using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;

namespace MonsterSpace;

/// <summary>What the player loses with monsters that are used up. Every question before it says so in these words.</summary>
public static class MonsterLoss
{
    private const uint RaisedString = 2334;
    private const uint DefendersString = 2335;

    /// <summary>Whether the player has put something into it that is gone with it.</summary>
    private static bool IsRaised(BHero monster) =>
        monster.Level > 1 || monster.nStar > 1 || monster.dbMonster is { FeedTimes: > 0 } or { GeneDatas.Length: > 0 };

    /// <summary>Empty if nobody would be missed.</summary>
    public static string Describe(IReadOnlyList<BHero> monsters)
    {
        var strings = GData.Instance.GetRequiredService<GameSettingContext>().Strings;
        var defence = MonsterWnd.Instance?.Defenders ?? [];
        var defenders = string.Join(", ", MonsterNames.Of(monsters.Where(monster => defence.Any(defender => defender.MonsterId == monster.Id))));
        return string.Join(' ', new[]
        {
            defenders.Length > 0 ? strings.Format(DefendersString, defenders) : "",
            monsters.Any(IsRaised) ? strings.GetString(RaisedString) : "",
        }.Where(text => text.Length > 0));
    }
}
