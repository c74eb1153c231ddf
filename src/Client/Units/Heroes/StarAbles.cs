/*
 * Works out a hero's basic values from its level and the status row of its star. Get asks
 * GetStatus for that row and returns an empty list if the row or the hero's setting is missing.
 */
using GameCore;
using GameCore.HerosGameCore;
using Vyr.Units;

namespace HeroSpace;

/// <summary>What a star is worth: a hero's own numbers, without what it wears.</summary>
public static class StarAbles
{
    public static IReadOnlyList<AbleEntry> Get(HeroData hero, GameSettingContext settings)
    {
        if (GetStatus(hero, settings) is not { } status || hero.GetSetting(settings) is not { } row)
            return [];
        // Level 1 counts as no growth: with a base of 100 and a growth of 5, level 10 gives 100 +
        // 5 * 9 = 145.
        var levels = hero.Level - 1;
        return
        [
            AbleEntry.Of(AbleType.Hp, status.BaseHp + (status.GrowHp * levels)),
            AbleEntry.Of(AbleType.Atk, status.BaseAtk + (status.GrowAtk * levels)),
            AbleEntry.Of(AbleType.PhysicalDef, status.BasePhysicalDef + (status.GrowPhysicalDef * levels)),
            AbleEntry.Of(AbleType.MagicDef, status.BaseMagicDef + (status.GrowMagicDef * levels)),
            AbleEntry.Of(AbleType.Luck, status.BaseLuck),
            AbleEntry.Of(AbleType.Move, row.BaseMove),
            AbleEntry.Of(AbleType.Jump, row.BaseJump),
            AbleEntry.Of(AbleType.AddRapRecover, status.RAP),
        ];
    }

    /// <summary>
    /// Star 1 takes the first status id. An unknown hero or a star outside the list falls back to
    /// id 0 for the lookup.
    /// </summary>
    public static HeroStatusSetting? GetStatus(HeroData hero, GameSettingContext settings) =>
        settings.HeroStatus.Find(hero.GetSetting(settings)?.AllStatusId.ElementAtOrDefault(hero.Star - 1) ?? 0);
}
