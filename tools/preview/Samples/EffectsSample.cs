/*
 * Hands two lines of text to the FlickerText below the window.
 */
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class EffectsSample : ISample
{
    public void Fill(SceneObject window) => window.GetBelow<FlickerText>()!.SetData("One line at a time …", "… and they take turns.");
}
