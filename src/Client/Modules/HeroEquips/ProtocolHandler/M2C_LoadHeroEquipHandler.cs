/*
 * Gives the full equipment list to HeroEquipManager.LoadData, which then reports its login data as
 * ready.
 */
using GameCore.HeroEquipsGameCore;

namespace Assets.Modules.HeroEquips.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadHeroEquip>))]
public class M2C_LoadHeroEquipHandler(HeroEquipManager equips) : ProtocolHandler<M2C_LoadHeroEquip>
{
    public override void Handle(M2C_LoadHeroEquip protocol) => equips.LoadData(protocol.Datas);
}
