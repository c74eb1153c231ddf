/*
 * Applies the items, deleted ones first, and the coins before the monster, because the monster
 * manager's Receive raises the signal and listeners may read them all.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Monsters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenGene>))]
public class M2C_StrengthenGeneHandler(MonsterManager monsters, ItemManager items, CoinManager coins) : ProtocolHandler<M2C_StrengthenGene>
{
    public override void Handle(M2C_StrengthenGene protocol)
    {
        items.DeleteItem(protocol.DeleteItems);
        items.UpdateItem(protocol.UpdateItems);
        coins.UpdateCoinData(protocol.UpdateCoinData);
        monsters.Receive(protocol);
    }
}
