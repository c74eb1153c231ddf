namespace Vyr.Hub;

/// <summary>
/// The windows that buttons lead to already but that are still to be built, with what players will find there. Whoever
/// builds one removes it here; the list only gets shorter. Talks wait as well: <c>DialogWnd</c> ends each one at once.
/// </summary>
public sealed record UpcomingWindow(string Title, string Line)
{
    public static readonly UpcomingWindow GuildWar = new("Guild war", "The map of the war between the guilds.");
    public static readonly UpcomingWindow Review = new("Chronicle", "Stories that you have lived through can be played again here.");
}
