/*
 * Checks how often a held control acts.
 */
using Engine.Tests.Controls;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace Client.Tests.Ui;

public sealed class RepeatPressTests : ControlTest
{
    [Theory]
    [InlineData(3, true, 1)]
    [InlineData(15, true, 1)]
    [InlineData(15, false, 1)]
    [InlineData(30, true, 3)]
    [InlineData(30, false, 1)]
    public void EveryPressActsAndOnlyALongOneGoesOn(int frames, bool mayGoOn, int expected)
    {
        var acts = 0;
        var thing = Add("control", 0, 0, 100, 100);
        thing.Add<TouchArea>();
        thing.Add<Button>();
        // The first act belongs to the press itself and does not ask the condition. Repeats begin
        // somewhere after frame 15, and by frame 30 two have been added; the release adds none.
        thing.Add<RepeatPressEventTrigger>().Repeat(() => acts++, () => mayGoOn);
        Press(0, 0);
        Step(frames);
        Release();
        Assert.Equal(expected, acts);
    }
}
