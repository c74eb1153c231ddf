using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using GameCore.ShopGameCore;
using Norv.Utilities;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;
using static GameCore.DrawCardGameCore.M2C_DrawCard;

namespace PracticeServer.Modules.DrawCards;

/// <summary>
/// Keeps a draw open for every pool of the game data. A pool whose number is higher by a certain step gives the last hero of ten.
/// A pool whose ten can be bought only once is a welcome: its heroes are proposed, as often as the player likes, until they are kept.
/// </summary>
public class DrawCardModule(GameSettingContext settings, RandomSource random, RewardGiver rewards) : Module
{
    private const uint LastOfTen = 1000;

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadDrawCard { DrawCards = GetGachas(player.Now) }];

    public M2C_DrawCard Draw(C2M_DrawCard request, Player player)
    {
        UnseenGains.Tell(player);
        var reply = new M2C_DrawCard { DrawType = request.DrawType, DrawCardId = request.DrawCardId, ShopId = request.ShopId };
        reply.Result = Draw(request, player, reply);
        return reply;
    }

    /// <summary>A hero as it joins.</summary>
    public static DrawCardResultData Describe(uint hero, bool isNew, GameSettingContext settings) =>
        new() { HeroId = hero, Star = (uint)HeroGrowth.GetFirstStar(settings.Heros.Find(hero)?.Rare ?? default), IsNew = isNew };

    /// <summary>Those that players choose from, each by its banner.</summary>
    public static IEnumerable<uint> FindPools(GameSettingContext settings) => settings.DrawCard.GroupIndexes.Where(group => group < LastOfTen);

    public static string GetBanner(uint pool) => $"draw_{pool}.png";

    private DrawCardResultType Draw(C2M_DrawCard request, Player player, M2C_DrawCard reply)
    {
        if (GetGachas(player.Now).FirstOrDefault(open => open.UniqueId == request.DrawCardId) is not { } gacha)
            return DrawCardResultType.DRAW_NOT_FOUND;
        if (!gacha.CanDraw(request.DrawType, request.ShopId) || settings.Shops.Find(request.ShopId) is not { } shop)
            return DrawCardResultType.DATA_ERROR;
        if (!player.Shops.ShopCanBuy(shop.Id, player.Now, player.Effects.HaveSystemEffectLimitNum(player.Now)))
            return DrawCardResultType.SHOP_IS_LIMIT;
        var heroes = request.AcceptResult ? FindProposal(request, player) : DrawCardRules.Draw(gacha, request.DrawType, settings, random);
        if (heroes.Length == 0)
            return request.AcceptResult ? DrawCardResultType.PREVIEW_DATA_ERROR : DrawCardResultType.DATA_ERROR;
        if (IsWelcome(shop) && !request.AcceptResult)
            return Propose(player, heroes, reply);
        if (!DrawCardRules.TryPay(shop, player.Coins, player.Items, player.Now, out var paidItems))
            return DrawCardResultType.COIN_NOT_ENOUGH;

        player.Changes.Items.UnionWith(paidItems);
        player.Note(QuestType.DrawHeroTimes, heroes.Length);
        reply.UpdateShop = player.Shops.CountPurchase(player.Id, shop, 1, player.Now);
        reply.UpdateCoin = player.Coins;
        reply.ResultDatas = [.. heroes.Select(hero => Describe(hero, rewards.GiveHero(player, hero), settings))];
        if (!request.AcceptResult)
        {
            UnseenGains.Note(player, $"You have summoned {Name(reply.ResultDatas)}.");
            return DrawCardResultType.SUCCESS;
        }

        player.DrawProposal = null;
        // Also for one who comes before the lessons are over: the guide could never again lead to this wish, and would try for ever.
        player.Character.TStep = Math.Max(player.Character.TStep, (byte)TutorialGroup.Draw_Card);
        reply.UpdateTStep = player.Character.TStep;
        return DrawCardResultType.PREVIEW_ACCEPTED;
    }

    private string Name(DrawCardResultData[] cards)
    {
        var heroes = string.Join(", ", cards.Where(card => card.IsNew).Select(card => settings.Heros.Find(card.HeroId)!.Name));
        var keepsakes = string.Join(", ",
            from card in cards
            where !card.IsNew
            group card by settings.Heros.Find(card.HeroId)! into same
            select $"{same.Key.Name}\u00A0×{same.Count() * settings.GetHeroTransToFrag(same.Key.Rare)}");
        return keepsakes.Length == 0 ? heroes : $"{heroes}{(heroes.Length == 0 ? "" : "; ")}keepsakes of {keepsakes}";
    }

    private static bool IsWelcome(ShopSetting shop) => shop is { EffectType: Effect.DrawHero, EventId: not 0, Value2: > 1, LimitNum: 1, LimitTime: LimitTimeType.None };

    private static uint[] FindProposal(C2M_DrawCard request, Player player) =>
        player.DrawProposal is { } proposal && proposal.ShopId == request.ShopId ? proposal.Heroes : [];

    private DrawCardResultType Propose(Player player, uint[] heroes, M2C_DrawCard reply)
    {
        player.DrawProposal = new() { ShopId = reply.ShopId, Heroes = heroes };
        var known = player.Heros.GetAll().Select(hero => hero.SettingId).ToHashSet();
        reply.ResultDatas = [.. heroes.Select(hero => Describe(hero, known.Add(hero), settings))];
        return DrawCardResultType.PREVIEW;
    }

    /// <summary>The welcome comes first, where the tutorial draws; clients hide it once it is used up.</summary>
    private DrawCardData[] GetGachas(DateTime now) =>
        [.. FindPools(settings).OrderBy(group => FindWelcome(group) == null).Select((group, order) => GetGacha(group, order, now))];

    private ShopSetting? FindWelcome(uint group) => settings.Shops.FirstOrDefault(shop => shop.EventId == group && IsWelcome(shop));

    /// <summary>A row that pays for draws names its pool, or none to pay for all, and how many heroes it pays for. One with a limit is special.</summary>
    private DrawCardData GetGacha(uint group, int order, DateTime now)
    {
        var shops = FindWelcome(group) is { } welcome ? [welcome]
            : settings.Shops.Where(shop => shop.EffectType == Effect.DrawHero && (shop.EventId == 0 || shop.EventId == group)).ToArray();
        var hasLast = settings.DrawCard.Find(group + LastOfTen) != null;
        var singles = shops.Where(shop => shop.Value2 <= 1).ToArray();
        // Draws that promise somebody last a month; the next month they begin anew, with its first new day.
        var isLasting = !settings.DrawCard.Find(group)!.Any(row => row.IsMainPush);
        var today = now - settings.DefaultRefreshTime;
        var month = new DateTime(today.Year, today.Month, 1) + settings.DefaultRefreshTime;
        return new DrawCardData
        {
            UniqueId = group,
            GroupId = group,
            AddGroupId = hasLast ? group + LastOfTen : 0,
            AddTimes = hasLast ? 1 : 0,
            StartTime = isLasting ? default : month,
            EndTime = isLasting ? default : month.AddMonths(1),
            Order = order,
            BigBanner = GetBanner(group),
            SmallBanner = GetBanner(group),
            SpOneDrawShops = singles.FirstOrDefault(shop => shop.LimitNum > 0)?.Id ?? 0,
            OneDrawShops = [.. singles.Where(shop => shop.LimitNum <= 0).Select(shop => shop.Id)],
            TenDrawShops = [.. shops.Where(shop => shop.Value2 > 1).Select(shop => shop.Id)],
        };
    }
}
