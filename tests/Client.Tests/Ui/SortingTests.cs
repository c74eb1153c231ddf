/*
 * Checks how heroes, monsters, items and badges are filtered and ordered for lists. The static
 * Settings hold a tiny game data set whose ids, elements, rarities and sort numbers are chosen so
 * that each rule gives a different order. Each test hands such entries to a SortExtensions method
 * and compares the ids, joined into a string. Hero, Monster and Options build the input from short
 * arguments.
 */
using Assets.Modules.Battle;
using Assets.Modules.Setting;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using Vyr.Ui;
using static Vyr.Ui.OrderSetListBtns;

namespace Client.Tests.Ui;

public class SortingTests
{
    /// <summary>
    /// Even heroes are fire and odd ones water; a higher id has a lower sort_num. Monster 1 is the
    /// one of fire and monster 2 the SR one. Changing a row here can change the expected orders
    /// below.
    /// </summary>
    private static readonly GameSettingContext Settings = TestGameData.Load(
        ("hero.xml", string.Concat(Enumerable.Range(1, 6).Select(id => $"<hero id='{id}' sort_num='{10 - id}' element='{(id % 2 == 0 ? "火" : "水")}'/>"))),
        ("monster.xml", string.Concat(Enumerable.Range(1, 4).Select(id => $"<monster id='{id}' name='M' gene='1' element='{(id == 1 ? "火" : "水")}' rare='{(id == 2 ? "SR" : "N")}'/>"))),
        ("monster_gene.xml",
            "<monster_gene id='101' group='1' prob='1' type='升級' able_type1='HP' able_val1='1' open_type1='SelfLevel' open_num1='1'" +
            " able_type2='HP' able_val2='1' open_type2='SelfLevel' open_num2='1' able_type3='HP' able_val3='1' open_type3='SelfLevel' open_num3='1'/>"),
        ("item.xml", "<item id='1' item_name='A' effect_type='物品' sort_num='2'/><item id='2' item_name='B' effect_type='物品' sort_num='1'/><item id='3' item_name='C' effect_type='物品' rarity='SR'/>"),
        ("badge_group.xml", "<badge_group id='1' name='All'/><badge_group id='2' name='Mages' dmg_type='魔法'/>"),
        ("badge.xml", "<badge id='1' group_id='1'/><badge id='2' group_id='2' rare='SR'/>"));

    [Theory]
    // Owned are 1 to 4 with 1, 3, 3 and 5 stars; 6 stands before 5 in the book.
    [InlineData("", "4 2 3 1 6 5")]
    [InlineData("6=1", "1 3 2 4 6 5")]
    [InlineData("1=4", "2 3 6 5")]
    [InlineData("2=4 6=1", "2 4 6 5")]
    [InlineData("3=1 4=2", "1 2 3 4 6 5")]
    [InlineData("4=2 4=1 6=1", "3 1 4 2 6 5")]
    public void HeroesThatAreNotOwnedCloseTheList(string options, string order)
    {
        var rows = Settings.Heros.ToList();
        // The rows are sorted in place. Option 6=1 turns the whole owned part round, ties
        // included: 4 2 3 1 becomes 1 3 2 4. Heroes 6 and 5 are not owned; they stay last in that
        // order and are not filtered out, as 2=4 shows by dropping the water heroes 1 and 3 but
        // keeping 5.
        SortExtensions.SortHero(rows, [Hero(4, 5, 1), Hero(3, 3, 2), Hero(2, 3, 3), Hero(1, 1, 4)], Options(options), Settings);
        Assert.Equal(order, string.Join(" ", rows.Select(row => row.Id)));
    }

    [Theory]
    // Levels 5, 5, 9 and 1; the third is locked, the last one unknown to the game data.
    [InlineData("5=2", "3 1 2 0")]
    [InlineData("5=2 6=1", "2 1 3 0")]
    [InlineData("3=1", "3")]
    [InlineData("1=8", "2")]
    [InlineData("2=4", "1")]
    [InlineData("5=9", "1 2 3 0")]
    public void MonstersOfEqualKeyRunTheOtherWay(string options, string order)
    {
        // Monster 99 has no row in the settings, so its uHeroID reads 0. It stays last in both
        // directions, but the filters drop it. Monsters 2 and 1 share level 5: downwards they
        // stand against their input order, upwards in it.
        var monsters = new List<BHero> { Monster(99, 1), Monster(2, 5), Monster(1, 5), Monster(3, 9, MonsterData.MonsterState.Locked) };
        SortExtensions.SortMonster(monsters, Settings, Options(options));
        Assert.Equal(order, string.Join(" ", monsters.Select(monster => monster.uHeroID)));
    }

