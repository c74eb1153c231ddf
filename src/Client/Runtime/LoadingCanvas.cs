namespace Vyr.Runtime;

/// <summary>The global loading overlay.</summary>
public class LoadingCanvas
{
    public virtual void SetConnecting(bool connecting)
    {
    }
}
