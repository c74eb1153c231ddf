/*
 * Answers badge requests by handing BadgeRules the player's own badges and whatever else the rule
 * needs, and lists the badges at login. Nothing is saved here: GameWorld saves the player once the
 * reply is packed, before it is delivered.
 */
using GameCore.BadgesGameCore;
using GameCore.QuestsGameCore;
using GameCore.ServerValuesGameCore;
using Norv.Utilities;
using PracticeServer.Modules.ServerValues;
using PracticeServer.Players;

namespace PracticeServer.Modules.Badges;

public class BadgeModule(GameSettingContext settings, RandomSource random) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadBadge { BadgeDatas = [.. player.Badges.GetAll()] }];

    public M2C_HeroUseBadge Use(C2M_HeroUseBadge request, Player player) => BadgeRules.Use(request, player.Badges, player.Heros, settings);

    public M2C_StrengthenBadge Strengthen(C2M_StrengthenBadge request, Player player)
    {
        // Looked up for the time of this request, which BeginRequest has set, so the cost follows
        // the bonus that applies at that moment.
        var bonus = ServerValueModule.GetBonus(ServerSetData.Type.BadgeStrengthCostBonus, player.Now);
        var reply = BadgeRules.Strengthen(request, player.Badges, settings, bonus, random, player.Purse);
        // Only a success counts towards quests, and one strengthening is noted for both types.
        if (reply.result == M2C_StrengthenBadge.Result.SUCCESS)
        {
            player.Note(QuestType.UpGradeBadge);
            player.Note(QuestType.UpGradeBadgeSkilled);
        }
        return reply;
    }

    public M2C_SellBadge Sell(C2M_SellBadge request, Player player) => BadgeRules.Sell(request, player.Badges, player.Coins, settings);

    public M2C_BadgeLock ToggleLock(C2M_BadgeLock request, Player player) => BadgeRules.ToggleLock(request, player.Badges);
}
