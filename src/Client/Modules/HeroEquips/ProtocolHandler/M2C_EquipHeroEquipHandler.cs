/*
 * Applies the answer to an equipment change to both the hero and the equipment.
 */
using Assets.Modules.Heros;
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.HeroEquips.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_EquipHeroEquip>))]
public class M2C_EquipHeroEquipHandler(HeroManager heros, HeroEquipManager equips) : ProtocolHandler<M2C_EquipHeroEquip>
{
    public override void Handle(M2C_EquipHeroEquip protocol)
    {
        // The hero goes first, because Receive raises a signal whose listeners may read him.
        heros.UpdateHero(protocol.UpdateHero);
        equips.Receive(protocol);
    }
}
