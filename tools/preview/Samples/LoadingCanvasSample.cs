/*
 * Shows the connecting overlay and the loading screen, each in a fixed state.
 */
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui.Tweens;

namespace Vyr.Tools.Preview;

internal sealed class ConnectingCanvasSample : ISample
{
    public void Prepare() => SampleGame.Start();

    /// <summary>
    /// Without the delay the fade starts at once.
    /// </summary>
    public void Fill(SceneObject window) => window.Get<TweenAlpha>()!.delay = 0;
}

internal sealed class LoadingCanvasSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var overlay = window.Get<LoadingCanvas>()!;
        overlay.ShowLoading();
        // Leaves the bar at 63 of 100.
        overlay.SetLoad(63, 100);
    }
}
