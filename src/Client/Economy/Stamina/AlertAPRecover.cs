/*
 * Lists the ways to regain stamina and keeps the value and the countdown current while it is open.
 * Create has Initialize fill the list and the bar once; after that OnUpdate only renews the texts
 * through UpdatePage. The rows do the using and buying themselves, and the prompt learns of it
 * through the success events of the two managers, on which it closes.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Fatigue;
using Assets.Modules.Items;
using Assets.Modules.Shops;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Offers everything that brings stamina back, and closes once something has.</summary>
[Window("GUI/Alert/AlertAPRecover")]
public sealed class AlertAPRecover : Popup
{
    [Wired] private Button ReturnBtn = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private Text APText = null!;
    [Wired] private Slider APBar = null!;
    [Wired] private SceneObject NextPoint = null!;
    [Wired] private Text ApRecoverTime = null!;

    private readonly ItemManager ItemManager = Service<ItemManager>();
    private readonly ShopManager ShopManager = Service<ShopManager>();
    private readonly FatigueManager FatigueManager = Service<FatigueManager>();
    private readonly ServerTimeManager ServerTimeManager = Service<ServerTimeManager>();
    private readonly Character Character = Service<Character>();
    private ItemData[] ItemDatas = [];
    /// <summary>
    /// The Clock.Time of the last redraw, from which OnUpdate tells when more than 1 has passed.
    /// </summary>
    private double NowTime;

    /// <summary>Ends when the prompt is open.</summary>
    public static IEnumerator Create(SceneObject parent) => WindowHost.OpenAsync<AlertAPRecover>(parent, prompt => prompt.Initialize());

    /// <summary>Lists what the player has for it, and last the points that buy some.</summary>
    public void Initialize()
    {
        // The last entry is no item of the bag but a marker for the exchange, which the row knows
        // by its setting id. It has a count of 0, so it must be added after the filter.
        ItemDatas =
        [
            .. ItemManager.GetItemByItemFunction(ItemFunction.APRecover).Where(item => item.Count != 0),
            new ItemData(Guid.Empty, ItemManager.PointItemSettingId, 0),
        ];
        Scroller.Show<APRecoverObj>(ItemDatas.Length, (cell, index) => cell.SetData(ItemDatas[index]));
        // Stamina can exceed its maximum, and the bar then stays at 1. The comparison also keeps a
        // maximum of 0 from being divided by.
        APBar.Value = Stamina.Now < Stamina.Max ? (float)Stamina.Now / Stamina.Max : 1;
    }

    public void UpdatePage()
    {
        APText.Content = $"{Stamina.Now}/{Stamina.Max}";
        ApRecoverTime.Content = GetTimeToNextPoint();
        NextPoint.Active = !FatigueManager.APIsFull(ServerTimeManager.ServerTime, Character.Level);
    }

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        Listen(ShopManager.BuyShopItemSucceed, Close);
        Listen(ItemManager.AfterUseItemSucceed, _ => Close());
    }

    protected override void OnStart() => UpdatePage();

    protected override void OnUpdate()
    {
        if (Clock.Time - NowTime <= 1)
            return;
        NowTime = Clock.Time;
        UpdatePage();
    }

    private string GetTimeToNextPoint()
    {
        var now = ServerTimeManager.ServerTime;
        if (FatigueManager.Data is not { } stamina || FatigueManager.APIsFull(now, Character.Level))
            return "00:00";
        // The remainder is the part that belongs to the next point. At 5 minutes a point and 1000
        // seconds until APTime, 1000 % 300 leaves 100, shown as 1:40.
        var left = (int)((stamina.APTime - now).TotalSeconds % (FatigueManager.Minute_Recover_AP_Time * 60));
        return $"{left / 60}:{left % 60:00}";
    }
}
