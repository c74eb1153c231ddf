/*
 * Sells a guild a new name in two steps: Check answers whether the purchase may go ahead, and
 * Carry changes the name without asking again, so Check must have returned Success for the same
 * player and text. Both tidy and trim the text in the same way, so the name that was checked is
 * the name that is stored.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;
using NameResult = GameCore.GuildsGameCore.W2M_CheckEditGuildName.Result;
using ShopResult = GameCore.ShopGameCore.M2C_BuyShopProduct.Result;

namespace PracticeServer.Modules.Guilds;

/// <summary>A new name is bought in the shop; the guild's windows hear of it by messages of their own.</summary>
public sealed class GuildRename(GuildBook guilds, GuildNews news)
{
    /// <summary>Asks before the price is paid, and tells the player of a refusal.</summary>
    public ShopResult Check(string? wanted, Player player)
    {
        var name = NameText.Tidy(wanted).Trim();
        // A player without a guild and a member who doesn't lead it get the same refusal.
        if (guilds.FindOwn(player) is not { } guild || GuildBook.FindMember(guild, player.Id)?.memberType != MemberType.Leader)
            return Refuse(NameResult.GuildNotExist, ShopResult.NotHaveGuild);
        if (name.Length == 0)
            return Refuse(NameResult.NameIsEmpty, ShopResult.GuildNameCannotEmpty);
        if (!guilds.IsFitName(name))
            return Refuse(NameResult.NameIllegal, ShopResult.GuildNameIllegal);
        return guilds.IsTaken(name) ? Refuse(NameResult.NameRepeat, ShopResult.GuildNameRepeat) : ShopResult.Success;

        ShopResult Refuse(NameResult reason, ShopResult result)
        {
            Report(player, reason);
            return result;
        }
    }

    public void Carry(string wanted, Player player)
    {
        var guild = guilds.FindOwn(player)!;
        guild.Name = NameText.Tidy(wanted).Trim();
        Report(player, NameResult.Success);
        // Announce redraws the guild for the others and returns the sender's own view, which has
        // to be pushed because Carry returns nothing.
        GuildNews.Tell(player, player, news.Announce(GuildAction.ActType.EditGuildName_Success, guild, player));
    }

    private static void Report(Player player, NameResult result) => player.Changes.Pushes.Add((player, new M2C_EditGuildName { result = result }));
}
