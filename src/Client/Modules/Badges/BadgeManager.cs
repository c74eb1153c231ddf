using Assets.Modules.Characters;
using GameCore;
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges;

[AutoInject]
public class BadgeManager(GameSettingContext settings, Network network) : BadgeManagerBase(settings), ILoginDataWaitable
{
    public event Action<M2C_HeroUseBadge>? recvHeroUseBadge;
    public event Action<M2C_StrengthenBadge>? recvStrengthenBadge;
    public event Action<M2C_BadgeLock>? recvBadgeLock;
    public event Action<M2C_SellBadge>? AfterSellBadgeSucceed;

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
        UpdateBadge(message.UpdateBadges);
        recvHeroUseBadge?.Invoke(message);
    }

    public void Receive(M2C_StrengthenBadge message)
    {
        UpdateBadge(message.UpdateBadge);
        recvStrengthenBadge?.Invoke(message);
    }

    public void Receive(M2C_BadgeLock message)
    {
        UpdateBadge(message.badgeData);
        recvBadgeLock?.Invoke(message);
    }

    public void ReceiveSucceed(M2C_SellBadge message)
    {
        DeleteBadge(message.DelateBadge);
        AfterSellBadgeSucceed?.Invoke(message);
    }
}
