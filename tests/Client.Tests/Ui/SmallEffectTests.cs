/*
 * Checks small components that layouts attach to texts, inputs, canvases and sprites. Most tests
 * build a scene from inline markup with Make, step the engine so that the components run, and read
 * the result from the engine's own controls. The content folder is an asset source for as long as
 * a test runs, for the tests that load a real layout or picture.
 */
using System.Numerics;
using Engine.Tests;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using UI.Extension;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class SmallEffectTests : EngineTest
{
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);

    public SmallEffectTests() => Asset.AddSource(_content);

    [Fact]
    public void TheHintGoesWithTheFocus_WhichOnlyThePlayersLettersPassOn()
    {
        var root = Make("""<canvas><input name="A" Placeholder="Code"><ClearPlaceholderOnFocus/><SelectNextInputField/></input><input name="B"/></canvas>""");
        var (first, second) = (root.Find("A")!.Get<InputField>()!, root.Find("B")!.Get<InputField>()!);
        Step();
        // Text set by code, even when cleared again, must neither hide the hint nor move the focus
        // on.
        first.Text = "1";
        first.Text = "";
        Assert.Equal((true, null), (first.PlaceholderText!.IsRunning, InputField.Current));

        first.Write();
        Assert.False(first.PlaceholderText.IsRunning);
        second.Write();
        Assert.True(first.PlaceholderText.IsRunning);

        first.Write();
        // A typed letter does pass the focus on: the first field keeps the 7 and the second
        // becomes current.
        InputFeed.Type("7");
        Step(2);
        Assert.Equal(("7", second), (first.Text, InputField.Current));
    }

    [Fact]
    public void AGradientFollowsItsSwitchAndItsColours()
    {
        var text = Make("""<text><TextVertialGradientThreeColor colorTop="#FF0000"/></text>""").Get<Text>()!;
        var effect = text.Get<TextVertialGradientThreeColor>()!;
        // Without MultiplyTextColor the gradient takes the place of the text's own colour; the
        // switch below turns that round.
        Assert.True(text.Gradient is { Top: { R: 1, G: 0 }, ReplacesColor: true });
        effect.MultiplyTextColor = true;
        Assert.False(text.Gradient.ReplacesColor);
        effect.Enabled = false;
        // A colour set while the effect is off must not bring the gradient back.
        effect.colorTop = Color.White;
        Assert.Null(text.Gradient);
        // White times white is slightly darker than white: 254 is what 255 * 255 >> 8 gives.
        Assert.Equal(254 / 255f, TextVertialGradientThreeColor.Multiply(Color.White, Color.White).R);
    }

    [Theory]
    [InlineData("UI", 960, 720, false)]
    [InlineData("Background", 960, 720, true)]
    [InlineData("Background", 1680, 720, true)]
    public void ABackgroundCanvasCoversTheScreen(string mode, int width, int height, bool covers)
    {
        Make($"""<canvas><CanvasScalerControl ModeType="{mode}"/><area size="1280 720"/></canvas>""");
        Screen.Resize(width, height);
        Step();
        // The point lies one unit inside the corner. On 960x720 a 1280x720 area fitted by width is
        // 540 high and leaves the corner bare; a background keeps the larger scale and covers it.
        Assert.Equal(covers, Pointer.HitAt(Screen.Size / 2 - Vector2.One) != null);
    }

    [Fact]
    public void ATextOfTheGameDataIsShownAtEachActivation()
    {
        GData.Instance = new GData();
        // The component finds its strings through the global services, so they must be there
        // before the layout is made.
        GData.Instance.ConfigureGlobalServices(services => services.AddSingleton(TestGameData.Load(("string.xml", "<string id='7' text='Ready'/>"))));
        var root = Make("""<view><StringSettingToText StringId="7" Text="Other"/><text name="Other"/><text name="Own"><StringSettingToText StringId="8"/></text></view>""");
        Step();
        var (other, own) = (root.Find("Other")!.Get<Text>()!, root.Find("Own")!.Get<Text>()!);
        // With Text set, the string goes to the object of that name, otherwise to the text on the
        // component's own object. An id without a row shows as string#8.
        Assert.Equal(("Ready", "string#8"), (other.Content, own.Content));

        own.Get<StringSettingToText>()!.StringId = 7;
        // Switching off and on is what makes the component read its new id.
        own.Object.Active = false;
        own.Object.Active = true;
        Assert.Equal("Ready", own.Content);
        // GData.Instance is static and Dispose does not touch it, so its services are released
        // here.
        GData.Instance.DisposeGlobalService();
    }

    [Fact]
    public void TheFrameRateIsThatOfTheRealFramesAtAnySpeed()
    {
        var text = Make("""<view><FPSDisplay/><text name="FpsText"/></view>""").GetBelow<Text>()!;
        // Five frames pass with game time stopped, then ten of 1/20 s at double speed. Scaled time
        // would read 10 instead of 20, and an average over all fifteen frames would be too high.
        Clock.Scale = 0;
        Step(5);
        Clock.Scale = 2;
        Step(10, 1f / 20);
        Assert.Equal("FPS:20.00", text.Content);
    }

    [Fact]
    public void TheOverlayCountsFramesFromWhenItIsAskedFor()
    {
        // The real clock already stands at 9000 when the overlay opens; counting from zero would
        // give a rate close to 0.
        Clock.RealTimeSource = () => 9000 + Clock.UnscaledTime;
        var text = Layouts.Open("GUI/Common/IMGUIFps").GetBelow<Text>()!;
        Step(15, 1f / 25);
        Assert.Equal("FPS:25.00", text.Content);
    }

    public override void Dispose()
    {
        Asset.RemoveSource(_content);
        base.Dispose();
    }

    [Fact]
    public void ADuplicateTakesOnlyWhatIsGiven_AndCanLoadAnotherPicture()
    {
        var parent = new SceneObject("Parent");
        var template = new LayoutTemplate("Test.xml", "Test", """<object position="1 2 3"><SpriteView Sprite="plain"/></object>""");
        var (plain, placed) = (template.Duplicate(parent), template.Duplicate(parent, Vector3.One, keepOriginalName: true));
        // Without a position the copy keeps the layout's 1 2 3, and without keepOriginalName it
        // gets the (Clone) suffix.
        Assert.Equal([("Test(Clone)", new Vector3(1, 2, 3)), ("Test", Vector3.One)], parent.GetChildrens().Select(child => (child.Name, child.LocalPosition)));

        var view = placed.Get<SpriteView>()!;
        var load = view.StartRoutine(view.LoadAsync("GUI/Frames/glow"));
        // The old sprite is gone from this copy as soon as loading starts, while the other copy
        // keeps its own.
        Assert.NotSame(plain.Get<SpriteView>()!.Sprite, view.Sprite);
        StepUntilDone(load);
        Assert.Equal("glow", view.Sprite?.Name);
    }

    private static SceneObject Make(string layout) => new LayoutTemplate("Test.xml", "Test", layout).Copy();
}
