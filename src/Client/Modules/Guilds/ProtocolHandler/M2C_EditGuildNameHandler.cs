/*
 * Relays the answer to a guild renaming; GuildManager only raises RecvEditGuildName and stores
 * nothing from it.
 */
using GameCore.GuildsGameCore;

namespace Assets.Modules.Guilds.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_EditGuildName>))]
public class M2C_EditGuildNameHandler(GuildManager guilds) : ProtocolHandler<M2C_EditGuildName>
{
    public override void Handle(M2C_EditGuildName protocol) => guilds.Recv(protocol);
}
