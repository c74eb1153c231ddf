using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// Where a scene wants its windows: <c>&lt;WindowLayers Pages="…" Popups="…"/&gt;</c> names two of its elements. Of several
/// that are shown, such as a story's over a battle's, the latest counts.
/// </summary>
public sealed class WindowLayers : Component
{
    /// <summary>Below the messages, above what scenes show.</summary>
    private const int SpareOrder = 900;

    private static readonly List<WindowLayers> Shown = [];
    private static SceneObject? _spare;

    /// <summary>For windows that fill the screen.</summary>
    [Wired] public SceneObject Pages { get; private set; } = null!;

    /// <summary>For pop-ups, above everything else of the scene.</summary>
    [Wired] public SceneObject Popups { get; private set; } = null!;

    internal static WindowLayers? Current => Shown.Count > 0 ? Shown[^1] : null;

    /// <summary>A canvas for scenes that offer no layers; it goes with the scene.</summary>
    internal static SceneObject Spare
    {
        get
        {
            if (!_spare.Alive())
                (_spare = new SceneObject("Windows")).Add<Canvas>().Order = SpareOrder;
            return _spare;
        }
    }

    protected override void OnEnabled() => Shown.Add(this);

    protected override void OnDisabled() => Shown.Remove(this);
}
