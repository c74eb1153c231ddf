/*
 * Tests how asset bundles are named, loaded, counted and released, on three small bundles packed
 * for the test. The overlay and the news both need the signs, so loading either one brings in a
 * second bundle. The manager is a shared instance, and the constructor initializes it again for
 * each test.
 */
using Engine.Tests;
using Norv.AssetBundles;
using Vyr.Engine;
using Vyr.Packer;

namespace Client.Tests.AssetBundles;

public sealed class AssetBundleManagerTests : EngineTest
{
    private const string Overlay = "assets-bundles-loadingcanvas", Signs = "assets-bundles-signs", News = "assets-bundles-news";

    private readonly TempFolder _content = new();
    private readonly TempFolder _packed = new();
    private readonly AssetBundleManager _manager;

    public AssetBundleManagerTests()
    {
        _manager = AssetBundleManager.Instance;
        foreach (var name in (string[])["LoadingCanvas", "Signs", "News"])
            _content.Write($"Bundles/{name}/Text.txt", name);
        // Packing comes before Initialize, because Meta takes its hashes from the packed files.
        ContentPacker.Pack(_content.Root, _packed.Root, "linux");
        _manager.Initialize(new Uri(_packed.Root).AbsoluteUri, [Meta(Overlay, Signs), Meta(Signs), Meta(News, Signs)], 1);
    }

    /// <summary>
    /// A bundle's name is the path in lower case with hyphens, the file's dot becoming an
    /// underscore. The deepest listed name on the way to the asset wins; with none listed, the
    /// file's own name comes back.
    /// </summary>
    [Theory]
    [InlineData("other bundles-bgm", "bundles-bgm")]
    [InlineData("bundles bundles-bgm bundles-bgm-x_mp3", "bundles-bgm-x_mp3")]
    [InlineData("bundles", "bundles")]
    [InlineData("other", "bundles-bgm-x_mp3")]
    public void AnAssetIsInTheNearestBundle(string bundles, string expected) =>
        Assert.Equal(expected, NamingPaths.GuessBundleName("Bundles/BGM/x.mp3", bundles.Split(' ')));

    [Fact]
    public void ABundleIsHeldAsLongAsSomebodyUsesIt()
    {
        Assert.Equal("News", Load(News));
        Load(News);
        // The signs count once for the loaded news bundle, not once per load. They go when the
        // news falls to 0.
        Assert.Equal((2, 1), (CountOf(News), CountOf(Signs)));
        _manager.UnloadAssetBundle(News);
        Assert.Equal((1, 1), (CountOf(News), CountOf(Signs)));
        _manager.UnloadAssetBundle(News);
        Assert.Equal((0, 0), (CountOf(News), CountOf(Signs)));
        Assert.Equal("News", Load(News));
    }

    [Fact]
    public void ASceneChangeKeepsTheOverlayAndWhatItNeeds()
    {
        Load(Overlay);
        Load(News);
        // Still under way when everything is unloaded; it must finish with its asset nevertheless.
        var waiting = _manager.LoadAssetAsync<TextAsset>(News, "News/Text");
        _manager.ForceUnloadAllWithoutDontUnloadBundles();
        Assert.Equal(1, CountOf(Overlay));
        StepUntilDone(waiting);
        Assert.Equal("News", waiting.GetAsset()?.Text);
    }

    [Fact]
    public void WhatCannotComeEndsWithAnError()
    {
        // Three ways to fail: "a" has no file, "b" needs "a" as well, and "unknown" is not in the
        // list. A load must end with an error in these cases, not stay pending.
        _manager.Initialize("file:///nowhere", [new("a", "file:///nowhere/a", default, []), new("b", "file:///nowhere/b", new(1), ["a"])], 1);
        foreach (var name in (string[])["a", "b", "unknown"])
        {
            var load = _manager.LoadAssetAsync<TextAsset>(name, "Text");
            StepUntilDone(load);
            Assert.NotNull(load.Error);
            Assert.Null(load.GetAsset());
        }
    }

    public override void Dispose()
    {
        // The base class is torn down before the folders that the bundles came from are deleted.
        base.Dispose();
        _packed.Dispose();
        _content.Dispose();
    }

    private BundleRequestMeta Meta(string name, params string[] needs)
    {
        var file = Path.Combine(_packed.Root, "linux", name);
        return new BundleRequestMeta(name, new Uri(file).AbsoluteUri, BundleHash.OfFile(file), needs);
    }

    private string? Load(string bundle)
    {
        // The path made from the bundle's name is in lower case, "news/Text", though the file was
        // written below "News"; the lookup must find it all the same.
        var load = _manager.LoadAssetAsync<TextAsset>(bundle, bundle.Replace("assets-bundles-", "") + "/Text");
        StepUntilDone(load);
        return load.GetAsset()?.Text;
    }

    /// <summary>
    /// A bundle that is not loaded counts as 0.
    /// </summary>
    private int CountOf(string name) => _manager.GetLoadedAssetBundle(name, out _)?.ReferencedCount ?? 0;
}
