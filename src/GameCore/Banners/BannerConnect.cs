namespace GameCore.BannerGameCore;

/// <summary>Where a tap on a banner leads.</summary>
public enum BannerConnect
{
    Event = 0,
    Drawcard = 1,
    Announce = 2,
    GuildWar = 3,
}
