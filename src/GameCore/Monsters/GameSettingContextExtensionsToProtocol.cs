/*
 * Looks up a monster's setting row by its SettingId; GetSettingTo applies a function to that row,
 * or returns inNotFound when there is none.
 */
namespace GameCore.MonstersGameCore;

public static class GameSettingContextExtensionsToProtocol
{
    public static MonsterSetting? GetSetting(this MonsterData monster, GameSettingContext settings) => settings.Monsters.Find(monster.SettingId);

    public static T GetSettingTo<T>(this MonsterData monster, GameSettingContext settings, Func<MonsterSetting, T> then, T inNotFound) =>
        monster.GetSetting(settings) is { } setting ? then(setting) : inNotFound;
}
