/*
 * Gathers the ids of the lines that suit the player's hero, purchases and story progress, and
 * hands them out one at a time. GetDialogs joins runs of consecutive ids, which Of chooses by the
 * hero's relation to the shop and Lines counts up from a first id. Next builds that list on its
 * first call and keeps it, so later purchases change nothing for this instance.
 */
using Assets.Modules.Characters;
using Assets.Modules.Shops;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ShopGameCore;
using Norv.Utilities;
using Vyr.Economy;
using Vyr.Engine;

namespace ShopSpace;

/// <summary>What the shop's keeper has to say to this player: by their hero, their purchases and how far the story has come.</summary>
public sealed class ShopHeroRelationDialog
{
    private const uint MainCalls = 200490091;
    private const uint CallToHero20050 = 200490100;
    private const uint OwnGuest = 20050;
    /// <summary>
    /// The highest step of the story that counts. With the line that is always there this makes 9
    /// ids, 200490091 to 200490099, which end just before CallToHero20050.
    /// </summary>
    private const int Chapters = 8;

    /// <summary>Lines for each number of purchases from 1 to 5, and for each sum of money spent.</summary>
    private const uint BuyNum = 200490061;
    private const uint TotalPrice = 200490066;

    private readonly GameSettingContext Settings = GData.Instance.GetRequiredService<GameSettingContext>();
    private readonly Character Character = GData.Instance.GetRequiredService<Character>();
    private readonly ShopManager ShopManager = GData.Instance.GetRequiredService<ShopManager>();
    /// <summary>
    /// Read once at construction; purchase limits are judged as of this moment.
    /// </summary>
    private readonly DateTime Now = GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime;

    private List<uint>? DialogList;
    private uint LastPlaySelect;

    /// <summary>Any line but the last one; 0 when there is no other.</summary>
    public uint Next()
    {
        // Works on a copy, since removing the last line from the kept list would lose it for good.
        List<uint> lines = [.. DialogList ??= GetDialogs()];
        lines.Remove(LastPlaySelect);
        if (lines.Count == 0)
            return 0;
        LastPlaySelect = lines[LookChance.Between(0, lines.Count - 1)];
        // A missing dialog is only logged; its id is still returned and remembered as the last
        // one.
        if (Settings.Dialog.Find(LastPlaySelect) == null)
            EngineLog.Warning($"ShopDialgNull:{LastPlaySelect}");
        return LastPlaySelect;
    }

    public List<uint> GetDialogs()
    {
        var relation = Settings.Heros.Find(Character.SetHeroSettingId)?.ShopRelation ?? ShopRelationType.None;
        var bought = ShopManager.AllShops.Select(record => (Record: record, Shop: Settings.Shops.Find(record.ShopXid))).ToArray();
        var soldOut = bought.Where(entry => IsSoldOut(entry.Record, entry.Shop)).Select(entry => entry.Shop!.TagType).ToArray();
        // Purchases whose shop row no longer exists fail the comparison and drop out. The sum is
        // made in long, as price times number could overflow an int, and it uses the price in the
        // present settings.
        var spent = bought.Where(entry => entry.Shop?.CoinType == CurrencyType.Money).Sum(entry => (long)entry.Shop!.Price * entry.Record.TotalNum);
        List<uint> lines =
        [
            .. Of(relation, (200490051, 5), (200490056, 3), (200490059, 2)),
            .. Lines(BuyNum, (int)Math.Min(5, bought.Sum(entry => (long)entry.Record.TotalNum))),
            .. Lines(TotalPrice, (int)Math.Min(5, spent)),
            .. Of(relation, (200490071, 2), (200490073, 2), (200490075, 1)),
        ];
        // These groups add up: a sold out product tagged Hot brings the general lines and those
        // for its tag.
        if (soldOut.Length > 0)
            lines.AddRange(Of(relation, (200490076, 2), (200490078, 2), (200490080, 1)));
        if (soldOut.Any(tag => tag is TagType.Recommend or TagType.Hot))
            lines.AddRange(Of(relation, (200490081, 2), (200490083, 2), (200490085, 1)));
        if (soldOut.Contains(TagType.Periodlimit))
            lines.AddRange(Of(relation, (200490086, 2), (200490088, 2), (200490090, 1)));
        // A flag of 250 gives 249 / 100 = 2 and so three lines, 200490091 to 200490093. A flag of
        // 0 still gives one, and from 801 on it stays at nine.
        lines.AddRange(Lines(MainCalls, 1 + (int)Math.Clamp((Character.MainTalkFlag - 1L) / 100, 0, Chapters)));
        if (Character.SetHeroSettingId == OwnGuest)
            lines.Add(CallToHero20050);
        return lines;
    }

    /// <summary>
    /// False for a missing shop row, which is what lets the caller read the row's tag without a
    /// check.
    /// </summary>
    private bool IsSoldOut(ShopData record, ShopSetting? shop) =>
        shop is { LimitNum: > 0, normal_sale: Solution.YES } && record.GetBuyTimes(shop.LimitTime, Now) >= shop.GetLimit(Now);

    private static IEnumerable<uint> Of(
        ShopRelationType relation, (uint First, int Count) interested, (uint First, int Count) none, (uint First, int Count) notInterested)
    {
        var (first, count) = relation switch
        {
            ShopRelationType.Interested => interested,
            ShopRelationType.NotInterested => notInterested,
            _ => none,
        };
        return Lines(first, count);
    }

    private static IEnumerable<uint> Lines(uint first, int count) => Enumerable.Range(0, count).Select(i => first + (uint)i);
}
