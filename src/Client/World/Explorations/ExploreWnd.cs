namespace ExploreSpace;

// PENDING(side)
[Window("GUI/Explore/ExploreWnd")]
public sealed class ExploreWnd : MapWindow
{
    public event Action? OnClickReturnBtn;

    public override void Close()
    {
        base.Close();
        OnClickReturnBtn?.Invoke();
    }
}
