/*
 * Applies the answer to an equipment upgrade to both the hero and the equipment.
 */
using Assets.Modules.Heros;
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.HeroEquips.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenHeroEquip>))]
public class M2C_StrengthenHeroEquipHandler(HeroManager heros, HeroEquipManager equips) : ProtocolHandler<M2C_StrengthenHeroEquip>
{
    public override void Handle(M2C_StrengthenHeroEquip protocol)
    {
        // Updated before Receive, so listeners of RecvStrengthenHeroEquip find the new hero data.
        heros.UpdateHero(protocol.UpdateHero);
        equips.Receive(protocol);
    }
}
