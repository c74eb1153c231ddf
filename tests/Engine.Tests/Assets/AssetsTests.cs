/*
 * Checks how Asset finds, loads and refreshes content, using files written to a temporary folder
 * that a ContentFolder reads. The constructor registers that folder with the static Asset and
 * hooks Keep to the log, so that warnings raised in a test gather in _warnings. Dispose undoes
 * both before the folder is deleted. Asynchronous loads finish at frames, so tests that wait for
 * them must step the engine.
 */
using System.Numerics;
using Norv.Loggers;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class AssetsTests : EngineTest
{
    private readonly TempFolder _content = new();
    private readonly ContentFolder _source;
    private readonly List<string> _warnings = [];

    public AssetsTests()
    {
        // With Quality 2 a drawing of size 8 keeps Size 8 but gets a Source of 16 by 16, which
        // DrawingsBecomePixelsWithTheirNotes expects.
        _source = new ContentFolder(_content.Root) { Quality = 2 };
        Asset.AddSource(_source);
        EngineLog.Written += Keep;
    }

    /// <summary>
    /// The prefix, the extension, the letter case and the direction of the slashes don't count:
    /// even a name ending in .prefab finds the .txt file, because the type asked for is TextAsset.
    /// </summary>
    [Theory]
    [InlineData("Assets/Bundles/Word/Agreement.txt")]
    [InlineData("Bundles/Word/Agreement")]
    [InlineData("Word/agreement")]
    [InlineData("bundles\\word\\AGREEMENT.txt")]
    [InlineData("Word/Agreement.prefab")]
    public void OneAssetAnswersToItsNameInEachForm(string name)
    {
        _content.Write("Bundles/Word/Agreement.txt", "Yes");
        Assert.Equal("Yes", Asset.Load<TextAsset>(name)?.Text);
    }

    [Theory]
    [InlineData("../secret.txt")]
    [InlineData("Bundles/../../secret")]
    [InlineData("Assets/.. /secret.txt")]
    [InlineData("Bundles\\..\\..\\secret")]
    [InlineData("/etc/passwd")]
    [InlineData("C:/secret.txt")]
    [InlineData("file:secret")]
    [InlineData("")]
    [InlineData(null)]
    public void NamesThatLeaveTheRootAreRefused(string? name)
    {
        Assert.Null(Asset.Load<TextAsset>(name));
        Assert.Empty(Asset.LoadAll<TextAsset>(name));
        Assert.Null(_source.PathOf(name!));
        // A refused name gives a finished request at once, so nobody waits a frame for it.
        Assert.True(Asset.LoadAsync<TextAsset>(name).IsDone);
        // This holds for an empty list too: it fixes the wording of the warnings, not their
        // number.
        Assert.All(_warnings, warning => Assert.Contains("can't be the name", warning));
    }

    [Fact]
    public void MissingGivesNothingAndOneWarning()
    {
        Assert.Null(Asset.Load<Sprite>("Nothing"));
        // The second miss is done without a step and adds no warning, though it comes through the
        // other method.
        Assert.Null(Asset.LoadAsync<Sprite>("Nothing").Result);
        Assert.Single(_warnings);
    }

    [Fact]
    public void LoadsFinishAtTheBeginningOfAFrame()
    {
        _content.WriteSquare("A.svg", "#FF0000");
        var request = Asset.LoadAsync<Sprite>("A");
        var again = Asset.LoadAsync<Sprite>("A");
        Assert.False(request.IsDone);
        // Polls for up to five seconds and runs one frame per poll, since the requests can't
        // finish without frames. The argument is evaluated before Step, so Frame returns the state
        // from before its own step.
        Assert.True(SpinWait.SpinUntil(() => Frame(request.IsDone && again.IsDone), 5000));
        Assert.Same(request.Result, again.Result);
        // Once the sprite is loaded, a further request has its result without a step.
        Assert.Same(request.Result, Asset.LoadAsync<Sprite>("A").Result);

        static bool Frame(bool done)
        {
            Step();
            return done;
        }
    }

    /// <summary>A busy machine gives the program no thread beyond its processors for many seconds.</summary>
    [Fact]
    public void LoadsNeedNoMoreThreadsThanThereAreProcessors()
    {
        // Far more loads than threads: with 4 processors these are 16 folders, 128 drawings and 32
        // requests. If loads held their threads while waiting for other loads, the pool would run
        // dry and the requests would hang.
        var folders = Enumerable.Range(0, 4 * Environment.ProcessorCount).Select(i => $"Hero/{i}").ToList();
        foreach (var folder in folders)
        {
            for (var i = 0; i < 8; i++)
                _content.WriteSquare($"{folder}/{i}.svg", "#000000");
        }

        ThreadPool.GetMaxThreads(out var most, out var mostPorts);
        // The pool refuses a maximum below the number of processors, so this is the tightest limit
        // that can be set.
        Assert.True(ThreadPool.SetMaxThreads(Environment.ProcessorCount, mostPorts));
        try
        {
            // The atlas of a folder is asked for by repeating the folder's name, so Hero/3 becomes
            // Hero/3/3.
            var atlases = folders.ConvertAll(folder => Asset.LoadAsync<Atlas>($"{folder}/{AssetPath.NameOf(folder)}"));
            var sprites = folders.ConvertAll(Asset.LoadAllAsync<Sprite>);
            foreach (var request in atlases.Concat<IWaitable>(sprites))
                StepUntilDone(request);
            Assert.All(atlases, atlas => Assert.Equal(8, atlas.Result!.Sprites.Count));
            Assert.All(sprites, all => Assert.Equal(8, all.Result!.Length));
        }
        finally
        {
            // The limit belongs to the whole process and would slow down later tests if it stayed.
            ThreadPool.SetMaxThreads(most, mostPorts);
        }
    }

    [Fact]
    public void DrawingsBecomePixelsWithTheirNotes()
    {
        _content.WriteSquare("A.svg", "#FF8000", 8, """data-border="1 2 3 4" data-pivot="0.5 0" """);
        var sprite = Asset.Load<Sprite>("A")!;
        Assert.Equal(new Vector2(8), sprite.Size);
        Assert.Equal(new Vector2(16), sprite.Source.Size);
        Assert.Equal(new Vector4(1, 2, 3, 4), sprite.Border);
        Assert.Equal(new Vector2(0.5f, 0), sprite.Pivot);
        // Pixels are four bytes in the order red, green, blue, alpha, so #FF8000 gives 255, 128,
        // 0, 255.
        Assert.Equal([255, 128, 0, 255], sprite.Picture.Pixels[..4]);
    }

    [Fact]
    public void FoldersGiveTheirSpritesInOrderAndAsAtlas()
    {
        _content.WriteSquare("Bundles/Hero/wf-10.svg", "#000000");
        _content.WriteSquare("Bundles/Hero/wf-2.svg", "#000000");
        _content.Write("Bundles/Hero/more.sheet.svg", $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="20" height="10"><defs><g id="unused"/></defs>
            {TempFolder.Square("#00FF00", 4, "id=\"Eye\" x=\"5\"")}</svg>
            """);
        // Numbers in names are ordered by value, so wf-2 comes before wf-10. The sheet gives one
        // sprite, named by the id of its square, and nothing for the group in defs.
        Assert.Equal(["Eye", "wf-2", "wf-10"], Asset.LoadAll<Sprite>("Assets/Bundles/Hero").Select(sprite => sprite.Name));
        var atlas = Asset.Load<Atlas>("Assets/Bundles/Hero/Hero.spriteatlas")!;
        Assert.Equal(3, atlas.Sprites.Count);
        Assert.Equal([0, 255, 0, 255], atlas["Eye"]!.Picture.Pixels[..4]);
        Assert.Null(atlas["Nose"]);
        Assert.Equal(3, Asset.LoadAll<Sprite>("Hero/Hero").Length);
    }

    [Fact]
    public void RefreshSeesWhatToolsWrote()
    {
        // Asked for before the file exists, so the last load succeeds only if this miss is not
        // kept beyond Refresh.
        Assert.Null(Asset.Load<TextAsset>("Map/One"));
        var path = _source.PathOf("Assets/Map/One.txt")!;
        Assert.Equal(Path.Combine(_source.Root, "Map", "One.txt"), path);
        _content.Write("Map/One.txt", "1");
        Asset.Refresh();
        Assert.Equal("1", Asset.Load<TextAsset>("Map/One")!.Text);
    }

    [Fact]
    public void ACallOfAnAnimationThatNothingHearsIsNamed()
    {
        _content.Write("GUI/Seal.anim", "state Open 1\n at 0.5 Stop\n at 1 Stpo");

        AssetCheck.Open(_source);

        Assert.Equal("GUI/Seal.anim, line 3: nothing in the game hears Stpo.", Assert.Single(Errors));
        Errors.Clear();
    }

    public override void Dispose()
    {
        // Asset and EngineLog outlive the test, so a source or handler left behind would reach
        // into later tests with a deleted folder.
        Asset.RemoveSource(_source);
        EngineLog.Written -= Keep;
        _content.Dispose();
        base.Dispose();
    }

    private void Keep(LogLevel level, string text)
    {
        if (level == LogLevel.Warning)
            _warnings.Add(text);
    }
}
