using PracticeServer.Players;

namespace PracticeServer.Modules.Mails;

/// <summary>
/// What chance has brought, and nobody could find out by looking. A mail names it, unless the client says that the player has seen it.
/// </summary>
public static class UnseenGains
{
    /// <summary>Comes before every request whose answer the client confirms: what is noted until then, the player has not seen.</summary>
    public static void Tell(Player player)
    {
        if (player.Unseen.Length > 0)
            Mail.Send(player, "In case you missed it", player.Unseen);
        player.Unseen = "";
    }

    /// <param name="isAskedFor"><inheritdoc cref="PlayerRecord.IsUnseenAskedFor" path="/summary"/></param>
    public static void Note(Player player, string gains, bool isAskedFor = false) =>
        (player.Unseen, player.IsUnseenAskedFor, player.Changes.Unseen) = (gains, isAskedFor, true);
}
