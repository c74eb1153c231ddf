using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;

namespace GameCore.HeroFragsGameCore;

/// <summary>What the server gives for hero fragments. Of the stacks in a request only the hero and the count are believed.</summary>
public static class HeroFragTrade
{
    /// <summary>A hero with so many stars needs no more fragments.</summary>
    public const int MaxStar = 5;

    /// <summary>Unlocks a hero that the player does not own.</summary>
    /// <param name="hero">The new hero, which the reply has no room for.</param>
    public static M2C_FragToUnLockHero Unlock(
        C2M_FragToUnLockHero request, HeroFragManagerBase frags, HeroManagerBase heros, GameSettingContext settings, DateTime now, out HeroData? hero)
    {
        hero = null;
        if (request.useFrag == null || !frags.TryGet(request.useFrag.HeroId, out var frag))
            return new M2C_FragToUnLockHero { result = M2C_FragToUnLockHero.Result.NotEnough };
        if (frag.GetSetting(settings) is not { } setting || settings.GetHeroUnlockCost(setting.Rare) is var cost && cost == 0
            || heros.GetAll().Any(owned => owned.SettingId == frag.HeroId))
            return new M2C_FragToUnLockHero { result = M2C_FragToUnLockHero.Result.HeroDataError };
        if (frag.Count < cost)
            return new M2C_FragToUnLockHero { result = M2C_FragToUnLockHero.Result.NotEnough };

        frag.Count -= cost;
        frag.UpdateTime = now;
        hero = HeroGrowth.Create(frag.CharacterId, frag.HeroId, now, setting.Rare);
        heros.UpdateHero(hero);
        return new M2C_FragToUnLockHero { result = M2C_FragToUnLockHero.Result.SUCCESS, useFrag = frag };
    }

    /// <summary>Buys fragments of heroes that need no more of them.</summary>
    public static M2C_FragToSoul Sell(
        C2M_FragToSoul request, HeroFragManagerBase frags, HeroManagerBase heros, CoinData coins, GameSettingContext settings, DateTime now)
    {
        var sales = new List<(HeroFragData Frag, uint Count, uint Rate)>();
        foreach (var sell in (request.sells ?? []).DistinctBy(sell => sell.HeroId))
        {
            if (!frags.TryGet(sell.HeroId, out var frag) || frag.GetSetting(settings) is not { } setting
                || !heros.GetAll().Any(hero => hero.SettingId == frag.HeroId && hero.Star >= MaxStar))
                return new M2C_FragToSoul { result = M2C_FragToSoul.Result.HeroDataError };
            if (settings.GetHeroFragToSoul(setting.Rare) is var rate and not 0)
                sales.Add((frag, Math.Min(sell.Count, frag.Count), rate));
        }
        if (sales.Count == 0)
            return new M2C_FragToSoul { result = M2C_FragToSoul.Result.Fail };

        var soul = sales.Sum(sale => (long)sale.Count * sale.Rate);
        foreach (var (frag, count, _) in sales)
        {
            frag.Count -= count;
            frag.UpdateTime = now;
        }
        coins.TryCredit((uint)ItemDefine.ItemID.SoulCoin, soul);
        return new M2C_FragToSoul
        {
            result = M2C_FragToSoul.Result.SUCCESS,
            uGetSoul = (uint)Math.Min(soul, uint.MaxValue),
            CoinData = coins,
            datas = [.. sales.Select(sale => sale.Frag)],
        };
    }
}
