/*
 * Passes the answer to the manager, which stores the strengthened badge and then raises
 * recvStrengthenBadge.
 */
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenBadge>))]
public class M2C_StrengthenBadgeHandler(BadgeManager badges) : ProtocolHandler<M2C_StrengthenBadge>
{
    public override void Handle(M2C_StrengthenBadge protocol) => badges.Receive(protocol);
}
