/*
 * Applies equipment changes that answer no single command, so none of HeroEquipManager's signals
 * is raised.
 */
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.HeroEquips.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateHeroEquip>))]
public class M2C_UpdateHeroEquipHandler(HeroEquipManager equips) : ProtocolHandler<M2C_UpdateHeroEquip>
{
    public override void Handle(M2C_UpdateHeroEquip protocol)
    {
        equips.UpdateEquip(protocol.datas);
        // Deletions come last and win over an update in the same message.
        equips.DeleteEquip(protocol.DeleteEquipS);
    }
}
