/*
 * Passes changed heroes to HeroManager, which stores them and then raises recvUpdateHero.
 */
using GameCore.HerosGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateHero>))]
public class M2C_UpdateHeroHandler(HeroManager heros) : ProtocolHandler<M2C_UpdateHero>
{
    public override void Handle(M2C_UpdateHero protocol) => heros.Receive(protocol);
}
