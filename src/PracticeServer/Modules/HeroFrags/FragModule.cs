/*
 * Trades hero fragments through HeroFragTrade, which works on the player's own collections and
 * coins, and loads hero and skill fragments at login. Only a hero gained by Unlock is noted here
 * as a change.
 */
using GameCore.HeroFragsGameCore;
using GameCore.SkillFragsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.HeroFrags;

/// <summary>Fragments of heroes and of skills.</summary>
public class FragModule(GameSettingContext settings) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadHeroFrag { Datas = [.. player.HeroFrags.GetAll()] },
        new M2C_LoadSkillFrag { Datas = [.. player.SkillFrags.GetAll()] },
    ];

    public M2C_FragToUnLockHero Unlock(C2M_FragToUnLockHero request, Player player)
    {
        var reply = HeroFragTrade.Unlock(request, player.HeroFrags, player.Heros, settings, player.Now, out var hero);
        // No hero comes out of a trade that failed, and a null must not get among the changes.
        if (hero != null)
            player.Changes.Heros.Add(hero);
        return reply;
    }

    public M2C_FragToSoul Sell(C2M_FragToSoul request, Player player) =>
        HeroFragTrade.Sell(request, player.HeroFrags, player.Heros, player.Coins, settings, player.Now);
}
