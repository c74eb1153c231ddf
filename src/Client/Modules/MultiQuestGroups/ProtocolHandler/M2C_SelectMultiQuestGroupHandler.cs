/*
 * Passes the server's selection answer to MultiQuestGroupManager, which updates its groups and
 * then raises the signal for it.
 */
using Assets.Modules.MultiQuestGroups;
using GameCore.ProtocolHandler;

namespace Assets.Modules.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SelectMultiQuestGroup>))]
public class M2C_SelectMultiQuestGroupHandler(MultiQuestGroupManager groups) : ProtocolHandler<M2C_SelectMultiQuestGroup>
{
    public override void Handle(M2C_SelectMultiQuestGroup protocol) => groups.Receive(protocol);
}
