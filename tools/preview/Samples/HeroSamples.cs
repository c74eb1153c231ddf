using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using GameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The hero window of somebody with a few heroes, on its list or a tab.</summary>
internal class HeroWndSample : VyrMainSample
{
    protected virtual HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.None;

    protected override void Go(MainScreen screen)
    {
        var settings = Get<GameSettingContext>();
        Get<HeroManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Take(7).Select((hero, i) =>
            new HeroData(Guid.NewGuid(), Guid.NewGuid(), hero.Id, 1 + (i % 5)) { Level = Math.Max(11 - i, 1), Exp = 40 }));
        Get<ItemManager>().LoadData(settings.Items.Select(item =>
            new ItemData { Id = Guid.NewGuid(), SettingId = item.Id, Count = 30 }));
        Get<HeroFragManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Select((hero, i) =>
            new HeroFragData { HeroId = hero.Id, Count = (uint)(i * 6) }));
        HeroWnd.Open(Page);
    }

    private static T Get<T>()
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
        var hero = new HeroData(Guid.NewGuid(), Guid.NewGuid(), 10004, 2) { Level = 10 };
        HeroExceedAni.Create(hero, new HeroData(hero) { Star = 3 });
    }
}

internal sealed class HeroStarChangesSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        var hero = new HeroData(Guid.NewGuid(), Guid.NewGuid(), 10004, 2) { Level = 10 };
        ExceedResultWnd.Create(hero, new HeroData(hero) { Star = 3 });
    }
}

internal sealed class EquipChangeSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        EquipChangeWnd.Create(OwnedHeroes.GetAll()[0], GameCore.HeroEquipsGameCore.EquipClass.Weapon);
    }
}
