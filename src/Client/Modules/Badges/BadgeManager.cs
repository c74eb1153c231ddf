/*
 * Keeps the player's badges in step with the server. The Send methods only ask and change nothing
 * here; the protocol handlers bring the answers to LoadData, Receive or ReceiveSucceed. These
 * change the store of the base class first and then set the ready flag or raise a signal.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Engine;

namespace Assets.Modules.Badges;

[AutoInject]
public class BadgeManager(GameSettingContext settings, Network network) : BadgeManagerBase(settings), ILoginDataWaitable
{
    public Signal<M2C_HeroUseBadge> recvHeroUseBadge { get; } = new();
    public Signal<M2C_StrengthenBadge> recvStrengthenBadge { get; } = new();
    public Signal<M2C_BadgeLock> recvBadgeLock { get; } = new();
    public Signal<M2C_SellBadge> AfterSellBadgeSucceed { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<BadgeData>? badges)
    {
        base.LoadData(badges);
        LoginDataReady = true;
    }

    public void SendHeroUseBadge(Guid heroId, Guid badgeId, byte slot) =>
        network.SendProtocol(new C2M_HeroUseBadge { HeroId = heroId, BadgeId = badgeId, Slot = slot });

    public void SendStrengthenBadge(Guid badgeId) => network.SendProtocol(new C2M_StrengthenBadge { BadgeId = badgeId });

    public void SendSellBadge(Guid badgeId) => network.SendProtocol(new C2M_SellBadge { BadgeId = badgeId });

    public void Receive(M2C_HeroUseBadge message)
    {
        // The store is updated before the signal is raised, so that listeners who read the badges
        // find the new state. The other answers keep the same order.
        UpdateBadge(message.UpdateBadges);
        recvHeroUseBadge.Raise(message);
    }

    public void Receive(M2C_StrengthenBadge message)
    {
        UpdateBadge(message.UpdateBadge);
        recvStrengthenBadge.Raise(message);
    }

    public void Receive(M2C_BadgeLock message)
    {
        UpdateBadge(message.badgeData);
        recvBadgeLock.Raise(message);
    }

    /// <summary>
    /// Expects a successful sale: it deletes the badge without looking at the result, which the
    /// handler has checked.
    /// </summary>
    public void ReceiveSucceed(M2C_SellBadge message)
    {
        DeleteBadge(message.DelateBadge);
        AfterSellBadgeSucceed.Raise(message);
    }
}
