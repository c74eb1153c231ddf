/*
 * Chooses a new player's first belongings from the game data by rarity, order and function, and
 * hands them out through RewardGiver. Give brings a single hero along with currencies, monsters
 * and items; GiveCompanions adds the heroes still missing from the same selection. It is called
 * after Give, because it goes by the heroes the player already has.
 */
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;

namespace PracticeServer.Players;

/// <summary>What a new player begins with: enough to try out everything.</summary>
public sealed class StartingKit(GameSettingContext settings, RewardGiver rewards)
{
    /// <summary>
    /// Give and GiveCompanions both count with this, so the first hero is one of the party that the
    /// companions complete.
    /// </summary>
    private const int HeroCount = 5;
    private const int MonsterCount = 3;
    private const uint FoodCount = 30;
    private const uint MaterialCount = 20;
    private const uint KeepsakeCount = 40;
    private const uint TreatCount = 3;

    /// <summary>
    /// Sorted anew at each use, yet in the same order as long as the game data stay the same.
    /// Heroes with a SortNum of 0 are left out.
    /// </summary>
    private IEnumerable<uint> Commonest =>
        settings.Heros.Where(hero => hero.SortNum != 0).OrderBy(hero => hero.Rare).ThenBy(hero => hero.SortNum).Select(hero => hero.Id);

    public void Give(Player player)
    {
        rewards.Give(
            player,
            Rewards.Item((uint)ItemDefine.ItemID.Money, GetAmount(SysValSetting.ID.CharacterInitMoney)),
            Rewards.Item((uint)ItemDefine.ItemID.Point, GetAmount(SysValSetting.ID.CharacterInitFreePoint)));
        // Of the five commonest, the one with the lowest id comes first, whatever its rarity. If
        // there are no heroes to choose from, the pattern doesn't match and none is given.
        if (Commonest.Take(HeroCount).Order().ToArray() is [var first, ..])
            rewards.GiveHero(player, first);
        // The last one can be brought in with its keepsakes.
        foreach (var hero in Commonest.Take(HeroCount + 1))
            rewards.Give(player, Rewards.Item(hero, KeepsakeCount));
        foreach (var monster in settings.Monsters.OrderBy(monster => monster.Rare).ThenBy(monster => monster.Id).Take(MonsterCount))
            rewards.GiveMonster(player, monster.Id);
        foreach (var food in settings.Items.Where(item => item.ItemFunction is ItemFunction.CharacterEXP or ItemFunction.MonsterEXP or ItemFunction.MonsterFeed))
            rewards.Give(player, Rewards.Item(food.Id, FoodCount));
        // Each material is named once, so one that many skills need still comes as 20 pieces.
        foreach (var material in GetHeroMaterials())
            rewards.Give(player, Rewards.Item(material, MaterialCount));
        foreach (var treat in settings.Items.Where(item => item.ItemFunction is ItemFunction.APRecover or ItemFunction.TreasureBox))
            rewards.Give(player, Rewards.Item(treat.Id, TreatCount));
        // Given by its item, since RewardGiver makes a badge only from an item with that function.
        foreach (var badge in settings.Badges.Where(badge => badge.Rare == BadgeRare.N))
            rewards.Give(player, Rewards.Item(badge.ItemId, 1));
        player.Character.SetHeroSettingId = player.Heros.GetAll().MinBy(hero => hero.SettingId)?.SettingId ?? 0;
    }

    /// <summary>The rest of a party. Who is shown around does without, and meets them at the first wish.</summary>
    public void GiveCompanions(Player player)
    {
        // Heroes already owned are taken out, as GiveHero would turn them into fragments. After
        // Give, four of the five are usually left.
        foreach (var hero in Commonest.Take(HeroCount).Except(player.Heros.GetAll().Select(hero => hero.SettingId)).ToArray())
            rewards.GiveHero(player, hero);
    }

    private uint GetAmount(SysValSetting.ID id) => settings.TryGetSysVal(id, out uint amount) ? amount : 0;

    /// <summary>What skills, equipment and badges are strengthened with; fragments are no part of it.</summary>
    private IEnumerable<uint> GetHeroMaterials() =>
        settings.Skills.Select(skill => skill.StrengthenCostItem.FirstOrDefault())
            .Concat(settings.HeroEquips.Select(equip => equip.material.SettingId))
            .Concat(settings.Exps.Select(level => level.StrengthenBadgeCostMaterial.FirstOrDefault()))
            .Distinct().Where(id => settings.Items.Find(id) is { ItemType: not ItemType.Frag });
}
