/*
 * Loads the activity quests from the server's message, after which their manager reports its login
 * data as ready.
 */
using GameCore.MapGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadActivityQuest>))]
public class M2C_LoadActivityQuestHandlera(ActivityQuestManager activityQuests) : ProtocolHandler<M2C_LoadActivityQuest>
{
    public override void Handle(M2C_LoadActivityQuest protocol) => activityQuests.LoadData(protocol.QuestDatas);
}
