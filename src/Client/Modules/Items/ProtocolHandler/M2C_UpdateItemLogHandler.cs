/*
 * Passes log changes to ItemLogManager, which applies them and then raises UpdateItemLogAction.
 */
using GameCore.ItemsGameCore;

namespace Assets.Modules.Items.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateItemLog>))]
public class M2C_UpdateItemLogHandler(ItemLogManager logs) : ProtocolHandler<M2C_UpdateItemLog>
{
    public override void Handle(M2C_UpdateItemLog protocol) => logs.Recv(protocol);
}
