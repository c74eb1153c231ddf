/*
 * Passes the answer to a hero unlock to HeroFragManager, which updates the spent fragment and
 * tells its listeners.
 */
using GameCore.HeroFragsGameCore;

namespace Assets.Modules.HeroFrags.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_FragToUnLockHero>))]
public class M2C_FragToUnLockHeroHandler(HeroFragManager frags) : ProtocolHandler<M2C_FragToUnLockHero>
{
    public override void Handle(M2C_FragToUnLockHero protocol) => frags.Recv(protocol);
}
