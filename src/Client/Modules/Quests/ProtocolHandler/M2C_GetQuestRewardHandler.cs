/*
 * Passes the answer to a single reward claim to QuestManager, which stores the quests and raises
 * the signal.
 */
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetQuestReward>))]
public class M2C_GetQuestRewardHandler(QuestManager quests) : ProtocolHandler<M2C_GetQuestReward>
{
    public override void Handle(M2C_GetQuestReward protocol) => quests.Recv(protocol);
}
