using System.Runtime.CompilerServices;
using Engine.Tests;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools;

namespace Client.Tests.Content;

public sealed class SampleCheckTests : EngineTest
{
    /// <summary>With layouts that bind and find what they name.</summary>
    [Fact]
    public void TheBuildComplainsOfNothingInTheSample()
    {
        // Makes the game's components known even if no other test has touched them yet.
        RuntimeHelpers.RunModuleConstructor(typeof(LoadingCanvas).Module.ModuleHandle);
        var content = new ContentFolder(SampleData.Content);
        var names = new NamedAssets(content);
        Asset.AddSource(content);
        Asset.AddSource(names);
        try
        {
            var check = new ContentCheck(content, SampleData.Settings);

            Assert.Empty(check.FindMistakes());
            Assert.Empty(check.FindLacks());
        }
        finally
        {
            Asset.RemoveSource(names);
            Asset.RemoveSource(content);
        }
    }
}
