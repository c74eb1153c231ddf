using System.Collections;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace MapSpace;

/// <summary>Base of the small cells that tell of being held, and can show a tip meanwhile.</summary>
public abstract class HeldCell : GameComponent
{
    [Wired(".")] private RepeatPressEventTrigger EventTrigger = null!;

    private readonly HeldTip _tip = new();

    public Action? OnLongPress { get; set; }

    public Action? OnPressUp { get; set; }

    /// <summary>Lets a long press show the tip for what the cell shows now. To be called after each fill.</summary>
    /// <param name="bLeft">The cell stands on the left, so the tip takes the other side.</param>
    public void OfferTip(bool bLeft)
    {
        OnLongPress = () => _tip.Show(shown => CreateTip(bLeft, shown));
        OnPressUp = _tip.Close;
    }

    protected abstract IEnumerator CreateTip(bool bLeft, Action<Component> shown);

    /// <summary>Who listened meant what the cell showed before.</summary>
    protected void ForgetPresses()
    {
        _tip.Close();
        OnLongPress = OnPressUp = null;
    }

    protected override void OnCreated()
    {
        EventTrigger.onLongPress = () => OnLongPress?.Invoke();
        EventTrigger.onPressUp = () => OnPressUp?.Invoke();
    }

    protected override void OnDisabled() => _tip.Close();
}
