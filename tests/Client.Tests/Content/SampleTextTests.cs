/*
 * Fills each layout with its samples, lets two seconds pass and fails if Shot reports a text
 * problem. The constructor and Dispose set and undo the shared asset state around every case.
 */
using Engine.Tests;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Content;

/// <summary>The windows as the samples of the preview fill them.</summary>
public sealed class SampleTextTests : EngineTest
{
    /// <summary>Seconds after which windows have come to rest.</summary>
    private const float Rest = 2;

    /// <summary>
    /// Static because Sampled lists the cases before an instance exists.
    /// </summary>
    private static readonly ContentFolder Files = new(ContentFolder.FindRoot()!);

    public SampleTextTests()
    {
        Asset.AddSource(Files);
        Asset.LoadsAtOnce = true;
        Norv.Services.GData.Instance = new();
    }

    public static IEnumerable<object[]> Sampled => Shot.ListSamples(Files).Select(found => new object[] { found.Sample, found.Layout });

    [Theory]
    [MemberData(nameof(Sampled))]
    public void NoTextIsCutOrOverlapsAnother(string sample, string layout)
    {
        var problems = Shot.Check(layout, sample, Rest);
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    public override void Dispose()
    {
        // Source and loading mode outlive the instance, so they are put back before the base
        // cleans up.
        Asset.RemoveSource(Files);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
