/*
 * Keeps the client's shops on top of the shared base and tells listeners about changes. LoadData
 * fills the store and sets the login flag; later changes pass through the UpdateShop overrides,
 * which raise UpdateShopAction. Buying only sends a request, and the shops change when
 * ReceiveSucceed gets the answer.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;

namespace Assets.Modules.Shops;

[AutoInject]
public class ShopManager(Network network, GameSettingContext settings) : ShopManagerBase(settings), ILoginDataWaitable
{
    public Signal UpdateShopAction { get; } = new();
    public Signal BuyShopItemSucceed { get; } = new();

    public bool LoginDataReady { get; private set; }

    public IEnumerable<ShopData> AllShops => GetAll();

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ShopData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public override void UpdateShop(IEnumerable<ShopData?>? shops)
    {
        // The base runs first, so that listeners who read the shops find the new state.
        base.UpdateShop(shops);
        UpdateShopAction.Raise();
    }

    public override void UpdateShop(ShopData? shop)
    {
        base.UpdateShop(shop);
        UpdateShopAction.Raise();
    }

    /// <summary>
    /// Raises no signal itself; M2C_UpdateShopHandler calls UpdateShop right after it, which does.
    /// </summary>
    public void DeleteShop(IEnumerable<ShopData?>? shops) => Remove(shops);

    public void BuyShopProduct(uint shopXid, int num)
    {
        network.SendProtocol(new C2M_BuyShopProduct { ShopXid = shopXid, BuyNum = num });
    }

    public void ReceiveSucceed(M2C_BuyShopProduct protocol)
    {
        // Listeners hear UpdateShopAction first and BuyShopItemSucceed second, when the shops
        // already show the purchase.
        UpdateShop(protocol.UpdateShops);
        BuyShopItemSucceed.Raise();
    }
}
