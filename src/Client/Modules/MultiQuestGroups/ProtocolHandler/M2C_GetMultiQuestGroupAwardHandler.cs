/*
 * Passes the server's award answer to MultiQuestGroupManager, which updates its groups and then
 * raises the signal for it.
 */
using Assets.Modules.MultiQuestGroups;
using GameCore.ProtocolHandler;

namespace Assets.Modules.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMultiQuestGroupAward>))]
public class M2C_GetMultiQuestGroupAwardHandler(MultiQuestGroupManager groups) : ProtocolHandler<M2C_GetMultiQuestGroupAward>
{
    public override void Handle(M2C_GetMultiQuestGroupAward protocol) => groups.Receive(protocol);
}
