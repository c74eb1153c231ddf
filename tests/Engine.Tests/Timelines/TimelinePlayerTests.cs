/*
 * Plays small timelines written as XML and checks which calls clips and mixers get, and when. Open
 * reads a layout and copies a player from it; the frames then come from Loop.Step or, when moved
 * by hand, from Evaluate. Telling and Weighing write their calls to the static Heard, which the
 * constructor empties because xUnit makes a new instance for each test case.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class TimelinePlayerTests : EngineTest
{
    private static readonly List<string> Heard = [];

    public TimelinePlayerTests() => Heard.Clear();

    [Fact]
    public void Clips_hear_everything_in_order_and_nothing_before_the_first_frame()
    {
        var player = Open("""
            <track><Telling Word="b" Start="0.11" Duration="0.001"/><Telling Word="a" Duration="0.05"/></track>
            <track name="Group"><track><Telling Word="muted" Duration="9"/></track></track>
            <track><Telling Word="c" Start="0.02" Duration="0.1"/></track>
            """);
        player.Play();
        // Muting after Play still works, because the clips are first told of the run in the first
        // frame. The clip in the nested track is then left out altogether.
        player.RootTracks.Single(track => track.Name == "Group").Muted = true;
        Assert.Empty(Heard);

        for (var frame = 0; frame < 9; frame++)
            Loop.Step();

        // The marks are < for the start of the run, + and - for the start and end of a clip, and >
        // for the end of the run. Clips go by start time, so a comes before b although b is
        // written first. A clip as short as b still gets both + and -.
        Assert.Equal("<a <b <c +a +c -a +b -b -c a> b> c>", string.Join(' ', Heard));
        Assert.Equal((TimelineState.Stopped, 0), (player.State, player.Time));
    }

    [Fact]
    public void A_pause_ends_clips_until_it_is_over_and_destroying_stops_the_run()
    {
        var player = Open("""<track><Telling Word="a" Duration="1"/><Telling Word="late" Start="2"/></track>""");
        player.Play();
        Loop.Step();
        player.Pause();
        Loop.Step();
        // The first frame shows time 0, and the paused one adds nothing to it.
        Assert.Equal(0, player.Time);
        player.Resume();
        Loop.Step();
        player.Object.Destroy();

        // The pause ends a and resuming starts it again. The clip late never begins, yet it hears
        // the start and the end of the run.
        Assert.Equal("<a <late +a -a +a -a a> late>", string.Join(' ', Heard));
    }

    /// <summary>
    /// At 0.25 the first clip is halfway through its blend of 0.5, so its weight is 0.5. At 1 it is
    /// over and the second has just begun: an end is exclusive, a start inclusive.
    /// </summary>
    [Theory]
    [InlineData(0.25, "Page 0.5 0")]
    [InlineData(1, "Page 0 1")]
    public void Moved_by_hand_a_mixer_gets_its_binding_and_the_weights(double time, string mixed)
    {
        var player = Open("""
            <object name="Page"/>
            <track Binding="Page"><Weighing/><Telling Duration="1" Blend="0.5"/><Telling Start="1" Duration="1"/></track>
            """);
        player.IsMovedByHand = true;
        player.Play();
        Loop.Step();
        Assert.Empty(Heard);

        player.Time = time;
        player.Evaluate();

        // The clips note their own calls as well, so just the last entry is compared, which is the
        // mixer's.
        Assert.Equal(mixed, Heard[^1]);
    }

    [Theory]
    [InlineData("<track><Teling/></track>", "Teling")]
    [InlineData("<track><Telling Wort='a'/></track>", "Wort")]
    [InlineData("<track><SoundCue Clip='Sound/none'/></track>", "Sound/none")]
    [InlineData("<Telling/>", "<track>")]
    public void Mistakes_are_named_with_file_and_line(string body, string word)
    {
        var problem = Assert.Single(Layout(body).Problems).ToString();

        Assert.StartsWith("Show.xml:2:", problem);
        Assert.Contains(word, problem);
    }

    private static LayoutTemplate Layout(string body) => new("Show.xml", "Show", $"<timeline>\n{body}</timeline>");

    private static TimelinePlayer Open(string body) => Layout(body).Copy<TimelinePlayer>();

    public sealed class Telling : TimelineClip
    {
        public string Word { get; set; } = "";

        protected override void OnGraphStart() => Heard.Add("<" + Word);

        protected override void OnClipStart() => Heard.Add("+" + Word);

        protected override void OnClipEnd() => Heard.Add("-" + Word);

        protected override void OnGraphStop() => Heard.Add(Word + ">");
    }

    public sealed class Weighing : TimelineMixer
    {
        protected override void Mix(IEnumerable<TimelineClip> clips, SceneObject? binding) =>
            Heard.Add($"{binding?.Name} {string.Join(' ', clips.Select(clip => clip.Weight))}");
    }
}
