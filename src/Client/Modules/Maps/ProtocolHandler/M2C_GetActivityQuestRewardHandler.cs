/*
 * Passes the reply to a single reward claim to the activity quest manager, which checks the result
 * itself.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetActivityQuestReward>))]
public class M2C_GetActivityQuestRewardHandler(ActivityQuestManager activityQuests) : ProtocolHandler<M2C_GetActivityQuestReward>
{
    public override void Handle(M2C_GetActivityQuestReward protocol) => activityQuests.Recv(protocol);
}
