/*
 * Passes the login's badge list to LoadData, which also marks the badges as ready.
 */
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadBadge>))]
public class M2C_LoadBadgeHandler(BadgeManager badges) : ProtocolHandler<M2C_LoadBadge>
{
    public override void Handle(M2C_LoadBadge protocol) => badges.LoadData(protocol.BadgeDatas);
}
