namespace GameCore.BadgesGameCore;

public class BadgeManagerBase(GameSettingContext settings) : DataManagerBase<Guid, BadgeData>
{
    public int MaxBadgeCount =>
        settings.TryGetSysVal(SysValSetting.ID.MaxBadgeCount, out int count) ? count : BadgeDefine.MAX_BADGE_COUNT;

    protected override Guid GetKey(BadgeData data) => data.Id;

    public void UpdateBadge(BadgeData? badge) => Set(badge);

    public void UpdateBadge(BadgeData[]? badges) => Set(badges);

    public void DeleteBadge(BadgeData? badge) => Remove(badge);

    /// <summary>What the hero wears; nothing for no hero, though unworn badges name no hero either.</summary>
    public BadgeData[] FindBadgeByHeroId(Guid heroId) =>
        heroId == Guid.Empty ? [] : [.. GetAll(badge => badge.HeroId == heroId)];

    /// <summary>Whether there is no room for that many more badges.</summary>
    public bool BadgeIsFull(int addAmount) => Datas.Count + addAmount > MaxBadgeCount;
}
