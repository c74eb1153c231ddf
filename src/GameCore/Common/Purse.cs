using GameCore.CoinsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillFragsGameCore;

namespace GameCore;

/// <summary>
/// What a player pays growing with, as the server does it: ask first, then take. Notes every changed stack,
/// so that the server can push it before its reply.
/// </summary>
public class Purse(
    CoinData coins, ItemManagerBase items, HeroFragManagerBase heroFrags, SkillFragManagerBase skillFrags, DateTime now)
{
    public CoinData Coins => coins;
    public DateTime Now => now;

    /// <summary>Stacks that were used up are among them, with a count of 0.</summary>
    public HashSet<ItemData> ChangedItems { get; } = [];

    public HashSet<HeroFragData> ChangedHeroFrags { get; } = [];
    public HashSet<SkillFragData> ChangedSkillFrags { get; } = [];

    /// <summary>How much of a price's material there is, without what can stand in for it.</summary>
    public long CountMaterial(Price price) =>
        price.FragsOf != 0 ? CountHeroFrag(price.FragsOf)
        : price.SkillFragsOf != 0 ? CountSkillFrag(price.SkillFragsOf)
        : items.GetItemCount(price.ItemId);

    public bool HasMaterial(Price price) => price.FragsOf != 0 ? HasHeroFrag(price.FragsOf, price.Count) : CountMaterial(price) >= price.Count;

    public bool CanPay(Price price) => HasMaterial(price) && HasMoney(price.Money);

    public void Pay(Price price)
    {
        Demand(CanPay(price));
        if (price.FragsOf != 0)
            TakeHeroFrag(price.FragsOf, price.Count);
        else if (price.SkillFragsOf != 0)
            TakeSkillFrag(price.SkillFragsOf, price.Count);
        else if (price.Count > 0)
            TakeItem(price.ItemId, price.Count);
        TakeMoney(price.Money);
    }

    public bool HasMoney(long amount) => coins.Money >= amount;

    public bool HasItem(uint itemId, long count) => items.GetItemCount(itemId) >= count;

    /// <summary>A soul coin stands in for each missing fragment.</summary>
    public bool HasHeroFrag(uint heroId, uint count) => CountHeroFrag(heroId) + (long)coins.SoulCoin >= count;

    public bool HasSkillFrag(uint skillGroupId, uint count) => CountSkillFrag(skillGroupId) >= count;

    /// <summary>The changed stacks, apart from those that were used up.</summary>
    public (ItemData[] Updated, ItemData[] Deleted) SplitChangedItems() =>
        ([.. ChangedItems.Where(item => item.Count > 0)], [.. ChangedItems.Where(item => item.Count == 0)]);

    public void GiveMoney(long amount) => coins.TryCredit((uint)ItemDefine.ItemID.Money, amount);

    public void TakeMoney(long amount) => Demand(coins.TryPay(CurrencyType.Money, amount));

    public void TakeItem(uint itemId, uint count)
    {
        var changed = items.Take(itemId, count, now);
        Demand(changed != null);
        ChangedItems.UnionWith(changed!);
    }

    public void TakeHeroFrag(uint heroId, uint count)
    {
        Demand(HasHeroFrag(heroId, count));
        var paid = Math.Min(CountHeroFrag(heroId), count);
        coins.SoulCoin -= (int)(count - paid);
        if (paid == 0 || !heroFrags.TryGet(heroId, out var frag))
            return;
        frag.Count -= paid;
        frag.UpdateTime = now;
        ChangedHeroFrags.Add(frag);
    }

    public void TakeSkillFrag(uint skillGroupId, uint count)
    {
        Demand(HasSkillFrag(skillGroupId, count));
        if (!skillFrags.TryGet(skillGroupId, out var frag))
            return;
        frag.Count -= count;
        ChangedSkillFrags.Add(frag);
    }

    /// <summary>Turns a monster's skills into fragments; the results tell what was gained.</summary>
    public SkillFragData[] GiveSkillFrags(
        IEnumerable<MonsterSkillData> skills, Guid characterId, GameSettingContext settings)
    {
        var gains = skills.MonsterSkillConvertToFrag(characterId, settings, skillFrags.GetAll());
        SkillFragData[] stacks = [.. gains.Select(gain => gain.skillFragData).OfType<SkillFragData>()];
        skillFrags.UpdateSkillFrag(stacks);
        ChangedSkillFrags.UnionWith(stacks);
        return [.. gains.Select(gain => new SkillFragData(characterId, gain.skillFragData!.SkillGroupId, gain.addCount))];
    }

    private uint CountHeroFrag(uint heroId) => heroFrags.TryGet(heroId, out var frag) ? frag.Count : 0;

    private uint CountSkillFrag(uint skillGroupId) => skillFrags.TryGet(skillGroupId, out var frag) ? frag.Count : 0;

    private static void Demand(bool paid)
    {
        if (!paid)
            throw new InvalidOperationException("Taken without asking: the player does not hold enough.");
    }
}
