/*
 * Hands the draw-card data of an M2C_LoadDrawCard message to DrawCardManager, which does the
 * loading.
 */
using GameCore.DrawCardGameCore;

namespace Assets.Modules.DrawCards.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadDrawCard>))]
public class M2C_LoadDrawCardHandler(DrawCardManager drawCards) : ProtocolHandler<M2C_LoadDrawCard>
{
    public override void Handle(M2C_LoadDrawCard protocol) => drawCards.LoadData(protocol.DrawCards);
}
