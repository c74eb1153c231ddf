/*
 * Runs LayoutCheck over the content folder, which is added as an asset source for that time and
 * removed again even if the check fails.
 */
using System.Runtime.CompilerServices;
using Vyr.Engine;
using Vyr.Runtime;

namespace Client.Tests.Content;

public sealed class LayoutCheckTests
{
    /// <summary>
    /// Paths that begin with one of these are left out of the check.
    /// </summary>
    private static readonly string[] OtherData = ["Drawings/", "Resources/setting/", "Resources/LocalSetting/"];

    [Fact]
    public void All_layouts_bind_and_find_what_they_name()
    {
        // Makes the game's components known even if no other test has touched them yet.
        RuntimeHelpers.RunModuleConstructor(typeof(LoadingCanvas).Module.ModuleHandle);
        var content = new ContentFolder(ContentRoot());
        Asset.AddSource(content);
        try
        {
            var problems = LayoutCheck.Run(content, path => !Array.Exists(OtherData, path.StartsWith));

            Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
        }
        finally
        {
            Asset.RemoveSource(content);
        }
    }

    /// <summary>
    /// The compiler fills in the path of this source file. The first step up drops the file name
    /// and the other three lead to the root, so moving the file to another depth breaks this.
    /// </summary>
    private static string ContentRoot([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "../../../../content"));
}
