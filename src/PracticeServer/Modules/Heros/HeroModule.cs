/*
 * Raises heroes and their skills through HeroGrowth, which gets the player's heroes and purse to
 * work on. Strengthening a hero or a skill also counts for a quest, but only after the result is
 * known to be SUCCESS, so refused attempts bring no progress.
 */
using GameCore.HerosGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Heros;

public class HeroModule(GameSettingContext settings) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadHero { Datas = [.. player.Heros.GetAll()] }];

    public M2C_StrengthenHero Strengthen(C2M_StrengthenHero request, Player player)
    {
        var reply = HeroGrowth.Strengthen(request, player.Heros, player.Character.Level, settings, player.Purse);
        if (reply.result == M2C_StrengthenHero.Result.SUCCESS)
            player.Note(QuestType.UpHeroLevel);
        return reply;
    }

    public M2C_StrengthenHeroSkill StrengthenSkill(C2M_StrengthenHeroSkill request, Player player)
    {
        var reply = HeroGrowth.StrengthenSkill(request, player.Heros, settings, player.Purse);
        if (reply.result == M2C_StrengthenHeroSkill.Result.SUCCESS)
            player.Note(QuestType.UpGradeHeroSkill);
        return reply;
    }

    /// <summary>
    /// No quest is noted here, unlike in the two methods above.
    /// </summary>
    public M2C_ExceedHero Exceed(C2M_ExceedHero request, Player player) =>
        HeroGrowth.Exceed(request, player.Heros, settings, player.Purse);
}
