/*
 * Checks how colours pack into one number and come from a hue.
 */
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Ui;

public class ColorsTests
{
    [Fact]
    public void StandInOneNumber()
    {
        // 4294901760 is 0xFFFF0000, alpha first, then red: 1.5 and -1 are clamped to 1 and 0.
        Assert.Equal(4294901760, new Color(1.5f, -1, 0).ToUInt32());
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), Colors.FromUInt32(2164195328));
    }

    [Fact]
    public void AreFoundByHue()
    {
        Assert.Equal(new Color(0, 1, 0), Colors.NewColor(120f, 1, 1, 1));
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f), Colors.NewColor(0f, 0, 0.5f, 0.3f));
    }
}
