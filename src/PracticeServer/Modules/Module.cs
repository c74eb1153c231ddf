using Norv.Services;
using PracticeServer.Players;

namespace PracticeServer.Modules;

/// <summary>
/// One module of the game on the server. Deriving from it is enough: every public method that takes a message and a player
/// answers that message, with a reply, several, or none.
/// </summary>
[AutoInject(typeof(Module))]
public abstract class Module
{
    /// <summary>Moves on what time has changed, before the login data are sent.</summary>
    /// <param name="firstToday">The first login since the daily refresh.</param>
    public virtual void SignIn(Player player, bool firstToday)
    {
    }

    /// <summary>Ends what the player left unfinished, before time moves on in <see cref="SignIn"/>. Not if only a lost line is restored.</summary>
    public virtual void StartAnew(Player player)
    {
    }

    /// <summary>A lost line is restored, but the answers that went down with it are gone, since this server was restarted.</summary>
    public virtual void GoOnWithoutAnswers(Player player)
    {
    }

    /// <summary>Runs after each request of the player, whichever module answered it.</summary>
    public virtual void Review(Player player)
    {
    }

    /// <summary>What the client waits for at each login.</summary>
    public virtual IEnumerable<ProtocolBase> GetLoginData(Player player) => [];
}
