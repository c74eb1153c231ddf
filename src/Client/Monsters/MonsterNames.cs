using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>How questions name the player's monsters: with their levels and stars, as several may have the same name.</summary>
public static class MonsterNames
{
    private const uint NameString = 2333;

    /// <summary>The strongest comes first, so that it never hides behind the others.</summary>
    public static string[] Of(IEnumerable<BHero> monsters)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        return
        [
            .. monsters.OrderByDescending(monster => monster.HeroPower(settings))
                .Select(monster => settings.Strings.Format(NameString, TextMarkup.Escape(monster.pName), monster.Level, monster.nStar)),
        ];
    }
}
