using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle.Timelines;

/// <summary>Timelines that a test writes itself, played on a real stage.</summary>
public abstract class ShowTest : StageTest
{
    private SampleAction? _action;

    private protected SampleAction Action => _action ??= new SampleAction(Facing);

    /// <summary>Set it before <see cref="Action"/> is used.</summary>
    protected MoveDirect Facing { get; set; } = MoveDirect.LEFT;

    /// <summary>Starts a timeline with one track of these clips; it stands at the time 0 afterwards.</summary>
    private protected TimeLineEditor Play(string clips, SampleAction.Outcome outcome = SampleAction.Outcome.Hit)
    {
        var text = $"<timeline><TimeLineEditor/><template name='dot'><object/></template><track>{clips}</track></timeline>";
        var show = Action.Cast(new LayoutTemplate("Test.xml", "Test", text), outcome);
        show.Play();
        Step();
        return show;
    }

    protected static void Pass(float seconds) => Step(1, seconds);

    protected static void AssertNear(System.Numerics.Vector3 expected, System.Numerics.Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.001f, $"{actual} should be {expected}");
}
