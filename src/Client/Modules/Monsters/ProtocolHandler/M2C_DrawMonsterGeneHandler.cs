/*
 * Applies the items and coins of a gene draw before the monster itself, because the monster
 * manager's Receive raises the signal and its listeners may look at all three.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_DrawMonsterGene>))]
public class M2C_DrawMonsterGeneHandler(MonsterManager monsters, ItemManager items, CoinManager coins) : ProtocolHandler<M2C_DrawMonsterGene>
{
    public override void Handle(M2C_DrawMonsterGene protocol)
    {
        items.UpdateItem(protocol.UpdateItems);
        items.DeleteItem(protocol.DeleteItems);
        coins.UpdateCoinData(protocol.UpdateCoinData);
        monsters.Receive(protocol);
    }
}
