using System.Collections;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Startup;

/// <summary>
/// The story that new players see once. Its animation calls <see cref="ShowEnd"/>; then, or when the player has enough,
/// the loading panel takes over and the story removes itself.
/// </summary>
public sealed class OpeningMainAniAll : GameComponent
{
    private const uint AskSkipString = 1005;

    [Wired] private Button SkipBtn = null!;
    [Wired] private Canvas OverlayCanvas = null!;

    private SoundManager? SoundManager;

    /// <summary>An end or a skip is under way, or the player is being asked.</summary>
    private bool Lock;

    public void ClickSkip()
    {
        if (Lock)
            return;
        Lock = true;
        Clock.Scale = 0;
        SoundManager?.PauseBgm();
        AlertYesNo.Create(OverlayCanvas.Object, AskSkipString, 0, 0, Skip, CancelSkip);
    }

    [Awaited("Opening")]
    public void ShowEnd()
    {
        if (Lock)
            return;
        Lock = true;
        StartRoutine(HandOver());
    }

    protected override void OnCreated()
    {
        SoundManager = GData.Instance.GetService<SoundManager>();
        SkipBtn.Clicked = ClickSkip;
        GameWindow.StaysAwake = true;
    }

    protected override void OnDestroyed()
    {
        Clock.Scale = 1;
        GameWindow.StaysAwake = !TitleScreen.OriSleepTimeout;
    }

    private void Skip()
    {
        Clock.Scale = 1;
        StartRoutine(HandOver());
    }

    private void CancelSkip()
    {
        Clock.Scale = 1;
        SoundManager?.UnPauseBgm();
        Lock = false;
    }

    private IEnumerator HandOver()
    {
        var overlay = Service<LoadingCanvas>();
        overlay.ShowLoading();
        overlay.SetLoad(0, 100);
        yield return Wait.Until(() => overlay.IsShowLoadEnd);
        SoundManager?.UnPauseBgm();
        Object.Destroy();
    }
}
