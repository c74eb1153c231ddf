namespace Vyr.Hub;

/// <summary>
/// The windows that buttons lead to already but that are still to be built, with what players will find there. Whoever
/// builds one removes it here; the list only gets shorter.
/// </summary>
public sealed record UpcomingWindow(string Title, string Line)
{
    public static readonly UpcomingWindow GuildWar = new("Guild war", "The map of the war between the guilds.");
}
