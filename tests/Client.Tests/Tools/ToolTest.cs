namespace Client.Tests.Tools;

/// <summary>A tool at work on a copy of the content.</summary>
public abstract class ToolTest : FlowTest
{
    protected ContentCopy Files { get; } = new();

    protected override void Release()
    {
        Files.Dispose();
        base.Release();
    }
}
