using System.Diagnostics.CodeAnalysis;

namespace Vyr.Engine;

public static class Life
{
    /// <summary>
    /// The one test for "is there": false for nothing and for what was destroyed. Use it wherever a reference may
    /// outlive its object; <c>?.</c> and <c>??</c> see only nothing.
    /// </summary>
    public static bool Alive([NotNullWhen(true)] this EngineObject? target) => target is { IsDestroyed: false };

    /// <summary>The target while it is there, else nothing, for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNone<T>(this T? target)
        where T : EngineObject => target.Alive() ? target : null;
}
