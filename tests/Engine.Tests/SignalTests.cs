/*
 * Checks how listeners of a Signal hear values, fail and go away. The listeners write to _heard,
 * so that list shows who was called and in what order.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class SignalTests : EngineTest
{
    private readonly Signal<int> _signal = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void AListenerHearsWhileHiddenAndEndsWithItsComponent()
    {
        var (first, second) = (new SceneObject("First").Add<CanvasGroup>(), new SceneObject("Second").Add<CanvasGroup>());
        first.Listen(_signal, value =>
        {
            _heard.Add($"first {value}");
            // Destroying the second object in the middle of a raise keeps it from hearing that
            // same value, so "second 2" is missing from the list.
            if (value == 2)
                second.Object.Destroy();
        });
        second.Listen(_signal, value => _heard.Add($"second {value}"));
        // Being inactive does not silence a listener: "second 1" is still expected.
        second.Object.Active = false;

        _signal.Raise(1);
        _signal.Raise(2);
        first.Remove();

        Assert.Equal(["first 1", "second 1", "first 2"], _heard);
        Assert.False(_signal.HasListeners);
    }

    [Fact]
    public void AFailingListenerKeepsNoOtherFromHearing()
    {
        // The failing listener is added first, so an exception that left Raise would keep the 7
        // from the second one.
        _signal.Add(_ => throw new InvalidOperationException("broken"));
        _signal.Add(value => _heard.Add($"{value}"));
        _signal.Raise(7);
        Assert.Equal(["7"], _heard);
        Assert.Contains("broken", Assert.Single(Errors));
        Errors.Clear();
    }
}
