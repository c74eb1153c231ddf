/*
 * Strengthens, equips and unlocks hero equipment through HeroEquipRules, which works on the
 * player's own collections and purse. What is left to do here follows from the outcome: counting a
 * success for quests, and noting a piece that was taken off.
 */
using GameCore.HeroEquipsGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.HeroEquips;

public class HeroEquipModule(GameSettingContext settings) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadHeroEquip { Datas = [.. player.HeroEquips.GetAll()] }];

    public M2C_StrengthenHeroEquip Strengthen(C2M_StrengthenHeroEquip request, Player player)
    {
        var reply = HeroEquipRules.Strengthen(request, player.HeroEquips, player.Heros, settings, player.Purse);
        if (reply.result == M2C_StrengthenHeroEquip.Result.SUCCESS)
            player.Note(QuestType.EquipmentStrengthenCount);
        return reply;
    }

    public M2C_EquipHeroEquip Equip(C2M_EquipHeroEquip request, Player player)
    {
        var reply = HeroEquipRules.Equip(request, player.HeroEquips, player.Heros, player.Now, out var takenOff);
        // Equipping can change a second piece, the one that had to make way. It is null if there
        // was none.
        if (takenOff != null)
            player.Changes.HeroEquips.Add(takenOff);
        return reply;
    }

    public M2C_UnlockHeroEquip Unlock(C2M_UnlockHeroEquip request, Player player) =>
        HeroEquipRules.Unlock(request, player.HeroEquips, player.Heros, player.Stages.StageIsPass, settings, player.Purse);
}
