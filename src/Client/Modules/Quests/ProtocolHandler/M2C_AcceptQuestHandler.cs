/*
 * Passes the answer to an accepted quest to QuestManager, which stores the quest and raises the
 * signal.
 */
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_AcceptQuest>))]
public class M2C_AcceptQuestHandler(QuestManager quests) : ProtocolHandler<M2C_AcceptQuest>
{
    public override void Handle(M2C_AcceptQuest protocol) => quests.Recv(protocol);
}
