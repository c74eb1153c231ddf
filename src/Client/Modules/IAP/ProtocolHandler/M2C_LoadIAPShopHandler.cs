/*
 * Gives the shop data to IAPShopManager.LoadData, which takes a load after the login's as a
 * purchase.
 */
using Assets.Modules.IAPShop;
using GameCore.IAPGameCore;

namespace Assets.Modules.IAP.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadIAPShop>))]
public class M2C_LoadIAPShopHandler(IAPShopManager shops) : ProtocolHandler<M2C_LoadIAPShop>
{
    public override void Handle(M2C_LoadIAPShop protocol) => shops.LoadData(protocol.Datas);
}
