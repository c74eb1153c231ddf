/*
 * Shows the hero window of a player with a few heroes: on its list, on a tab, or with another
 * window on top. Go in HeroWndSample fills the managers for heroes, items, hero pieces and badges
 * from the game settings, then opens HeroWnd on Page. A subclass overrides Page to choose the tab,
 * or overrides Go, calls the base first and then clicks a button or creates a window over the
 * loaded data. Several pick a hero by setting id, which works only if that hero is among the seven
 * loaded.
 */
using Assets.Modules.Badges;
using Assets.Modules.HeroEquips;
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The hero window of somebody with a few heroes, on its list or a tab.</summary>
internal class HeroWndSample : VyrMainSample
{
    /// <summary>
    /// None leaves the window on its list of heroes.
    /// </summary>
    protected virtual HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.None;

    protected override void Go(MainScreen screen)
    {
        var settings = Get<GameSettingContext>();
        // Takes the first seven heroes that have a SortNum. Stars run 1 to 5 and start over, but
        // never fall below the hero's Rare: the sixth hero would get 1 and has its Rare if that is
        // higher. Levels fall from 11 to 5.
        Get<HeroManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Take(7).Select((hero, i) =>
            new HeroData(Guid.NewGuid(), Guid.NewGuid(), hero.Id, Math.Max(1 + (i % 5), (int)hero.Rare)) { Level = Math.Max(11 - i, 1), Exp = 40 }));
        // Thirty of every item in the settings, so no kind of material is missing.
        Get<ItemManager>().LoadData(settings.Items.Select(item =>
            new ItemData { Id = Guid.NewGuid(), SettingId = item.Id, Count = 30 }));
        // Covers heroes the player does not own as well, as there is no limit of seven here. The
        // counts rise by six from zero: 0, 6, 12 and so on.
        Get<HeroFragManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Select((hero, i) =>
            new HeroFragData { HeroId = hero.Id, Count = (uint)(i * 6) }));
        // The hero who wears the badges. First throws if 10005 is not among the seven loaded
        // above.
        var hero = Get<HeroManager>().GetAll().First(hero => hero.SettingId == 10005).Id;
        // Every badge in the settings is owned, with levels going round from 0 to 4. Only the SR
        // badges of group 3 are worn, by hero 10005; the others belong to no hero. The samples for
        // badges below count on this.
        Get<BadgeManager>().LoadData(settings.Badges.Select((badge, i) => new BadgeData
        {
            Id = Guid.NewGuid(),
            SettingId = badge.Id,
            Level = i % 5,
            HeroId = badge.GroupId == 3 && badge.Rare == BadgeRare.SR ? hero : Guid.Empty,
            Slot = 1,
            BadgeAbleDatas =
            [
                new BadgeAbleData { ableType = (byte)BadgeAbleData.AbleType.Hp },
                new BadgeAbleData { ableClass = 1, ableType = (byte)BadgeAbleData.AbleType.AtkPercent, valueGroup = 2, Value = 1 },
            ],
        }));
        // Comes last, so that the window finds all the data when it opens.
        HeroWnd.Open(Page);
    }

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}

internal sealed class HeroLevelSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Strengthen;
}

internal sealed class HeroSkillSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Skill;
}

internal sealed class HeroEquipSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Equip;
}

internal sealed class HeroStarSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Exceed;
}

internal sealed class HeroNewStarSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // Made only for the animation and not loaded into HeroManager. The second hero is made
        // from this one with 3 stars in place of 2, which gives the states before and after.
        var hero = new HeroData(Guid.NewGuid(), Guid.NewGuid(), 10004, 2) { Level = 10 };
        HeroExceedAni.Create(hero, new HeroData(hero) { Star = 3 });
    }
}

internal sealed class HeroStarChangesSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // The same step from 2 to 3 stars, handed to the window with the results instead of the
        // animation.
        var hero = new HeroData(Guid.NewGuid(), Guid.NewGuid(), 10004, 2) { Level = 10 };
        ExceedResultWnd.Create(hero, new HeroData(hero) { Star = 3 });
    }
}

internal sealed class EquipChangeSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        var (hero, settings) = (OwnedHeroes.GetAll()[0], Get<GameSettingContext>());
        // The default weapon of the first hero, worn and with its step at the upper limit. It has
        // to be in HeroEquipManager before the window is created, which is given only the hero and
        // the class of equip.
        var piece = hero.xmlHero!.GetCombine(EquipClass.Weapon, settings)!.GetDefaultEquip(settings)!;
        Get<HeroEquipManager>().LoadData([new() { Id = Guid.NewGuid(), HeroId = hero.Id, EquipId = piece.Id, Step = piece.UpLimit, IsEquiped = true }]);
        EquipChangeWnd.Create(hero, EquipClass.Weapon);
    }
}

internal sealed class HeroBadgeSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Badge;
}

internal sealed class SelectBadgeSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // Hero 10005 is the one that the base gives badges to, and 1 is the slot set on them.
        SelectBadgeWnd.Create(OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10005), 1);
    }
}

internal sealed class StrengthenBadgeSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        var hero = OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10005);
        // Relies on the base having put at least one badge on this hero; with none, the index
        // fails.
        StrengthenBadgeWnd.Create(hero, hero.badgeS[0].Id);
    }
}

internal sealed class HeroDetailSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroDetailWnd.Create(OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10005));
    }
}

internal sealed class HeroTurnSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroDetailWnd.Create(OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10005));
        // Create's result is not used, so the window is looked up again to reach its button.
        WindowHost.Find<HeroDetailWnd>()!.Object.Find("TurnBtn")!.Get<Button>()!.Click();
    }
}

internal sealed class HeroPromisedSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // Picks 10006, so this hero too must be among the seven loaded.
        HeroDetailWithBgWnd.Create(OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10006), drawCard: true);
    }
}

internal sealed class HeroListBadgesSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroWnd.Instance!.Object.Find("SetBadgeBtn")!.Get<Button>()!.Click();
        // Scrolls after the click, so that it acts on the list as the button leaves it.
        HeroWnd.Instance.Object.Find("Scroller")!.Get<ListView>()!.ScrollTo(6);
    }
}

internal sealed class OrderSetSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroWnd.Instance!.Object.Find("OrderBtn")!.Get<Button>()!.Click();
    }
}

internal sealed class AutoLvUpSample : HeroWndSample
{
    /// <summary>
    /// Opens the tab for levels first, since the button pressed below belongs to it.
    /// </summary>
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Strengthen;

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroWnd.Instance!.Object.Find("AutoLvUpBtn")!.Get<Button>()!.Click();
    }
}

internal sealed class SkillConfirmSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Skill;

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // Looks for the button below the skill page only, as a search of the whole window could
        // meet the same name on another page.
        HeroWnd.Instance!.Object.GetBelow<StrengthenSkillPage>()!.Object.Find("StrengthenBtn")!.Get<Button>()!.Click();
    }
}
