/*
 * Checks two routers that choose a handler by the exact type of a message: one calls it and
 * reports whether there was one, the other returns the handler's routine, or null, for the caller
 * to step.
 */
using System.Collections;
using Norv.Network.Protocols;

namespace Norv.Tests.Network;

public class ProtocolRouterTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void AMessageGoesToTheHandlerOfItsExactType()
    {
        var router = new ProtocolRouter<string>();
        router.Register<Letter>(OnLetter);

        Assert.Throws<ArgumentException>(() => router.Register<Letter>((_, _) => { }));
        Assert.True(router.Dispatch(new Letter { Number = 1 }, "here"));
        // RegisteredLetter derives from Letter, but a handler registered for the base class does
        // not answer for it.
        Assert.False(router.Dispatch(new RegisteredLetter(), "here"));
        Assert.Equal(["1 here"], _calls);

        // Handlers are removed by the object they are bound to; OnLetter is an instance method, so
        // that object is this test.
        router.UnregisterTarget(this);
        Assert.False(router.Dispatch(new Letter(), "here"));
    }

    [Fact]
    public void ARoutineIsLeftToTheCaller()
    {
        var router = new RoutineProtocolRouter<string>();
        router.Register<Letter>(Answer);

        Assert.Null(router.Dispatch(new RegisteredLetter(), "here"));
        Assert.True(router.Dispatch(new Letter(), "here")!.MoveNext());

        static IEnumerator Answer(Letter letter, string endPoint)
        {
            yield return null;
        }
    }

    private void OnLetter(Letter letter, string endPoint) => _calls.Add($"{letter.Number} {endPoint}");

    public class RegisteredLetter : Letter;
}
