/*
 * Fills the list with 10000 entries, counted from 1, opens the dropdown and starts the input
 * field.
 */
using Vyr.Engine;

namespace Vyr.Tools.Preview;

internal sealed class ControlsSample : ISample
{
    public void Fill(SceneObject window)
    {
        window.GetBelow<ListView>()!.Show<Text>(10000, (name, index) => name.Content = $"Entry {index + 1}");
        window.GetBelow<Dropdown>()!.Open();
        window.GetBelow<InputField>()!.Write();
    }
}
