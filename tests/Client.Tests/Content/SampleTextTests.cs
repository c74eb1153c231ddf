using Engine.Tests;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Content;

/// <summary>Every layout that has a sample of its name, filled with it.</summary>
public sealed class SampleTextTests : EngineTest
{
    /// <summary>Seconds after which windows have come to rest.</summary>
    private const float Rest = 2;

    private static readonly ContentFolder Files = new(ContentFolder.FindRoot()!);

    public SampleTextTests()
    {
        Asset.AddSource(Files);
        Asset.LoadsAtOnce = true;
        Norv.Services.GData.Instance = new();
    }

    public static TheoryData<string> Sampled =>
        [.. Files.Files.Where(file => file.Extension == ".xml" && !file.Key.Contains("setting/tw/") && Shot.HasSample(file.Path)).Select(file => file.Path)];

    [Theory]
    [MemberData(nameof(Sampled))]
    public void NoTextIsCutOrOverlapsAnother(string layout)
    {
        var problems = Shot.Check(layout, Rest);
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    public override void Dispose()
    {
        Asset.RemoveSource(Files);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
