/*
 * Checks when the loading panel counts as shown, when it closes, and how several sources of
 * progress are joined. The constructor builds the services and the panel once for each test; the
 * tests then report progress and step frames until the panel has had time to react.
 */
using Engine.Tests;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Runtime;

namespace Client.Tests.Runtime;

public sealed class LoadingCanvasTests : EngineTest
{
    private readonly ContentFolder content = new(ContentFolder.FindRoot()!);
    private readonly LoadingCanvas overlay;

    public LoadingCanvasTests()
    {
        Asset.AddSource(content);
        Asset.LoadsAtOnce = true;
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services
            .AddSingleton(TestGameData.Load())
            .AddSingleton(new ServerOption())
            .AddSingleton(_ => LoadingCanvas.Instance!));
        // GData must be set up before this. As assets load at once, the instance exists on the
        // next line; the service above asks for it only when first resolved.
        Routine.StartFree(LoadingCanvas.AddLoadingCanvasInService());
        overlay = LoadingCanvas.Instance!;
        Step();
    }

    [Fact]
    public void ClosesWhenAllSourcesAreDone()
    {
        var (shown, ran) = (0, 0);
        overlay.OnShowLoadingEnd = () => shown++;
        overlay.OnRunEnd = () => ran++;
        overlay.ShowLoading();
        var other = new SceneObject("Other");
        overlay.SetLoad(30, 100);
        // A source can't count beyond its total: 90 of 50 counts as 50, so (30 + 50) / (100 + 50)
        // gives the 53 percent expected below.
        overlay.SetSingleLoad(other, 90, 50);
        Step(60);
        Assert.True(overlay.IsShowLoadEnd);
        Assert.Equal((1, 0), (shown, ran));
        Assert.Contains("53", overlay.Object.Find("Present")!.Get<Text>()!.Content);

        overlay.SetLoad(100, 100);
        Step(60);
        Assert.True(overlay.IsLoadComplete);
        Assert.Equal((1, 1), (shown, ran));
    }

    [Fact]
    public void APanelShownAgainWhileItClosesStays()
    {
        overlay.ShowLoading();
        overlay.SetLoad(1, 1);
        // Long enough for the closing to have begun, but not to have ended, when the panel is
        // shown again.
        Step(36);
        overlay.ShowLoading();
        Step(90);
        Assert.True(overlay.IsShowLoadEnd);
        Assert.False(overlay.IsLoadComplete);
    }

    [Fact]
    public void ASourceThatIsGoneHoldsNothingUp()
    {
        overlay.ShowLoading();
        var other = new SceneObject("Other");
        // At 0 of 100 this source would keep the panel open if it still counted after its object
        // is destroyed.
        overlay.SetSingleLoad(other, 0, 100);
        other.Destroy();
        overlay.SetLoad(1, 1);
        Step(90);
        Assert.True(overlay.IsLoadComplete);
    }

    /// <summary>
    /// Both asset settings are static and would otherwise reach the next test.
    /// </summary>
    public override void Dispose()
    {
        Asset.RemoveSource(content);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
