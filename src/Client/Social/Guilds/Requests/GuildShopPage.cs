using GameCore.GuildsGameCore;

namespace GuildSpace;

/// <summary>
/// A page without goods, for a layout that is to thank givers of fragments while it has no <see cref="GuildRequestPage"/>.
/// What the guild sells is in the activity shop.
/// </summary>
public sealed class GuildShopPage : GuildPart
{
    /// <summary>The guild as the latest request or gift has left it.</summary>
    public GuildData? GuildData { get; private set; }

    protected override void OnCreated() => ListenToRequests(guild => GuildData = guild ?? GuildData);
}
