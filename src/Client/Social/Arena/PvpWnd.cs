using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace PvpSpace;

/// <summary>The monster arena: its backdrop, its way back and its part in the tutorial. All else is the page's.</summary>
[Window("GUI/Arena/PvpWnd")]
public sealed class PvpWnd : MapWindow, ITutorialHost
{
    private const uint TitleString = 8207;
    private const uint OpeningStep = 10815;

    [Wired] private TweenAlpha BGTwn = null!;
    [Wired] private MonsterPvpPage monsterPvpPage = null!;

    private bool Lock;

    /// <summary>The player has left, and the page has slid out.</summary>
    public event Action? OnClickReturnBtn;

    public static PvpWnd? Instance => WindowHost.Find<PvpWnd>();

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.Pvp;

    protected override string BarTitle => Settings.GetString(TitleString);

    public void ShowMonsterPvp()
    {
        BGTwn.ResetToPlay();
        monsterPvpPage.Object.Active = true;
    }

    public void SetTutorialEvent(TutorialSetting step) => monsterPvpPage.SetTutorialEvent(step);

    public override void Close()
    {
        if (Lock)
            return;
        if (monsterPvpPage.Lock || monsterPvpPage.TabLock)
        {
            // The press has used up the bar's way back.
            TopStatusBar.Instance?.SetReturnAction(Close);
            return;
        }
        Lock = true;
        BGTwn.ResetToPlay(false);
        monsterPvpPage.ShowAll(false, () =>
        {
            OnClickReturnBtn?.Invoke();
            base.Close();
        });
    }

    protected override void OnStart()
    {
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.MonsterPVP, TutorialId: OpeningStep or 0 } guide)
            guide.NextGuide();
    }

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);
}
