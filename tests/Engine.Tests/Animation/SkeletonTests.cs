/*
 * Checks skeletons on an arm of two bones with a hand at its end. Make reads the text into a
 * SkeletonView, tests play clips on numbered tracks and move the clock, and Middles stands in for
 * the painter to note where the hand was drawn. As the hand is the arm's only slot, the last thing
 * drawn is the hand.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class SkeletonTests : EngineTest
{
    /// <summary>
    /// Points are given in the figure's space, not from the bone: the hand at 200 hangs 100 beyond
    /// the elbow at 100. The text has ten lines, which NamesTheLineOfAMistake counts on.
    /// </summary>
    private const string Arm = """
        sprites Any
        bone shoulder - 0,0
        bone elbow shoulder 100,0
        slot hand elbow 200,0 open
        clip raise 1
          shoulder turn linear 0:0 1:90
        clip bend 1
          elbow turn 0:90
        clip grip 0.2
          hand show 0:fist 0.1:-
        """;

    private static readonly Sprite[] Sprites = [new("open", Picture.White, new Rect(0, 0, 1, 1)), new("fist", Picture.White, new Rect(0, 0, 1, 1))];

    private readonly Middles _painter = new();

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0.01f)]
    public void BonesCarryWhatHangsOnThemAndTracksAddUp(bool isOnCanvas, float unit)
    {
        var figure = Make(isOnCanvas);
        figure.Play(0, "raise", loops: false);
        figure.Play(1, "bend");
        // Only the elbow is turned yet, so the hand stands 100 above it.
        AssertHand(figure, new Vector2(100, 100) * unit);
        Step(40);
        // 40 steps outlast the clip of one second. The turns add up to 180 degrees: the elbow is
        // at (0, 100) and the hand 100 to its left.
        AssertHand(figure, new Vector2(-100, 100) * unit);

        // It eases out instead of jumping.
        figure.Clear(1);
        AssertHand(figure, new Vector2(-100, 100) * unit);
        Step(10);
        // With bend faded out, the arm points straight up.
        AssertHand(figure, new Vector2(0, 200) * unit);
    }

    [Fact]
    public void TellsOfEachRoundButOfAnEndOnlyOnce()
    {
        var (figure, ends) = (Make(), new List<int>());
        figure.Completed += ends.Add;
        figure.Play(0, "raise");
        figure.Seek(0, 0.5f);
        figure.Play(9, "grip", loops: false);
        Assert.Equal("fist", figure.SpriteIn("hand")!.Name);
        Step(50);
        // 50 steps are about 1.67 seconds. The grip ends at 0.2, and raise, begun at 0.5,
        // completes rounds after 0.5 and 1.5 seconds.
        Assert.Equal([9, 0, 0], ends);
        // The ended grip holds its last key, '-', which shows nothing.
        Assert.Null(figure.SpriteIn("hand"));

        figure.Play(0, "unknown");
        Assert.Equal("raise", figure.ClipOn(0));
        figure.Rest();
        Assert.Equal("open", figure.SpriteIn("hand")!.Name);
    }

    [Fact]
    public void PlaysAndDrawsWithoutGarbage()
    {
        var figure = Make();
        figure.Play(0, "raise");
        figure.Play(1, "grip");
        Assert.Equal(0, Garbage.Of(() =>
        {
            // 40 frames carry both looping clips past their ends, so starting over is measured
            // too.
            for (var frame = 0; frame < 40; frame++)
            {
                Step();
                figure.Draw(_painter);
            }
        }));
    }

    [Theory]
    [InlineData("bone hand wrist 0,0", "no bone 'wrist'")]
    [InlineData("slot ring elbow 0,0 gold", "no sprite 'gold'")]
    [InlineData("slot ring elbow 7", "no point")]
    [InlineData("clip grip", "there already")]
    [InlineData("elbow show open", "no slot 'elbow'")]
    public void NamesTheLineOfAMistake(string line, string complaint)
    {
        var error = Assert.ThrowsAny<FormatException>(() => SkeletonFile.Read("arm", $"{Arm}\n{line}", _ => Sprites));
        Assert.StartsWith("Line 11", error.Message);
        Assert.Contains(complaint, error.Message);
    }

    private static SkeletonView Make(bool isOnCanvas = true)
    {
        var parent = new SceneObject("Parent");
        // Without a canvas above it, the figure is drawn at a hundredth of the size.
        if (isOnCanvas)
            parent.Add<Canvas>();
        var figure = new SceneObject("Figure", parent).Add<SkeletonView>();
        figure.Skeleton = SkeletonFile.Read("arm", Arm, _ => Sprites);
        return figure;
    }

    private void AssertHand(SkeletonView figure, Vector2 place)
    {
        figure.Draw(_painter);
        Assert.True(Vector2.Distance(place, _painter.Last) < 0.001f, $"The hand is at {_painter.Last}.");
    }

    private sealed class Middles : Painter
    {
        public Vector2 Last { get; private set; }

        public override void Draw(Picture picture, Rect source, Rect target, Color color) => Last = target.Center;

        /// <summary>
        /// Corners 0 and 2 lie opposite each other, so halfway between them is the middle, however
        /// the picture is turned.
        /// </summary>
        public override void Draw(Picture picture, ReadOnlySpan<Vertex> corners) => Last = (corners[0].Place + corners[2].Place) / 2;
    }
}
