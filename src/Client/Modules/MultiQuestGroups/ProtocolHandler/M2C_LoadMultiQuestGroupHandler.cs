/*
 * Feeds the group list from the server into MultiQuestGroupManager.LoadData, which also marks this
 * part of the login data as ready.
 */
using Assets.Modules.MultiQuestGroups;
using GameCore.ProtocolHandler;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadMultiQuestGroup>))]
public class M2C_LoadMultiQuestGroupHandler(MultiQuestGroupManager groups) : ProtocolHandler<M2C_LoadMultiQuestGroup>
{
    public override void Handle(M2C_LoadMultiQuestGroup protocol) => groups.LoadData(protocol.Datas);
}
