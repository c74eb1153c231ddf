using Vyr.Engine;
using Vyr.Tutorial;

namespace Vyr.Hub;

// A window that was opened from the room or the market leads back there.
public sealed partial class MainScreen
{
    /// <summary>The longest that a window takes to slide out.</summary>
    private const float LeaveTime = 1;

    private PageSide? _origin;
    private double _returnedAt;

    /// <summary>Says that the window which has just opened belongs to a side page.</summary>
    internal void RememberPage(PageSide side) => _origin = side;

    /// <summary>The player has pressed the way back.</summary>
    public void NoteReturn() => _returnedAt = Clock.Time;

    /// <summary>Goes through a side page for somebody who was elsewhere, and won't want to come back to it.</summary>
    private bool PassThrough(PageSide side, Action? open) => Move(side, () =>
    {
        open?.Invoke();
        _origin = null;
    }, keepsReturn: false);

    private void ReturnToPage()
    {
        if (_origin is not { } side || MainScreenAnim || HaveAnotherWnd())
            return;
        _origin = null;
        // Windows also go when another page or a battle comes, and guides have ways of their own.
        if (ShownPage == null && Clock.Time - _returnedAt < LeaveTime && TutorialWnd.Instance == null && !Character.NeedTutorial)
            Move(side, null, keepsReturn: false);
    }
}
