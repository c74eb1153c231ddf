using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Stands where a window will be: says what players will find there, and leads back.</summary>
public sealed class UpcomingWnd : Component
{
    private const string Layout = "GUI/Main/UpcomingWnd";

    [Wired] private SceneObject Curtain = null!;
    [Wired] private Text Title = null!;
    [Wired] private Text Line = null!;
    [Wired] private Button CloseBtn = null!;

    private Action? _closed;

    /// <summary>Opens over the map, with the status bar's return button.</summary>
    /// <param name="closed">Runs when the player leaves the window.</param>
    public static void Open(UpcomingWindow window, Action? closed = null)
    {
        if (MainScreen.Instance is not { } screen || TopStatusBar.Instance is not { } bar)
            return;
        var opened = Open(window, screen.MapAreaWnd, closed);
        opened.Curtain.Active = false;
        bar.ShowMapButtons(false);
        bar.SetReturnAction(opened.Close);
        bar.ShowReturnBtn(true);
    }

    /// <summary>Opens above whatever page is shown.</summary>
    /// <inheritdoc cref="Open(UpcomingWindow, Action?)"/>
    public static void OpenAbove(UpcomingWindow window, Action? closed = null)
    {
        if (MainScreen.Instance is { } screen)
            Open(window, screen.StatusAreaWnd, closed);
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    private static UpcomingWnd Open(UpcomingWindow window, SceneObject parent, Action? closed)
    {
        var opened = Layouts.Open<UpcomingWnd>(Layout, parent);
        opened.Title.Content = window.Title;
        opened.Line.Content = window.Line;
        opened._closed = closed;
        return opened;
    }

    private void Close()
    {
        var isOverMap = !Curtain.Active;
        Object.Destroy();
        if (isOverMap && TopStatusBar.Instance is { } bar)
        {
            bar.ClearReturnAction();
            bar.ShowMapButtons(true);
        }

        _closed?.Invoke();
    }
}
