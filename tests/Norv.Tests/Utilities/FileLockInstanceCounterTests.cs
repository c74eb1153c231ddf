/*
 * Checks that instances sharing a name get the lowest free number, and that disposing one frees
 * its number while others still run.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class FileLockInstanceCounterTests
{
    [Fact]
    public void A_released_number_is_given_again()
    {
        // A new name for each run keeps other processes from holding its numbers.
        var name = "norv-" + Guid.NewGuid();
        var first = FileLockInstanceCounter.Get(name);
        using var second = FileLockInstanceCounter.Get(name);
        Assert.Equal((1, 2), (first.InstanceId, second.InstanceId));
        first.Dispose();
        using (var third = FileLockInstanceCounter.Get(name))
            Assert.Equal(1, third.InstanceId);
        second.Dispose();
        // Deleting without the recursive flag works only on an empty folder, so this also proves
        // that no lock file is left.
        Directory.Delete(Path.Combine(Path.GetTempPath(), name));
    }
}
