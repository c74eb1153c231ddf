/*
 * Passes the answer to the manager, which stores the changed badges and then raises
 * recvHeroUseBadge.
 */
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_HeroUseBadge>))]
public class M2C_HeroUseBadgeHandler(BadgeManager badges) : ProtocolHandler<M2C_HeroUseBadge>
{
    public override void Handle(M2C_HeroUseBadge protocol) => badges.Receive(protocol);
}
