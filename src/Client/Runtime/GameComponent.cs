using GameCore;
using Norv.Network.Protocols;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Runtime;

/// <summary>Base of the game's components: the game data, the services, sounds and the way to ask the server.</summary>
public abstract class GameComponent : Component
{
    private ServerRequest? _request;

    protected static GameSettingContext Settings => Service<GameSettingContext>();

    /// <summary>Whether a request of this component waits for its answer.</summary>
    protected bool IsAsking => _request is { IsDone: false };

    protected static T Service<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    /// <summary>Plays an effect, such as "system/tip_confirm"; silent where a scene has no sound.</summary>
    protected static void PlaySound(string name) => GData.Instance.GetService<SoundManager>()?.PlaySound(name);

    /// <summary>
    /// Sends a request and waits for its answer behind the connecting mark. Nothing is sent while another of this component
    /// waits, or for the second half of a double click, however quick the server was.
    /// </summary>
    /// <param name="send">Sends it, usually through a manager, which may also decline to.</param>
    /// <param name="answered">Gets the answer, a refusal too, after the managers have stored it.</param>
    /// <param name="failed">Runs instead if nothing was sent, the answer was lost for good or the time ran out.</param>
    /// <param name="isAnswer">Tells the answer from pushes of the same type.</param>
    /// <param name="isQuiet">Leaves the screen free meanwhile, and says nothing of a time-out.</param>
    /// <param name="patience">Seconds until the mark shows. So long the screen stays free.</param>
    /// <returns>What a routine can wait for; nothing if the press did not count.</returns>
    protected ServerRequest? Ask<TAnswer>(
        Action send, Action<TAnswer>? answered = null, Action? failed = null, Func<TAnswer, bool>? isAnswer = null, bool isQuiet = false,
        float patience = 0)
        where TAnswer : ProtocolBase
    {
        if (IsAsking || (Pointer.IsRepeatedClick && Clock.UnscaledTime - _request?.SentAt <= Pointer.DoubleClickTime))
            return null;
        var request = _request = new ServerRequest(
            this, message => message is TAnswer answer && isAnswer?.Invoke(answer) != false, message => answered?.Invoke((TAnswer)message), failed, isQuiet)
        {
            Patience = patience,
        };
        request.Send(send);
        return request;
    }

    /// <summary>
    /// Sends a request that outlives this component, as when a window closes with it and others show the answer. Any number may
    /// wait. The player goes on meanwhile, held up only by an answer that takes long, and hears of it if none comes.
    /// </summary>
    protected static void AskAndGoOn<TAnswer>(Action send)
        where TAnswer : ProtocolBase =>
        new ServerRequest(Service<Network>(), message => message is TAnswer, _ => { }, failed: null, isQuiet: false) { Patience = 1 }.Send(send);
}
