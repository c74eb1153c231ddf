namespace Vyr.Runtime;

/// <summary>The global loading overlay.</summary>
public class LoadingCanvas
{
    /// <summary>Shows or hides the connecting indicator; with a time-out it ends by itself when no reply comes.</summary>
    public static void SetConnecting(bool show, bool timeoutProcess = false) =>
        GData.Instance.GetService<LoadingCanvas>()?.SetConnectingObj(show, timeoutProcess);

    public virtual void SetConnectingObj(bool show, bool timeoutProcess)
    {
    }
}
