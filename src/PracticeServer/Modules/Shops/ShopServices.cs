using GameCore.ShopGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.Pvp;
using PracticeServer.Players;
using static GameCore.ShopGameCore.M2C_BuyShopProduct;

namespace PracticeServer.Modules.Shops;

/// <summary>Products that are a service of another module: a new name for a guild, tickets for the arena.</summary>
public sealed class ShopServices(GuildRename rename, Arena arena)
{
    /// <summary>Asks before the price is paid.</summary>
    public Result Check(ShopSetting product, C2M_BuyShopProduct request, Player player) => product.EffectType switch
    {
        Effect.MonsterPvpTicket => Result.Success,
        Effect.EditGuildName => rename.Check(request.StringValue, player),
        _ => Result.DataError,
    };

    public Result Serve(ShopSetting product, C2M_BuyShopProduct request, Player player)
    {
        if (product.EffectType == Effect.EditGuildName)
        {
            rename.Carry(request.StringValue!, player);
            return Result.EditGuildNameSuccess;
        }
        arena.GetRecord(player, player.Now).TicketCnt += (uint)request.BuyNum * Math.Max(product.Value1, 1);
        player.Changes.Arena = true;
        return Result.Success;
    }
}
