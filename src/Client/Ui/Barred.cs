using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>While its object shows, the button above looks switched off. It still takes a press, and says why nothing happens.</summary>
public sealed class Barred : Component
{
    protected override void OnEnabled() => Show(ControlState.Disabled);

    protected override void OnDisabled() => Show(null);

    private void Show(ControlState? look) => Object.GetAbove<Control>()?.FixedState = look;
}
