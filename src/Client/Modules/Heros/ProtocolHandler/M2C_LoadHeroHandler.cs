/*
 * Gives the full hero list to HeroManager.LoadData, which then reports its login data as ready.
 */
using GameCore.HerosGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadHero>))]
public class M2C_LoadHeroHandler(HeroManager heros) : ProtocolHandler<M2C_LoadHero>
{
    public override void Handle(M2C_LoadHero protocol) => heros.LoadData(protocol.Datas);
}
