using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// Base of the windows that fill the map page. While one is open the status bar shows its way back; it gives the bar
/// back however it is closed.
/// </summary>
public abstract class MapWindow : Component
{
    private static readonly List<MapWindow> OpenWindows = [];

    /// <summary>The string that the status bar shows beside the way back; 0 for none.</summary>
    protected virtual uint TitleString => 0;

    /// <summary>Leaves the window, as the return button does.</summary>
    public virtual void Close() => Object.Destroy();

    /// <summary>Opens a window over the map; nothing happens where there is no map, such as in a battle.</summary>
    protected static T? OpenOnMap<T>(string layout)
        where T : MapWindow => MainScreen.Instance.OrNone() is { } screen ? Layouts.Open<T>(layout, screen.MapAreaWnd) : null;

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
        bar.WindowTitle.Content = "";
        bar.ShowMapButtons(true);
    }

    /// <summary>Lets the status bar lead back to here. What its button does counts once, so windows with several pages take it again.</summary>
    protected void TakeBar()
    {
        if (TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        bar.ShowMapButtons(false);
        bar.SetReturnAction(Close);
        bar.ShowReturnBtn(true);
        bar.WindowTitle.Content = TitleString == 0 ? "" : GData.Instance.GetRequiredService<GameSettingContext>().GetString(TitleString);
    }
}
