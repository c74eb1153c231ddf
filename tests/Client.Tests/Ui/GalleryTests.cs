/*
 * Opens the control gallery with a list of 1000 entries and checks that frames in which nothing
 * happens allocate nothing.
 */
using Engine.Tests;
using Engine.Tests.Controls;
using Vyr.Engine;

namespace Client.Tests.Ui;

public sealed class GalleryTests : ControlTest
{
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);

    public GalleryTests() => Asset.AddSource(_content);

    [Fact]
    public void ControlsAtRestMakeNoGarbage()
    {
        var gallery = Layouts.Open("GUI/Gallery/Controls", Window);
        gallery.GetBelow<ListView>()!.Show<Text>(1000, (text, index) => text.Content = $"{index}");
        // Thirty frames let opening and filling settle, so their allocations stay out of the sixty
        // measured ones.
        Step(30);
        Assert.Equal(0, Garbage.Of(() => Step(60)));
    }

    public override void Dispose()
    {
        Asset.RemoveSource(_content);
        base.Dispose();
    }
}
