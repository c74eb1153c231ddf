/*
 * Passes the answer to SendStrengthenHero on to HeroManager, which stores the hero and raises
 * recvStrengthenHero.
 */
using GameCore.HerosGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenHero>))]
public class M2C_StrengthenHeroHandler(HeroManager heros) : ProtocolHandler<M2C_StrengthenHero>
{
    public override void Handle(M2C_StrengthenHero protocol) => heros.Receive(protocol);
}
