/*
 * Passes the answer to SendExceedHero on to HeroManager, which stores the hero and raises
 * recvExceedHero.
 */
using GameCore.HerosGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ExceedHero>))]
public class M2C_ExceedHeroHandler(HeroManager heros) : ProtocolHandler<M2C_ExceedHero>
{
    public override void Handle(M2C_ExceedHero protocol) => heros.Receive(protocol);
}
