using System.Collections;
using System.Numerics;
using GameCore;
using Vyr.Engine;

namespace MapSpace;

// The stage page comes and goes: a card of the place on the left, the list on the right, the hero between them.
public sealed partial class MapWnd
{
    /// <summary>The titles of the shortcuts follow this string in the order of their modes.</summary>
    private const uint ShortCutStrings = 700;

    [Wired] private SceneObject StagePage = null!;
    [Wired] private TweenScale BlockTwnS = null!;
    [Wired] private TweenPosition LeftTwnP = null!;
    [Wired] private TweenPosition StageAreaTwnP = null!;

    private Routine? m_ShowStagePageCor;

    /// <summary>A shortcut has gone on from its areas to the stages of one.</summary>
    private bool _isAreaChosen;

    /// <summary>Something of the page can be seen.</summary>
    public bool IsStagePageShow => StagePage.Active;

    /// <summary>The page is open or opening.</summary>
    public bool IsShowStagePage
    {
        get;
        private set => MapScreen.BlockScreen = field = value;
    }

    private bool IsPageMoving => m_ShowStagePageCor is { IsRunning: true };

    private Vector3 PagePlace => (m_RemainsPoint.OrNone()?.Object ?? MapScreen.MapHeroAni.Object).Position;

    public void ClickShowStagePage(ShortCutMode mode)
    {
        if (IsBusy)
            return;
        Select(mode, null);
        OpenPage();
    }

    /// <summary>Does nothing, nor what is to follow, while the page is on its way.</summary>
    public void ShowStagePage(bool forward, Action? endAction = null)
    {
        if (!IsPageMoving)
            MovePage(forward ? SlideIn() : SlideOut(), endAction);
    }

    /// <summary>Closes the page, whatever it is doing, and ends when it is gone.</summary>
    public IEnumerator CloseStagePage()
    {
        yield return Wait.While(() => IsPageMoving);
        if (IsStagePageShow)
            ShowStagePage(false);
        yield return Wait.While(() => IsPageMoving);
    }

    public void ClickOnReturn()
    {
        if (!IsShowStagePage)
            return;
        if (IsBusy)
        {
            // The bar runs an action once, and this press did not count.
            Bar?.SetReturnAction(ClickOnReturn);
            return;
        }

        SetLock(true);
        ShowStagePage(false, () => SetLock(false));
    }

    /// <summary>Puts the page away at once.</summary>
    public void ResetShowStagePageAni()
    {
        m_ShowStagePageCor?.Stop();
        IsShowStagePage = StagePage.Active = false;
        MapScreen.MoveCameraToHero();
        CheckTopBarBtn(true);
    }

    private static IEnumerator Slide(UITweener panel, bool forward)
    {
        panel.Object.Active = true;
        panel.ResetToPlay(forward);
        yield return Wait.While(() => panel.IsRunning);
    }

    private static void TakeBar(string title, Action back)
    {
        Bar?.WindowTitle.Content = title;
        Bar?.SetReturnAction(back);
        Bar?.ShowReturnBtn(true);
    }

    private void OpenPage()
    {
        SetLock(true);
        Hub?.ShowMapMoveArea(false);
        ShowStagePage(true, () => SetLock(false));
    }

    private void MovePage(IEnumerator movement, Action? then = null)
    {
        m_ShowStagePageCor = StartRoutine(Run());

        IEnumerator Run()
        {
            yield return movement;
            m_ShowStagePageCor = null;
            then?.Invoke();
            CheckNextTutorial();
        }
    }

    private string GetPageTitle() => m_CutMode switch
    {
        ShortCutMode.None => m_NowClickStageArea?.Name ?? "",
        ShortCutMode.EventPoint => "",
        _ => Settings.GetString(ShortCutStrings + (uint)m_CutMode),
    };

    private IEnumerator SlideIn()
    {
        IsShowStagePage = StagePage.Active = true;
        MapScreen.LookAt(PagePlace + new Vector3(560 / Screen.Size.X, 0.1f, 0), BlockTwnS.duration, checksBorder: false);
        CheckTopBarBtn(false);
        _isAreaChosen = false;
        var hasList = UpdateData();
        LeftTwnP.Object.Active = StageAreaTwnP.Object.Active = false;
        BlockTwnS.ResetToPlay();
        yield return Wait.Seconds(BlockTwnS.duration / 2);
        TakeBar(GetPageTitle(), ClickOnReturn);
        var left = StartRoutine(Slide(LeftTwnP, true));
        yield return hasList ? Slide(StageAreaTwnP, true) : left;
    }

    private IEnumerator SlideOut()
    {
        IsShowStagePage = false;
        LeftTwnP.ResetToPlay(false);
        StageAreaTwnP.ResetToPlay(false);
        Bar?.WindowTitle.Content = "";
        Bar?.SetReturnAction(null);
        Bar?.ShowReturnBtn(false);
        MapScreen.LookAt(PagePlace, BlockTwnS.duration, checksBorder: false);
        yield return Wait.Seconds(StageAreaTwnP.duration / 2);
        yield return Slide(BlockTwnS, false);
        StagePage.Active = false;
        Hub?.ShowMapMoveArea(true);
        CheckTopBarBtn(true);
    }

    /// <summary>From a shortcut's areas to the stages of one.</summary>
    private IEnumerator SlideToStages()
    {
        yield return Slide(StageAreaTwnP, false);
        _isAreaChosen = true;
        UpdateData();
        TakeBar(m_NowClickStageArea!.Name, BackToAreas);
        yield return Slide(StageAreaTwnP, true);
    }

    private void BackToAreas()
    {
        if (IsPageMoving)
            Bar?.SetReturnAction(BackToAreas);
        else
            MovePage(SlideToAreas());
    }

    private IEnumerator SlideToAreas()
    {
        LeftTwnP.ResetToPlay(false);
        yield return Slide(StageAreaTwnP, false);
        _isAreaChosen = false;
        UpdateData();
        TakeBar(GetPageTitle(), ClickOnReturn);
        LeftTwnP.ResetToPlay();
        yield return Slide(StageAreaTwnP, true);
    }
}
