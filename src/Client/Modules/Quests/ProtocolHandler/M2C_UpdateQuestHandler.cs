/*
 * Passes changed quests to QuestManager, with the character and the tips it needs to announce
 * those within the player's reach.
 */
using Assets.Modules.Quests;
using Assets.Modules.Tips;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateQuest>))]
public class M2C_UpdateQuestHandler(QuestManager quests, Character character, TipManager tips) : ProtocolHandler<M2C_UpdateQuest>
{
    public override void Handle(M2C_UpdateQuest protocol) => quests.Recv(protocol, character, tips);
}
