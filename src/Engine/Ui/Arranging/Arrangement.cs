/*
 * Registers with Arranging while enabled, which calls Run on inner objects before outer ones, so
 * that Arrange can read child sizes already brought up to date.
 */
namespace Vyr.Engine;

/// <summary>A component that sizes or places boxes by what they hold.</summary>
public abstract class Arrangement : Component
{
    internal int Depth { get; set; }

    protected override void OnEnabled() => Arranging.Add(this);

    protected override void OnDisabled() => Arranging.Remove(this);

    protected abstract void Arrange();

    internal void Run()
    {
        try
        {
            Arrange();
        }
        catch (Exception error)
        {
            Guard.Report(this, error);
        }
    }

    protected static void Set<T>(ref T field, T value)
    {
        // An equal value returns early, since a touch costs Arranging another round.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Arranging.Touch();
    }
}
