/*
 * Puts pushed badge changes straight into the store, without raising any signal that BadgeManager
 * declares.
 */
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateBadge>))]
public class M2C_UpdateBadgeHandler(BadgeManager badges) : ProtocolHandler<M2C_UpdateBadge>
{
    public override void Handle(M2C_UpdateBadge protocol) => badges.UpdateBadge(protocol.UpdateBadges);
}
