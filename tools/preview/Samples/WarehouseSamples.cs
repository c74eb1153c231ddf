/*
 * Fills the warehouse with badges, items and hero fragments, opens it and clicks a tab. Go loads
 * the data first, then opens the window, selects Tab, runs 20 frames and calls Show. Derived
 * samples choose the tab or act in Show on the window that is open by then.
 */
using Assets.Modules.Badges;
using Assets.Modules.HeroFrags;
using Assets.Modules.Items;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

/// <summary>The warehouse of somebody who has collected for a while.</summary>
internal class WarehouseWndSample : VyrMainSample
{
    /// <summary>
    /// The number that is handed to ClickTab; derived samples pick 3 or 5.
    /// </summary>
    protected virtual int Tab => 2;

    protected override void Go(MainScreen screen)
    {
        var settings = Get<GameSettingContext>();
        // The remainders spread the cases over 18 badges: levels run from 0 to 6, every third
        // badge has State 1, and the first ableType runs from 1 to 4.
        Get<BadgeManager>().LoadData(settings.Badges.Take(18).Select((row, i) => new BadgeData
        {
            Id = Guid.NewGuid(), SettingId = row.Id, Level = i % 7, State = (byte)(i % 3 == 0 ? 1 : 0),
            BadgeAbleDatas =
            [
                new() { ableClass = 0, ableType = (byte)(1 + (i % 4)) },
                new() { ableClass = 1, ableType = 6, valueGroup = 2, Value = 1 },
                new() { ableClass = 1, ableType = 2, valueGroup = 1, Value = 1 },
            ],
        }));
        // Counts grow with the square of the index: 3, 4, 7, 12 and so on, so short and long
        // numbers both appear.
        Get<ItemManager>().LoadData(settings.Items.Select((item, i) => new ItemData { Id = Guid.NewGuid(), SettingId = item.Id, Count = (uint)(3 + (i * i)) }));
        // Counts go up in sixes from 0, so the first hero has a record but no fragments.
        Get<HeroFragManager>().LoadData(settings.Heros.Where(hero => hero.SortNum != 0).Select((hero, i) => new HeroFragData { HeroId = hero.Id, Count = (uint)(i * 6) }));
        WarehouseWnd.Open();
        screen.MapAreaWnd.Find("TabBox")!.Get<TabBox>()!.ClickTab(Tab);
        // The tab's content needs some frames to be made before Show looks for anything in it.
        for (var frame = 0; frame < 20; frame++)
            Loop.Step();
        Show(screen.MapAreaWnd);
    }

    protected virtual void Show(SceneObject window)
    {
    }

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}

internal class WarehouseItemsSample : WarehouseWndSample
{
    protected override int Tab => 3;
}

internal sealed class WarehouseKeepsakesSample : WarehouseWndSample
{
    protected override int Tab => 5;
}

/// <summary>
/// Inherits tab 3, and the sell button is clicked only after the frames that Go runs.
/// </summary>
internal sealed class AlertSellItemSample : WarehouseItemsSample
{
    protected override void Show(SceneObject window) => window.Find("SellBtn")!.Get<Button>()!.Click();
}
