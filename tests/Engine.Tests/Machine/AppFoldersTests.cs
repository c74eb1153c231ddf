/*
 * Checks that on Linux the data folder follows XDG_DATA_HOME even when the folder named there does
 * not exist.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class AppFoldersTests
{
    private const string SystemFolder = "XDG_DATA_HOME";

    [Fact]
    public void APlayersFirstProgramKeepsItsDataAtHomeToo()
    {
        // Other systems make the folder with the account.
        if (!OperatingSystem.IsLinux())
            return;
        var before = Environment.GetEnvironmentVariable(SystemFolder);
        try
        {
            Environment.SetEnvironmentVariable(SystemFolder, "/nobody/was/here");
            Assert.Equal("/nobody/was/here/Vyr", AppFolders.Standard);
        }
        finally
        {
            // The variable belongs to the whole process, so later tests would see the changed
            // value without this.
            Environment.SetEnvironmentVariable(SystemFolder, before);
        }
    }
}
