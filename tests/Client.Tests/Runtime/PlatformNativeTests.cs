/*
 * Reads a value from a property list in a temporary folder, once with a key that exists and once
 * with one that doesn't. The shipped folder is static, so it is put back whatever happens.
 */
using Engine.Tests;
using Vyr.Engine;
using static Vyr.Runtime.PlatformNative.IosPlistUtility;

namespace Client.Tests.Runtime;

public sealed class PlatformNativeTests : EngineTest
{
    [Fact]
    public void APropertyListIsReadFromAboveTheDataFolder()
    {
        var (shipped, folder) = (AppFolders.Shipped, Directory.CreateTempSubdirectory("plist").FullName);
        try
        {
            AppFolders.Shipped = folder + "/data";
            // The type definition named here doesn't exist, so reading must not depend on it. The
            // inner Id comes first and must not be taken for the outer one.
            File.WriteAllText(Path.Combine(folder, "Info.plist"), """
                <!DOCTYPE plist SYSTEM "absent.dtd">
                <plist><dict><key>Inner</key><dict><key>Id</key><string>no</string></dict><key>Id</key><string>42</string></dict></plist>
                """);
            // Tuple parts are evaluated from left to right, so value is already set when it is
            // read.
            Assert.Equal((true, "42"), (TryReadPlistStringValue(out var value, "Id", "Info.plist"), value));
            Assert.False(TryReadPlistStringValue(out value, "Other", "Info.plist"));
            Assert.StartsWith("(Error 'Other'@'Info.plist': ", value);
            Assert.Single(Errors);
            Errors.Clear();
        }
        finally
        {
            AppFolders.Shipped = shipped;
            Directory.Delete(folder, true);
        }
    }
}
