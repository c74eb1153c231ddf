/*
 * Loads the quest list from the server into QuestManager.
 */
using Assets.Modules.Quests;
using Assets.Modules.Tips;
using GameCore.QuestsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadQuest>))]
public class M2C_LoadQuestHandler(QuestManager quests, Character character, TipManager tips) : ProtocolHandler<M2C_LoadQuest>
{
    public override void Handle(M2C_LoadQuest protocol)
    {
        // A reconnect keeps the tips already waiting; otherwise they are cleared before the new
        // quests come in.
        if (!character.HasReconnected)
            tips.Clear();
        quests.LoadData(protocol.QuestDatas);
    }
}
