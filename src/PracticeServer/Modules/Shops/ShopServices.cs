using GameCore.GuildsGameCore;
using GameCore.ShopGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.Pvp;
using PracticeServer.Players;
using static GameCore.ShopGameCore.M2C_BuyShopProduct;

namespace PracticeServer.Modules.Shops;

/// <summary>Products that are a service of another module: a new name for a guild, tickets for the arena.</summary>
public sealed class ShopServices(GameSettingContext settings, GuildBook guilds, Arena arena)
{
    /// <summary>Asks before the price is paid.</summary>
    public Result Check(ShopSetting product, C2M_BuyShopProduct request, Player player) => product.EffectType switch
    {
        Effect.MonsterPvpTicket => Result.Success,
        Effect.EditGuildName => CheckName(request.StringValue?.Trim() ?? "", player),
        _ => Result.DataError,
    };

    public Result Serve(ShopSetting product, C2M_BuyShopProduct request, Player player)
    {
        if (product.EffectType == Effect.EditGuildName)
        {
            guilds.Find(player.Character.GID!.Value)!.Name = request.StringValue!.Trim();
            return Result.EditGuildNameSuccess;
        }
        arena.GetRecord(player, player.Now).TicketCnt += (uint)request.BuyNum;
        player.Changes.Arena = true;
        return Result.Success;
    }

    private Result CheckName(string name, Player player)
    {
        if (player.Character.GID is not { } id || guilds.Find(id) is not { } guild
            || GuildBook.FindMember(guild, player.Id)?.memberType != MemberType.Leader)
            return Result.NotHaveGuild;
        if (name.Length == 0)
            return Result.GuildNameCannotEmpty;
        if (name.Length > GuildDefine.MAX_GUILD_NAME_CHAR || settings.IsReservedWord(name) || settings.IsFilterWord(name))
            return Result.GuildNameIllegal;
        return guilds.All.Any(other => other.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ? Result.GuildNameRepeat : Result.Success;
    }
}
