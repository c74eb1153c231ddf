/*
 * Leads the player through a list of store products in one popup and closes when the list runs
 * out. Create hands over the list, and OnStart relies on it being set: it reports the product
 * groups and shows the first entry. A purchase and the back button both go through ShowNext, which
 * raises IAPShopIndex by one and draws again. Show and Buy both read the product at that index, so
 * the index may only change together with a call of Show.
 */
using System.Collections;
using Assets.Modules.IAPShop;
using Assets.Modules.IAPShopPopRecord;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Offers products, one after the other. All of them count as shown once the window is open.</summary>
[Window("GUI/Shop/IAPShopPopWnd", StandsAlone = true)]
public sealed class IAPShopPopWnd : Popup
{
    private const uint PriceString = 831;
    private const uint QuestionString = 2402;

    private readonly IAPShopManager IAPShopManager = Service<IAPShopManager>();
    private readonly IAPShopPopRecordManager IAPShopPopRecordManager = Service<IAPShopPopRecordManager>();

    [Wired] private Image PopPic = null!;
    [Wired] private Text Title = null!;
    [Wired] private Text Description = null!;
    [Wired] private CellGroup Contents = null!;
    [Wired] private Button BuyBtn = null!;
    [Wired] private Button BackBtn = null!;

    private IReadOnlyList<IAPSetting> IAPShops = [];
    private int IAPShopIndex;

    /// <summary>Ends when the window is open.</summary>
    public static IEnumerator Create(IReadOnlyList<IAPSetting> iapShops) =>
        WindowHost.OpenAsync<IAPShopPopWnd>(opened: window => window.IAPShops = iapShops);

    protected override void OnCreated()
    {
        BuyBtn.Clicked = Buy;
        BackBtn.Clicked = ShowNext;
        Listen(IAPShopManager.BuyShopSuccessAction, ShowNext);
    }

    protected override void OnStart()
    {
        // An empty list sends no record, and Show then closes the window at once, because index 0
        // is already past the end.
        if (IAPShops.Count > 0)
            IAPShopPopRecordManager.SendPopRecord(IAPShops.Select(shop => shop.GroupId));
        Show();
    }

    /// <summary>What is offered was bought or declined.</summary>
    private void ShowNext()
    {
        IAPShopIndex++;
        Show();
    }

    private void Show()
    {
        if (IAPShopIndex >= IAPShops.Count)
        {
            Close();
            return;
        }

        var shop = IAPShops[IAPShopIndex];
        PopPic.Load(ShopPictures.Folder + shop.PopPic);
        Title.Content = shop.Name;
        Description.Content = shop.Description;
        var contents = shop.GetContents(Settings);
        // GetContents returns an empty array for anything but a gift package, and the whole group
        // is hidden then.
        Contents.Object.Active = contents.Length > 0;
        Contents.Show<ItemObj, GetItemBoxData>(contents, (cell, reward) => cell.SetData(reward));
        BuyBtn.Caption = Settings.Strings.Format(PriceString, shop.Price);
    }

    private void Buy()
    {
        // Held in a local, so that the confirmation buys the product that was asked about, even if
        // the index has moved on meanwhile.
        var shop = IAPShops[IAPShopIndex];
        StartRoutine(AlertBuyIAP.CreateBuyIAP(
            Object, Settings.GetString(QuestionString), Settings.GetString(PromptTexts.OkString), Settings.GetString(PromptTexts.CancelString),
            shop, _ => IAPShopManager.BuyShop(shop)));
    }
}
