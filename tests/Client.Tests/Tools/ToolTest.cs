namespace Client.Tests.Tools;

/// <summary>A tool at work on a copy of the content.</summary>
public abstract class ToolTest : FlowTest
{
    protected ToolTest() => Files = new ContentCopy();

    protected ContentCopy Files { get; }

    protected override void Release()
    {
        Files.Dispose();
        base.Release();
    }
}
