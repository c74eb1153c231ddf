/*
 * Lets members ask their guild for hero fragments, give them to each other for guild coins, and
 * see who gave. FragmentRequests keeps the rules and the counting of a request, while these
 * methods check what the sender owns and shape the answer. GuildFolk uses the same Ask and Receive
 * for the made-up members, so a change there touches both.
 */
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.GuildsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

public partial class GuildModule
{
    private GuildAction AskForFragments(GuildData guild, Player player, uint heroId)
    {
        // Players can ask only for heroes they own; with no heroes at all, All is true and the
        // request is refused.
        if (player.Heros.GetAll().All(hero => hero.SettingId != heroId))
            return Answer(ActType.SendRequest_NotFindHeroSetting);
        // The player is passed twice, as sender and as asker. The two differ when GuildFolk asks
        // for a made-up member.
        var result = requests.Ask(player, guild, player, heroId);
        return result == ActType.SendRequest_Success ? news.Show(result, guild, player) : Answer(result);
    }

    private GuildAction GiveFragment(GuildData guild, Player player, Guid askerId, uint heroId)
    {
        if (!GuildBook.IsMember(guild, askerId) || players.Find(askerId) is not { } asker)
            return Answer(ActType.SendRequestItem_PlayerNotMember);
        // The hero must match as well, so a window that still shows an earlier request can't send
        // a fragment the asker no longer wants.
        if (asker == player || guild.GetGuildRequest(askerId) is not { } request || request.RequestCharaFrag != heroId)
            return Answer(ActType.SendRequestItem_NotFindRequest);
        // A request stays on the guild after it closes, so finding one isn't enough.
        if (!FragmentRequests.IsOpen(request, player.Now))
            return Answer(ActType.SendRequestItem_RequestIsFinish);
        // Soul coins stand in for fragments elsewhere, but can't be given away.
        if (!player.HeroFrags.TryGet(heroId, out var own) || own.Count == 0)
            return Answer(ActType.SendRequestItem_NotHaveHeroFrag);
        if (settings.Heros.Find(heroId) is not { } hero)
            return Answer(ActType.SendRequestItem_HeroSettingNotExist);
        // Looked up before anything is taken, so a missing setting costs the giver no fragment.
        // Rarities other than N, R and SR earn the SSR thanks.
        if (!settings.TryGetSysVal(GetThanks(hero.Rare), out int coins))
            return Answer(ActType.SendRequestItem_GuildCoinSettingNotExist);

        player.Purse.TakeHeroFrag(heroId, 1);
        player.Coins.TryCredit((uint)ItemDefine.ItemID.GuildCoin, coins);
        // Must come before Show, so that the answer has the new count.
        requests.Receive(player, guild, asker, player);
        var answer = news.Show(ActType.SendRequestItem_Success, guild, player);
        answer.GetItems = [new ItemData(player.Id, (uint)ItemDefine.ItemID.GuildCoin, (uint)coins)];
        return answer;
    }

    private GuildAction GetGivers(GuildData guild, Player player)
    {
        if (guild.GetGuildRequest(player.Id) is not { } request)
            return Answer(ActType.GetHelpRequestCharacters_NotFindRequest);
        // The keys are player ids as text. Givers whose player is no longer found drop out: of
        // three with one gone, two are listed.
        var givers = GuildRequestData.TransReceiveFrom(request.ReceiveFromList).Keys.Select(id => players.Find(Guid.Parse(id))).OfType<Player>()
            .Select(giver => new CharacterData { Id = giver.Id, Name = giver.Character.Name, Level = giver.Character.Level, SetHeroSettingId = giver.Character.SetHeroSettingId });
        // The givers go onto a new object made from the request, so the one kept in the guild
        // doesn't carry them.
        return new() { m_ActType = ActType.GetHelpRequestCharacters_Success, GID = guild.GID, GuildRequestS = [new(request) { CharacterDatas = [.. givers] }] };
    }

    /// <summary>The system value with the guild coins that a giver gets.</summary>
    private static SysValSetting.ID GetThanks(HeroRare rarity) => rarity switch
    {
        HeroRare.N => SysValSetting.ID.SendRequestItemReward_N,
        HeroRare.R => SysValSetting.ID.SendRequestItemReward_R,
        HeroRare.SR => SysValSetting.ID.SendRequestItemReward_SR,
        _ => SysValSetting.ID.SendRequestItemReward_SSR,
    };
}
