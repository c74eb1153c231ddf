/*
 * Gives the full fragment list to HeroFragManager.LoadData, which then reports its login data as
 * ready.
 */
using GameCore.HeroFragsGameCore;

namespace Assets.Modules.HeroFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadHeroFrag>))]
public class M2C_LoadHeroFragHandler(HeroFragManager frags) : ProtocolHandler<M2C_LoadHeroFrag>
{
    public override void Handle(M2C_LoadHeroFrag protocol) => frags.LoadData(protocol.Datas);
}
