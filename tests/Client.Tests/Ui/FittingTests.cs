/*
 * Checks the canvas size for a screen and the room a window gets in it.
 */
using System.Numerics;
using Vyr.Ui;

namespace Client.Tests.Ui;

public class FittingTests
{
    [Theory]
    [InlineData(1920, 1080, 1280, 720, 1280, 720)]
    [InlineData(2340, 1080, 1560, 720, 1500, 720)]
    [InlineData(2000, 1000, 1440, 720, 1440, 720)]
    [InlineData(1024, 768, 1280, 960, 1280, 960)]
    [InlineData(1080, 1080, 1280, 1280, 1280, 960)]
    public void KnowsHowMuchRoomWindowsHave(int width, int height, int fullWidth, int fullHeight, int limitWidth, int limitHeight)
    {
        // The scale is the smaller of width / 1280 and height / 720: 2340x1080 gives 1.5, so
        // 1560x720. LimitOf then caps at 1500x960.
        var full = UGUIExtScreenManager.FullSizeOf(new Vector2(width, height));
        Assert.Equal(new Vector2(fullWidth, fullHeight), full);
        Assert.Equal(new Vector2(limitWidth, limitHeight), UGUIExtScreenManager.LimitOf(full));
    }
}
