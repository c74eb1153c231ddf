/*
 * Finds the hero setting of a fragment stack, or null if the settings lack it.
 */
using GameCore.HerosGameCore;

namespace GameCore.HeroFragsGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static HeroSetting? GetSetting(this HeroFragData frag, GameSettingContext settings) => settings.Heros.Find(frag.HeroId);
}
