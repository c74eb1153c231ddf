using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Ui;

/// <summary>
/// Base of the windows that fill the map page. While one is open the status bar shows its way back; it gives the bar
/// back however it is closed.
/// </summary>
public abstract class MapWindow : Window
{
    private static readonly List<MapWindow> OpenWindows = [];

    /// <summary>The layout says whether paper lies behind the status bar's title, which is written in ink then.</summary>
    public bool IsOnPaper { get; set; }

    /// <summary>What the status bar says beside the way back; nothing for windows that say it themselves.</summary>
    protected virtual string BarTitle => "";

    /// <summary>False for a page that only its own buttons lead out of.</summary>
    protected virtual bool HasWayBack => true;

    public static bool IsAnyUnsaved => OpenWindows.Exists(window => window.Unsaved.Any());

    /// <summary>A question for each thing that was changed here and would go with the window.</summary>
    protected virtual IEnumerable<uint> Unsaved => [];

    /// <summary>For who is about to take all open windows away: goes on at once, or when the player lets go what he hasn't saved.</summary>
    public static void LeaveAll(Action then) => AlertYesNo.AskUnsaved(OpenWindows.SelectMany(window => window.Unsaved), then);

    /// <summary>For the way back: goes on at once, or when the player lets go what he hasn't saved here.</summary>
    protected void AskToLeave(Action leave)
    {
        if (!Unsaved.Any())
        {
            leave();
            return;
        }

        // The way back counts once, and who stays wants it again.
        TakeBar();
        AlertYesNo.AskUnsaved(Unsaved, () =>
        {
            if (this.Alive())
                leave();
        });
    }

    protected override void OnEnabled()
    {
        OpenWindows.Add(this);
        TakeBar();
    }

    protected override void OnDisabled()
    {
        OpenWindows.Remove(this);
        if (TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        if (OpenWindows.Count > 0)
        {
            OpenWindows[^1].TakeBar();
            return;
        }

        bar.ClearReturnAction();
        bar.ShowTitle("");
        bar.ShowMapButtons(true);
    }

    /// <summary>
    /// Lets the status bar lead back to here. Its button counts once, so windows with several pages take it again. A
    /// window that lies under another gets it when that one goes.
    /// </summary>
    protected void TakeBar()
    {
        if (OpenWindows.LastOrDefault() != this || TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        bar.ShowMapButtons(false);
        bar.ShowTitle(BarTitle, IsOnPaper);
        if (!HasWayBack)
        {
            bar.ClearReturnAction();
            return;
        }

        bar.SetReturnAction(Close);
        bar.ShowReturnBtn(true);
    }
}
