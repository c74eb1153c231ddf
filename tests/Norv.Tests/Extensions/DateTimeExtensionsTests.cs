/*
 * Checks that moving a time to a five-minute grid gives the point below, the nearest point and the
 * point above, where an exact half such as 10:07:30 goes up and a time already on the grid stays
 * put under all three.
 */
using Norv.Extensions;

namespace Norv.Tests.Extensions;

public class DateTimeExtensionsTests
{
    [Theory]
    [InlineData("10:07:31", "10:05:00", "10:10:00", "10:10:00")]
    [InlineData("10:07:30", "10:05:00", "10:10:00", "10:10:00")]
    [InlineData("10:07:29", "10:05:00", "10:05:00", "10:10:00")]
    [InlineData("10:05:00", "10:05:00", "10:05:00", "10:05:00")]
    public void Times_are_moved_to_the_grid(string time, string floor, string round, string ceiling)
    {
        var day = new DateTime(2024, 3, 5);
        var grid = TimeSpan.FromMinutes(5);
        var value = day + TimeSpan.Parse(time);
        Assert.Equal(
            [day + TimeSpan.Parse(floor), day + TimeSpan.Parse(round), day + TimeSpan.Parse(ceiling)],
            [value.Floor(grid), value.Round(grid), value.Ceiling(grid)]);
    }
}