    [Theory]
    [InlineData(BattleType.Normal, SortExtensions.EditPartySort.ID, false, HeroElement.None, "4 2 3 1")]
    [InlineData(BattleType.Normal, SortExtensions.EditPartySort.PvpBonus, true, HeroElement.None, "4 3 2 1")]
    [InlineData(BattleType.Normal, SortExtensions.EditPartySort.ID, true, HeroElement.Fire, "2 4")]
    [InlineData(BattleType.GuildWar, SortExtensions.EditPartySort.ID, true, HeroElement.Fire, "2 1 4")]
    public void HeroesOnTheBoardCloseTheListOfAGuildWar(BattleType battle, SortExtensions.EditPartySort key, bool ascending, HeroElement element, string order)
    {
        // The empty slot and the hero already in the result are there on purpose: neither may show
        // up in the outcome, and hero 1 may not appear twice.
        List<BHero?> heros = [Hero(1, 1, 1), null, Hero(2, 3, 1), Hero(3, 3, 1), Hero(4, 5, 1)];
        List<BHero> result = [heros[0]!];
        // Heroes 4 and 1 are on the board. In a guild war they go to the end and pass the element
        // filter, so hero 1 stays although it is water; in a normal battle the filter leaves 2 and
        // 4.
        SortExtensions.SortEditPartyHero(battle, heros, [heros[4]!, heros[0]!], result, key, ascending, element, Settings);
        Assert.Equal(order, string.Join(" ", result.Select(hero => hero.uHeroID)));
        // The null is taken out of the caller's own list: five entries went in, four are left.
        Assert.Equal(4, heros.Count);
    }

    [Theory]
    // The higher the level, the stronger; 2 earns a bonus.
    [InlineData(SortExtensions.EditPartySort.PvpBonus, false, "2 3 1")]
    [InlineData(SortExtensions.EditPartySort.PvpBonus, true, "1 3 2")]
    [InlineData(SortExtensions.EditPartySort.Power, false, "3 2 1")]
    public void MonstersWithABonusLead(SortExtensions.EditPartySort key, bool ascending, string order)
    {
        var result = new List<BHero>();
        // Monster 2 is in the bonus list. It leads when sorting downwards, and upwards the whole
        // order turns, so it comes last; the Power key ignores the bonus.
        SortExtensions.SortEditPartyMonster(BattleType.MonsterPvp, [Monster(1, 1), Monster(2, 20), Monster(3, 90)], [2], null, result, key, ascending, HeroElement.None, Settings);
        Assert.Equal(order, string.Join(" ", result.Select(monster => monster.uHeroID)));
    }

    [Theory]
    [InlineData(SortExtensions.ItemSortType.Rare, true, "2 1 3 9 8")]
    [InlineData(SortExtensions.ItemSortType.Rare, false, "3 1 2 9 8")]
    [InlineData(SortExtensions.ItemSortType.HaveNum, true, "3 2 1 9 8")]
    public void UnknownItemsComeLast(SortExtensions.ItemSortType key, bool ascending, string order)
    {
        // Items 9 and 8 have no row in the settings and keep their input order at the end in both
        // directions. Items 1 and 2 tie in rarity and number, so sort_num decides: 2 before 1
        // upwards, and the reverse downwards.
        List<ItemData> items = [new(Guid.Empty, 9, 1), new(Guid.Empty, 8, 1), new(Guid.Empty, 1, 7), new(Guid.Empty, 2, 7), new(Guid.Empty, 3, 1)];
        SortExtensions.SortItem(items, Settings, key, ascending);
        Assert.Equal(order, string.Join(" ", items.Select(item => item.SettingId)));
    }

    /// <summary>
    /// A badge whose group names no dmg_type suits every fighter, one with a dmg_type just its own
    /// kind, and badge 3, which has no row, none.
    /// </summary>
    [Theory]
    [InlineData(1, DamageType.Physic, true)]
    [InlineData(2, DamageType.Physic, false)]
    [InlineData(2, DamageType.Magic, true)]
    [InlineData(3, DamageType.Magic, false)]
    public void BadgesSuitAWayOfFighting(uint badge, DamageType damageType, bool fits) =>
        Assert.Equal(fits, SortExtensions.CanEquip(new BadgeData { SettingId = badge }, Settings, damageType));

    private static BHero Hero(uint id, int star, int level) =>
        new(Settings, new HeroData(Guid.NewGuid(), Guid.Empty, id, star) { Level = level }, null, null);

    /// <summary>
    /// Gene 101 must exist in monster_gene.xml above. ReinHp grows with the level, which makes a
    /// higher level the stronger monster.
    /// </summary>
    private static BHero Monster(uint id, int level, MonsterData.MonsterState state = MonsterData.MonsterState.Normal) =>
        new(Settings, new MonsterData(Guid.NewGuid(), Guid.Empty, id) { Level = level, State = (byte)state, Gene = 101, ReinHp = (uint)level * 100, ReinAtk = 100, ReinPhysicalDef = 100 }, false);

    /// <summary>
    /// Reads pairs of type and value: "2=4 6=1" gives two entries. Empty parts are dropped, so an
    /// empty text gives an empty list instead of a parse error.
    /// </summary>
    private static List<OrderSetData> Options(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(option => option.Split('=')).Select(parts => new OrderSetData { cShowType = byte.Parse(parts[0]), cValue = byte.Parse(parts[1]) })];
}
