using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Cuts the picture below it to a piece of a puzzle, so that a hero's fragment is not taken for the hero.</summary>
public sealed class FragMask : Component
{
    [Wired(".")] private Mask _mask = null!;
    [Wired(".")] private Image _shape = null!;

    public bool IsOn
    {
        get => _mask.Enabled;
        set => _mask.Enabled = _shape.Enabled = value;
    }
}
