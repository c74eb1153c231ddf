/*
 * Lets guild members ask for hero fragments and receive them one at a time. Ask checks the asker
 * and the hero, stores a request in the guild and tells the members; Receive counts a gift in that
 * request, gives the asker the item and tells them again. Receive doesn't call IsOpen itself, so
 * its caller has to.
 */
using GameCore.GuildsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

/// <summary>Members' requests for fragments of a hero, be they players' or made-up ones'. It happens in a request of <c>sender</c>.</summary>
public sealed class FragmentRequests(GameSettingContext settings, GuildNews news, RewardGiver rewards)
{
    /// <summary>So long a request stands, and so long its member can't make another.</summary>
    public static readonly TimeSpan Duration = TimeSpan.FromHours(8);

    public static bool IsOpen(GuildRequestData request, DateTime now) => now <= request.FinishTime && request.GetNum < request.RequestNum;

    /// <summary>
    /// Without a request the comparison with null is false, so asking is allowed. A filled request
    /// still blocks until its time is up.
    /// </summary>
    public static bool MayAsk(GuildData guild, Player asker, DateTime now) => !(guild.GetGuildRequest(asker.Id)?.FinishTime >= now);

    public ActType Ask(Player sender, GuildData guild, Player asker, uint heroId)
    {
        if (!MayAsk(guild, asker, sender.Now))
            return ActType.SendRequest_RequestIsNotFinish;
        if (settings.Heros.Find(heroId) is not { } hero)
            return ActType.SendRequest_NotFindHeroSetting;
        // The setting id of the count is the base id plus the rarity; rarities above SSR are
        // refused before that sum is made.
        if (hero.Rare > HeroRare.SSR || !settings.TryGetSysVal(SysValSetting.ID.NRankHeroFragRequest + (uint)hero.Rare, out int count) || count <= 0)
            return ActType.SendRequest_NotFindSysValueSetting;
        // Drops expired requests, the asker's old one among them, before the new one is added.
        guild.GuildRequests = Array.FindAll(guild.GuildRequests, request => request.FinishTime >= sender.Now);
        guild.UpdateGuildRequest([new() { CharacterId = asker.Id, GID = guild.GID, RequestCharaFrag = heroId, RequestNum = count, FinishTime = sender.Now + Duration }]);
        news.TellMembers(sender, guild, asker, viewer => news.Show(ActType.SendRequest_Success, guild, viewer));
        return ActType.SendRequest_Success;
    }

    /// <summary>Hands one fragment to a member whose request is open.</summary>
    public void Receive(Player sender, GuildData guild, Player asker, Player giver)
    {
        var request = guild.GetGuildRequest(asker.Id)!;
        var given = GuildRequestData.TransReceiveFrom(request.ReceiveFromList).ToDictionary(entry => Guid.Parse(entry.Key), entry => (int)entry.Value);
        // A giver's first fragment makes 0 + 1, the third makes 2 + 1.
        given[giver.Id] = given.GetValueOrDefault(giver.Id) + 1;
        request.ReceiveFromList = GuildRequestData.TransToReceiveFromStr(given);
        request.GetNum++;
        sender.Changes.Reach(asker, () => rewards.Give(asker, Rewards.Item(request.RequestCharaFrag, 1)));
        news.TellMembers(sender, guild, giver, viewer => news.Show(ActType.SendRequestItem_Success, guild, viewer));
    }
}
