/*
 * Fills both the items and their log from one message, so each of the two managers reports ready.
 */
using GameCore.ItemsGameCore;

namespace Assets.Modules.Items.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadItem>))]
public class M2C_LoadItemHandler(ItemManager items, ItemLogManager logs) : ProtocolHandler<M2C_LoadItem>
{
    public override void Handle(M2C_LoadItem protocol)
    {
        items.LoadData(protocol.Datas);
        logs.LoadData(protocol.LogDatas);
    }
}
