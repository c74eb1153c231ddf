using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Stands where a window will be: says what players will find there, and leads back.</summary>
public sealed class UpcomingWnd : Component
{
    private const string Layout = "GUI/Main/UpcomingWnd";

    [Wired] private Text Title = null!;
    [Wired] private Text Line = null!;
    [Wired] private Button CloseBtn = null!;

    private Action? _closed;

    /// <param name="closed">Runs when the player leaves the window.</param>
    public static UpcomingWnd? Open(UpcomingWindow window, Action? closed = null)
    {
        if (MainScreen.Instance is not { } screen)
            return null;
        var opened = Layouts.Open<UpcomingWnd>(Layout, screen.MapAreaWnd);
        opened.Title.Content = window.Title;
        opened.Line.Content = window.Line;
        opened._closed = closed;
        return opened;
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;

    protected override void OnStart()
    {
        if (TopStatusBar.Instance is not { } bar)
            return;
        bar.ShowMapButtons(false);
        bar.SetReturnAction(Close);
        bar.ShowReturnBtn(true);
    }

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    private void Close()
    {
        Object.Destroy();
        if (TopStatusBar.Instance is { } bar)
        {
            bar.ClearReturnAction();
            bar.ShowMapButtons(true);
        }

        _closed?.Invoke();
    }
}
