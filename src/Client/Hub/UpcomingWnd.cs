using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>Stands where a window will be: says what players will find there, and leads back.</summary>
[Window("GUI/Main/UpcomingWnd", Stacks = true)]
public sealed class UpcomingWnd : MapWindow
{
    [Wired] private SceneObject Curtain = null!;
    [Wired] private Text Title = null!;
    [Wired] private Text Line = null!;
    [Wired] private Button CloseBtn = null!;

    private Action? _closed;

    /// <summary>Opens over the map.</summary>
    /// <param name="closed">Runs when the player leaves the window.</param>
    public static void Open(UpcomingWindow window, Action? closed = null) => Open(window, WindowHost.Pages, false, closed);

    /// <summary>Opens above whatever page is shown.</summary>
    /// <inheritdoc cref="Open(UpcomingWindow, Action?)"/>
    public static void OpenAbove(UpcomingWindow window, Action? closed = null) => Open(window, WindowHost.Popups, true, closed);

    public override void Close()
    {
        base.Close();
        _closed?.Invoke();
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    private static void Open(UpcomingWindow window, SceneObject parent, bool hasCurtain, Action? closed)
    {
        if (WindowHost.Open<UpcomingWnd>(parent) is not { } opened)
            return;
        opened.Curtain.Active = hasCurtain;
        opened.Title.Content = window.Title;
        opened.Line.Content = window.Line;
        opened._closed = closed;
    }
}
