/*
 * Applies a shop update by deleting first and updating second.
 */
using GameCore.ShopGameCore;

namespace Assets.Modules.Shops.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateShop>))]
public class M2C_UpdateShopHandler(ShopManager shops) : ProtocolHandler<M2C_UpdateShop>
{
    public override void Handle(M2C_UpdateShop protocol)
    {
        // The update follows because it raises UpdateShopAction: by then the deletions are in
        // place too.
        shops.DeleteShop(protocol.DeleteShops);
        shops.UpdateShop(protocol.UpdateShops);
    }
}
