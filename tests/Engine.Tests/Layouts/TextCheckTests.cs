/*
 * Places two texts in a window and checks which problem TextCheck reports for the second as its
 * position and width change.
 */
using Engine.Tests.Controls;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class TextCheckTests : ControlTest
{
    [Theory]
    [InlineData(0, 100, 300, "")]
    [InlineData(20, 4, 300, "overlaps 'Harbour'")]
    [InlineData(0, 100, 40, "does not fit into its box")]
    [InlineData(630, 100, 300, "is cut by the screen's edge")]
    public void TextsThatCannotBeReadAreNamed(float x, float y, float width, string problem)
    {
        Write("Harbour", Add("First", 0, 0, 300, 40));
        Write("Lamplighter", Add("Second", x, y, width, 40));
        Step();
        var problems = TextCheck.Run();
        // An empty problem stands for no findings. Assert.All passes on an empty list, so in that
        // case this count is what does the checking.
        Assert.Equal(problem == "" ? 0 : 1, problems.Count);
        Assert.All(problems, found => Assert.StartsWith($"'Lamplighter' (Window/Second) {problem}", found));
    }

    private static void Write(string words, SceneObject place)
    {
        var text = place.Add<Text>();
        (text.Content, text.FontSize, text.Align) = (words, 24, TextAlign.Center);
    }
}
