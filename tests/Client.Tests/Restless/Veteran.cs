/*
 * Fills a player's record with heroes, monsters, equipment, items and currencies, so that windows
 * have something to show and to spend. The seed drives the random parts of monsters and badges,
 * while ids and times differ in each run. The heroes must be complete before the equipment, which
 * refers to their ids.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.Tests.Sample;
using Norv.Utilities;
using PracticeServer.Players;

namespace Client.Tests.Restless;

/// <summary>A player to whom every window is open, and who has something to spend in each.</summary>
internal static class Veteran
{
    private static GameSettingContext Rows => SampleData.Settings;

    /// <summary>
    /// Changes the record in place. The experience stays one point below the figure of row 41, so a
    /// small gain is enough to reach it.
    /// </summary>
    public static void Make(PlayerRecord record, int seed)
    {
        var (character, now, chance) = (record.Character, DateTime.Now, new MersenneTwister(seed));
        var id = character.Id;
        (character.Name, character.Level, character.Exp) = ("Annabel", 40, Rows.Exps.Find(41)!.CharExp - 1);
        (character.MainTalkFlag, character.EventPointFlag) = (Rows.MainFlag.Max(flag => flag.Id), Rows.EventPoints.Max(point => point.Id));
        // The main stages are all passed, but of the other kinds only those with an odd id, which
        // leaves some unpassed.
        record.Stages = [.. Rows.Stages.Where(stage => stage.StageType == StageType.Main_Simple || stage.Id % 2 == 1)
            .Select(stage => new StageData { CharacterId = id, StageId = stage.Id, Rate = (byte)BattleRate.S })];
        record.Coins = new() { UniqueId = id, Money = 5_000_000, FreePoint = 90_000, TotalFreePoint = 90_000, PvpCoin = 9000, GuildCoin = 9000, SoulCoin = 9000 };
        record.Fatigue.ExtraAP = 300;

        var heroes = Rows.Heros.Where(hero => hero.SortNum != 0).ToArray();
        // Heroes already owned are kept and not doubled. The last two missing ones are left out,
        // so there are still heroes to win.
        record.Heros = [.. record.Heros, .. heroes.ExceptBy(record.Heros.Select(hero => hero.SettingId), hero => hero.Id).SkipLast(2)
            .Select(hero => HeroGrowth.Create(id, hero.Id, now, hero.Rare))];
        // Levels repeat as 40, 30, 20 by place, so the hero at place 4 gets 40 - 1 * 10 = 30.
        foreach (var (place, hero) in record.Heros.Index())
            hero.Level = 40 - place % 3 * 10;
        record.HeroEquips = [.. record.Heros.Where((_, i) => i % 2 == 0).SelectMany(EquipmentAtItsTop)];
        // Covers the heroes not owned as well.
        record.HeroFrags = [.. heroes.Select(hero => new HeroFragData(id, hero.Id, 400, now, now))];
        // Adds each kind twice. The number runs from 1 to 30 without repeating inside 30 monsters:
        // place 0 gives 1, place 1 gives 8, place 5 gives 1 + 35 % 30 = 6.
        record.Monsters = [.. record.Monsters, .. Rows.Monsters.Concat(Rows.Monsters).Select((kind, i) => MonsterCreation.Create(id, kind, 1 + i * 7 % 30, Rows, chance, now))];
        foreach (var monster in record.Monsters.Where((_, i) => i % 2 == 0))
            monster.GeneDatas = [new(Guid.NewGuid(), monster.Id, MonsterGeneData.GeneType.HP, 1, 9, 0)];
        record.Badges = [.. record.Badges, .. Rows.Badges.Select(badge => BadgeRules.Create(id, badge.Id, Rows, chance, now)!)];
        record.Items = [.. Rows.Items.Where(IsKeptInTheBag).Select(item => new ItemData(id, item.Id, 300) { Id = Guid.NewGuid() })];
    }

    /// <summary>
    /// Gives one piece for each class of the hero's equipment group, the first whose type fits, at
    /// its highest step. A type without a piece would throw.
    /// </summary>
    private static IEnumerable<HeroEquipData> EquipmentAtItsTop(HeroData hero) =>
        from place in Rows.HeroCombineGroupLists[Rows.Heros.Find(hero.SettingId)!.EquipCombineGroupId].DistinctBy(place => place.EquipClass)
        let piece = Rows.HeroEquips.First(piece => piece.EquipType == place.EquipType)
        select new HeroEquipData
        {
            Id = Guid.NewGuid(), CharacterId = hero.CharacterId, HeroId = hero.Id, EquipId = piece.Id, EquipClass = (byte)place.EquipClass, Step = piece.UpLimit, IsEquiped = true,
        };

    /// <summary>
    /// Ids up to SoulCoin are left out except SkipTicked. The type condition applies to both sides
    /// of the "or".
    /// </summary>
    private static bool IsKeptInTheBag(ItemSetting item) => (item.Id == (uint)ItemDefine.ItemID.SkipTicked || item.Id > (uint)ItemDefine.ItemID.SoulCoin)
        && item.ItemType is not (ItemType.Frag or ItemType.Badge or ItemType.Equip);
}
