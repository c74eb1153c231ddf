/*
 * Passes the shops of a load message to ShopManager.LoadData, which also marks the login data
 * ready.
 */
using GameCore.ShopGameCore;

namespace Assets.Modules.Shops.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadShop>))]
public class M2C_LoadShopHandler(ShopManager shops) : ProtocolHandler<M2C_LoadShop>
{
    public override void Handle(M2C_LoadShop protocol) => shops.LoadData(protocol.ShopDatas);
}
