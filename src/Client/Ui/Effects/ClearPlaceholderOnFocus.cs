using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Takes the hint out of the field on its object as soon as the player is in it, not only with the first letter.</summary>
public sealed class ClearPlaceholderOnFocus : Component, IPointerReceiver
{
    /// <summary>The field's own, unless another is named.</summary>
    [Wired] public Text? placeholderText;

    PointerKind IPointerReceiver.Takes => PointerKind.Selection;

    // Not the object's switch, which the field works by what it holds.
    void IPointerReceiver.OnPointer(PointerEvent e) => (placeholderText ?? Get<InputField>()?.PlaceholderText)?.Enabled = e.Kind == PointerKind.Deselect;
}
