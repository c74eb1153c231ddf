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
    /// <summary>What a new day brings. Comes before the first thing that the player does on it, be it a login or a request.</summary>
    public virtual void BeginDay(Player player)
    {
    }

    /// <summary>Moves on what time has changed, before the login data are sent.</summary>
    public virtual void SignIn(Player player)
    {
    }

    /// <summary>Ends what the player left unfinished, before time moves on in <see cref="BeginDay"/> and <see cref="SignIn"/>. Not if only a lost line is restored.</summary>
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
