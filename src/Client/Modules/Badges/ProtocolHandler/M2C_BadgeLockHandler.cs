/*
 * Passes the lock answer to the manager, which stores the badge and then raises recvBadgeLock.
 */
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_BadgeLock>))]
public class M2C_BadgeLockHandler(BadgeManager badges) : ProtocolHandler<M2C_BadgeLock>
{
    public override void Handle(M2C_BadgeLock protocol) => badges.Receive(protocol);
}
