using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The tip that a cell shows while it is held. One that is still loading when the press ends never appears.</summary>
public sealed class HeldTip
{
    private Routine? _opening;
    private Component? _tip;

    /// <param name="open">The routine that opens the tip and hands it over.</param>
    public void Show(Func<Action<Component>, IEnumerator> open)
    {
        Close();
        _opening = Routine.StartFree(open(tip => _tip = tip));
    }

    public void Close()
    {
        _opening?.Stop();
        _tip.OrNone()?.Object.Destroy();
        _tip = null;
    }
}
