/*
 * Checks how an image loads its picture by name while other loads, hiding or destruction come in
 * between. The constructor writes two small pictures to a temporary folder, makes that folder a
 * source of Asset and puts an image inside a holder. The tests start loads and let WaitFor run
 * frames until they are done.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public sealed class ImageTests : ControlTest
{
    private readonly TempFolder _content = new();
    private readonly ContentFolder _source;
    private readonly Image _image;

    public ImageTests()
    {
        // Only the left half of the picture is painted; the clear right half serves the pointer
        // test.
        foreach (var name in new[] { "a", "b" })
            _content.Write($"{name}.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"><rect width="15" height="20"/></svg>""");
        _source = new ContentFolder(_content.Root);
        Asset.AddSource(_source);
        _image = Add("image", 0, 0, 60, 40, Add("holder", 0, 0, 60, 40)).Add<Image>();
    }

    private static void WaitFor(IWaitable load)
    {
        // Loading takes real time as well as frames, so each round sleeps and steps; after 500
        // rounds, about five seconds, the test fails instead of hanging.
        for (var i = 0; i < 500 && !load.IsDone; i++)
        {
            Thread.Sleep(10);
            Step();
        }

        Assert.True(load.IsDone);
    }

    [Fact]
    public void Of_several_pictures_asked_for_the_last_one_shows()
    {
        var first = _image.Load("a");
        var last = _image.Load("b", isResized: true);
        WaitFor(last);
        WaitFor(first);
        Assert.Equal(("b", new Vector2(30, 20)), (_image.Sprite!.Name, _image.Box.Size));

        first = _image.Load("a");
        // Setting the sprite by hand overrides the load that is under way, which still finishes
        // but must not bring "a" back.
        _image.Sprite = null;
        WaitFor(first);
        Assert.Null(_image.Sprite);
    }

    [Fact]
    public void A_missing_picture_hides_the_image_until_another_is_there()
    {
        WaitFor(_image.Load("missing"));
        Assert.False(_image.Object.Active);
        WaitFor(_image.Load("a"));
        Assert.True(_image.Object.Active);
        _image.Object.Destroy();
        WaitFor(_image.Load("b"));
    }

    [Fact]
    public void Nothing_is_loaded_while_what_holds_the_image_is_hidden()
    {
        _image.Object.Parent!.Active = false;
        var load = _image.Load("a");
        Step(5);
        Assert.False(load.IsDone);
        _image.Object.Parent.Active = true;
        WaitFor(load);
        Assert.Equal("a", _image.Sprite!.Name);
    }

    [Fact]
    public void The_pointer_passes_through_clear_parts_if_asked()
    {
        WaitFor(_image.Load("a"));
        _image.HitAlpha = 0.1f;
        // The image spans x -30 to 30, so -10 falls on the painted half and 10 on the clear one,
        // whose alpha lies below 0.1.
        InputFeed.MoveTo(new Vector2(-10, 0));
        Step();
        Assert.Equal(_image.Object, Pointer.Hit);
        InputFeed.MoveTo(new Vector2(10, 0));
        Step();
        Assert.Null(Pointer.Hit);
    }

    public override void Dispose()
    {
        // Asset outlives the test, so the source is taken out before its folder goes.
        Asset.RemoveSource(_source);
        _content.Dispose();
        base.Dispose();
    }
}
