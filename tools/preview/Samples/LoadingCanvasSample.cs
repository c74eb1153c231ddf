using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools.Preview;

internal sealed class LoadingCanvasSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var overlay = window.Get<LoadingCanvas>()!;
        overlay.ShowLoading();
        overlay.SetLoad(63, 100);
    }
}
