/*
 * Applies the answer to an equipment unlock to both the hero and the equipment.
 */
using Assets.Modules.Heros;
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.HeroEquips.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UnlockHeroEquip>))]
public class M2C_UnlockHeroEquipHandler(HeroManager heros, HeroEquipManager equips) : ProtocolHandler<M2C_UnlockHeroEquip>
{
    public override void Handle(M2C_UnlockHeroEquip protocol)
    {
        // Updated before Receive, so listeners of RecvUnlockHeroEquip find the new hero data.
        heros.UpdateHero(protocol.UpdateHero);
        equips.Receive(protocol);
    }
}
