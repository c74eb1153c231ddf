using GameCore.DrawCardGameCore;
using GameCore.ShopGameCore;
using Norv.Utilities;
using GameCore.QuestsGameCore;
using PracticeServer.Players;
using static GameCore.DrawCardGameCore.M2C_DrawCard;

namespace PracticeServer.Modules.DrawCards;

/// <summary>Keeps a draw open for every pool of the game data. A pool whose number is higher by a certain step gives the last hero of ten.</summary>
public class DrawCardModule(GameSettingContext settings, RandomSource random, RewardGiver rewards) : Module
{
    private const uint LastOfTen = 1000;

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadDrawCard { DrawCards = GetGachas(player.Now) }];

    public M2C_DrawCard Draw(C2M_DrawCard request, Player player)
    {
        var reply = new M2C_DrawCard { DrawType = request.DrawType, DrawCardId = request.DrawCardId, ShopId = request.ShopId };
        reply.Result = Draw(request, player, reply);
        return reply;
    }

    private DrawCardResultType Draw(C2M_DrawCard request, Player player, M2C_DrawCard reply)
    {
        // Every draw counts at once, so there is never a preview to accept.
        if (request.AcceptResult)
            return DrawCardResultType.PREVIEW_DATA_ERROR;
        if (GetGachas(player.Now).FirstOrDefault(open => open.UniqueId == request.DrawCardId) is not { } gacha)
            return DrawCardResultType.DRAW_NOT_FOUND;
        if (!gacha.CanDraw(request.DrawType, request.ShopId) || settings.Shops.Find(request.ShopId) is not { } shop)
            return DrawCardResultType.DATA_ERROR;
        if (!player.Shops.ShopCanBuy(shop.Id, player.Now, player.Effects.HaveSystemEffectLimitNum(player.Now)))
            return DrawCardResultType.SHOP_IS_LIMIT;
        var heroes = DrawCardRules.Draw(gacha, request.DrawType, settings, random);
        if (heroes.Length == 0)
            return DrawCardResultType.DATA_ERROR;
        if (!DrawCardRules.TryPay(shop, player.Coins, player.Items, player.Now, out var paidItems))
            return DrawCardResultType.COIN_NOT_ENOUGH;

        player.Changes.Items.UnionWith(paidItems);
        player.Note(QuestType.DrawHeroTimes, heroes.Length);
        reply.UpdateShop = player.Shops.CountPurchase(player.Id, shop, 1, player.Now);
        reply.UpdateCoin = player.Coins;
        reply.ResultDatas = [.. heroes.Select(hero => new DrawCardResultData { HeroId = hero, Star = 1, IsNew = rewards.GiveHero(player, hero) })];
        return DrawCardResultType.SUCCESS;
    }

    private DrawCardData[] GetGachas(DateTime now) =>
        [.. settings.DrawCard.GroupIndexes.Where(group => group < LastOfTen).Select((group, order) => GetGacha(group, order, now))];

    /// <summary>A row that pays for draws names its pool, or none to pay for all, and how many heroes it pays for. One with a limit is special.</summary>
    private DrawCardData GetGacha(uint group, int order, DateTime now)
    {
        var shops = settings.Shops.Where(shop => shop.EffectType == Effect.DrawHero && (shop.EventId == 0 || shop.EventId == group)).ToArray();
        var hasLast = settings.DrawCard.Find(group + LastOfTen) != null;
        var singles = shops.Where(shop => shop.Value2 <= 1).ToArray();
        // Draws that promise somebody last a month; the next month they begin anew.
        var isLasting = !settings.DrawCard.Find(group)!.Any(row => row.IsMainPush);
        var month = new DateTime(now.Year, now.Month, 1);
        return new DrawCardData
        {
            UniqueId = group,
            GroupId = group,
            AddGroupId = hasLast ? group + LastOfTen : 0,
            AddTimes = hasLast ? 1 : 0,
            StartTime = isLasting ? default : month,
            EndTime = isLasting ? default : month.AddMonths(1),
            Order = order,
            BigBanner = $"draw_{group}.png",
            SmallBanner = $"draw_{group}.png",
            SpOneDrawShops = singles.FirstOrDefault(shop => shop.LimitNum > 0)?.Id ?? 0,
            OneDrawShops = [.. singles.Where(shop => shop.LimitNum <= 0).Select(shop => shop.Id)],
            TenDrawShops = [.. shops.Where(shop => shop.Value2 > 1).Select(shop => shop.Id)],
        };
    }
}
