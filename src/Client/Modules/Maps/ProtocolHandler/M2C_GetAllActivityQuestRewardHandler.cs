/*
 * Passes the reply to a claim for several quests to the activity quest manager, which checks the
 * result itself.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetAllActivityQuestReward>))]
public class M2C_GetAllActivityQuestRewardHandler(ActivityQuestManager activityQuests) : ProtocolHandler<M2C_GetAllActivityQuestReward>
{
    public override void Handle(M2C_GetAllActivityQuestReward protocol) => activityQuests.Recv(protocol);
}
