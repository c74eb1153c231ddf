using GameCore.HerosGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Heros;

public class HeroModule(GameSettingContext settings) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadHero { Datas = [.. player.Heros.GetAll()] }];

    public M2C_StrengthenHero Strengthen(C2M_StrengthenHero request, Player player) =>
        HeroGrowth.Strengthen(request, player.Heros, player.Character.Level, settings, player.Purse);

    public M2C_StrengthenHeroSkill StrengthenSkill(C2M_StrengthenHeroSkill request, Player player) =>
        HeroGrowth.StrengthenSkill(request, player.Heros, settings, player.Purse);

    public M2C_ExceedHero Exceed(C2M_ExceedHero request, Player player) =>
        HeroGrowth.Exceed(request, player.Heros, settings, player.Purse);
}
