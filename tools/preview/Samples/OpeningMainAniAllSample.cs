/*
 * Starts the sample game and leaves the window as its layout has it.
 */
using Vyr.Engine;

namespace Vyr.Tools.Preview;

internal sealed class OpeningMainAniAllSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
    }
}
