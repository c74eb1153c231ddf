/*
 * Passes changed fragments to HeroFragManager, which stores them and then raises
 * RecvUpdateHeroFrag.
 */
using GameCore.HeroFragsGameCore;

namespace Assets.Modules.HeroFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateHeroFrag>))]
public class M2C_UpdateHeroFragHandler(HeroFragManager frags) : ProtocolHandler<M2C_UpdateHeroFrag>
{
    public override void Handle(M2C_UpdateHeroFrag protocol) => frags.Recv(protocol);
}
