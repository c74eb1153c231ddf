/*
 * Passes item changes to ItemManager, which applies them and then raises UpdateItemAction.
 */
using GameCore.ItemsGameCore;

namespace Assets.Modules.Items.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateItem>))]
public class M2C_UpdateItemHandler(ItemManager items) : ProtocolHandler<M2C_UpdateItem>
{
    public override void Handle(M2C_UpdateItem protocol) => items.Recv(protocol);
}
