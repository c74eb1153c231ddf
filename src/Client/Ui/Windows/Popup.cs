using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// Base of the windows that stand before the others. One appears and leaves softly, and a click beside it closes it if its
/// layout has a "BlockBtn" that was given nothing else to do.
/// </summary>
public abstract class Popup : Window
{
    [Wired] protected Button? BlockBtn;

    public override void Close() => Close(null);

    /// <summary>
    /// Ends the pop-up at once: it hears no more and can be opened anew. Only its picture stays to fade, and the action runs
    /// when that is gone.
    /// </summary>
    public void Close(Action? then)
    {
        if (!this.Alive())
            return;
        Remove();
        Object.GetOrAdd<PopupFade>().Close(then);
    }

    protected override void OnEnabled()
    {
        Object.GetOrAdd<PopupFade>();
        if (BlockBtn != null)
            BlockBtn.Clicked ??= Close;
    }
}
