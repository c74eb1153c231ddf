/*
 * Passes the answer to a claim of several quest rewards to QuestManager, which applies it only on
 * success.
 */
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetAllQuestReward>))]
public class M2C_GetAllQuestRewardHandler(QuestManager quests) : ProtocolHandler<M2C_GetAllQuestReward>
{
    public override void Handle(M2C_GetAllQuestReward protocol) => quests.Recv(protocol);
}
