using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Cuts the picture below it to a piece of a puzzle, so that a hero's fragment is not taken for the hero.</summary>
public sealed class FragMask : Component
{
    [Wired(".")] private Mask _mask = null!;
    [Wired(".")] private Image _shape = null!;
    [Wired] private Image _edge = null!;

    public bool IsOn
    {
        get => _mask.Enabled;
        set => _mask.Enabled = _shape.Enabled = _edge.Enabled = value;
    }

    // The picture is added by the layout that uses this one, and would cover the edge.
    protected override void OnCreated() => _edge.Object.SetLastSibling();
}
