/*
 * Gives the guild actions of the message to GuildManager, which applies an action before it raises
 * RecvGuildAction.
 */
using GameCore.GuildsGameCore;

namespace Assets.Modules.Guilds.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GuildAction>))]
public class M2C_GuildActionHandler(GuildManager guilds) : ProtocolHandler<M2C_GuildAction>
{
    public override void Handle(M2C_GuildAction protocol) => guilds.CalcGuildAction(protocol.GuildActionS);
}
