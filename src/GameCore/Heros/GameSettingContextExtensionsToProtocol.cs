/*
 * Leads from an owned hero to its setting by SettingId.
 */
namespace GameCore.HerosGameCore;

public static class GameSettingContextExtensionsToProtocol
{
    public static HeroSetting? GetSetting(this HeroData hero, GameSettingContext settings) => settings.Heros.Find(hero.SettingId);

    /// <summary>
    /// If the setting is missing, then is not called and inNotFound is returned.
    /// </summary>
    public static T GetSettingTo<T>(this HeroData hero, GameSettingContext settings, Func<HeroSetting, T> then, T inNotFound) =>
        hero.GetSetting(settings) is { } setting ? then(setting) : inNotFound;
}
