/*
 * Shows a title or hero card for the current step and calls GoOn when the card has had its time.
 * CheckHaveTitle and CheckHaveHeroShow look up the step's line; without one they return false
 * before touching the card, otherwise they fill it and start its routine. The title closes by
 * itself, while the hero card ends through ClickCloseShowHero, after a wait or earlier.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Story;

// The two cards that fill the screen for a while and then lead on: a chapter's title, and a hero's introduction.
public sealed partial class DialogWnd
{
    private const float PlainTitleTime = 3;
    private const float TitleTime = 2;
    private const float HeroShowBeat = 0.35f;
    private const float HeroShowTime = 5;

    [Wired] public SceneObject TitleArea = null!;
    [Wired] public Text MainTitleText = null!;
    [Wired] public Text SubTitleText = null!;
    [Wired("TitleActionArea")] private TweenScale TitleZoom = null!;
    [Wired("TitleActionArea")] private TweenAlpha TitleFade = null!;

    [Wired] public SceneObject HeroShowArea = null!;
    [Wired] public CommonHeroPicSet HeroPicSet = null!;
    [Wired] public Text HeroName = null!;
    [Wired] public Text HeroOtherName = null!;
    [Wired] public Text HeroDesc = null!;
    [Wired] private BackendAnim BackendAnimObj = null!;
    [Wired("HeroShowPic")] private TweenAlpha HeroShowPicTwnA = null!;
    [Wired("HeroShowPic")] private TweenPosition HeroShowPicTwnP = null!;
    [Wired("HeroShowDesc")] private TweenAlpha HeroShowDescTwnA = null!;
    [Wired("HeroShowDesc")] private TweenPosition HeroShowDescTwnP = null!;
    [Wired] private Button HeroShowCloseBtn = null!;

    private UITweener[] MainTweens => [HeroShowPicTwnA, HeroShowPicTwnP, HeroShowDescTwnA, HeroShowDescTwnP];

    /// <summary>Shows the title card, at rest.</summary>
    public void ShowTitle(DialogSetting line)
    {
        TitleArea.Active = true;
        (MainTitleText.Content, SubTitleText.Content) = (line.Content, line.TalkName);
        // An earlier step's tween may have left another size or opacity; DoTitleAction starts its
        // own only after this.
        TitleZoom.StopAt(Vector3.One);
        TitleFade.StopAt(1);
    }

    /// <summary>Shows the hero's card.</summary>
    public void ShowHero(DialogInfo step, DialogSetting line)
    {
        HeroShowArea.Active = true;
        var hero = Settings.Heros.Find(step.uShowHeroId);
        // A hero that is not found hides the picture and leaves the name empty, but the line's
        // texts still show.
        HeroPicSet.Object.Active = hero != null;
        (HeroName.Content, HeroOtherName.Content, HeroDesc.Content) = (hero?.FullName ?? "", line.TalkName, line.Content);
        if (hero == null)
            return;
        // Pictures without a place for the face, or with a very distant one, are drawn larger than the others.
        var (lift, scale) = hero.FacePicOffsetX is 0 or > 900 ? (-230, 0.7f) : (-110, 1);
        // An offset of 0 or 950 gives a lift of -230 at scale 0.7, one of 400 gives -110 at scale
        // 1.
        HeroPicSet.Object.LocalPosition = new Vector3(hero.PicOffsetX, lift, 0);
        HeroPicSet.Object.LocalScale = new Vector3(scale, scale, 1);
        HeroPicSet.SetPic(hero, (ExpressionType)step.cShowHeroExpression);
        // A figure that is there already would keep its face.
        HeroPicSet.SetExpression((ExpressionType)step.cShowHeroExpression);
    }

    /// <summary>
    /// True means that the card has taken over the step, and that its routine will call GoOn.
    /// </summary>
    private bool CheckHaveTitle()
    {
        if (FindLine(PlayingInfo.uTitleSettingId, nameof(CheckHaveTitle)) is not { } line)
            return false;
        CloseTexts();
        ShowTitle(line);
        StartRoutine(DoTitleAction());
        return true;
    }

    /// <summary>
    /// Holds the card for 3 seconds without an entrance, 2 with the zoom, and 2 plus the fade's
    /// duration with the fade, which runs back at the end. Any other type gives it a single frame.
    /// </summary>
    private IEnumerator DoTitleAction()
    {
        switch ((InType)PlayingInfo.cInType)
        {
            case InType.None:
                yield return Wait.Seconds(PlainTitleTime);
                break;
            case InType.MoveIn:
                TitleZoom.ResetToPlay();
                yield return Wait.Seconds(TitleTime);
                break;
            case InType.AlphaIn:
                TitleFade.ResetToPlay();
                yield return Wait.Seconds(TitleTime);
                TitleFade.ResetToPlay(false);
                yield return Wait.Seconds(TitleFade.duration);
                break;
            default:
                yield return null;
                break;
        }

        TitleArea.Active = false;
        GoOn();
    }

    private bool CheckHaveHeroShow()
    {
        if (FindLine(PlayingInfo.uShowHeroTalkId, nameof(CheckHaveHeroShow)) is not { } line)
            return false;
        CloseTexts();
        ShowHero(PlayingInfo, line);
        StartRoutine(DoHeroShowAction());
        return true;
    }

    private IEnumerator DoHeroShowAction()
    {
        // ShowHero has already switched the area on, so both parts are made invisible until their
        // tweens start one beat later.
        HeroShowPicTwnA.StopAt(0);
        HeroShowDescTwnA.StopAt(0);
        BackendAnimObj.PlayAnim(true);
        yield return Wait.Seconds(HeroShowBeat);
        Array.ForEach(MainTweens, tween => tween.ResetToPlay());
        yield return Wait.Seconds(HeroShowBeat);
        HeroShowCloseBtn.Object.Active = true;
        yield return Wait.Seconds(HeroShowTime);
        // Reached 5.7 seconds after the start (0.35 + 0.35 + 5) unless the card was closed sooner.
        // It stops this routine too, so no step may follow it.
        ClickCloseShowHero();
    }

    private void ClickCloseShowHero()
    {
        if (ReadyToSkip)
            return;
        // Without this, the waiting DoHeroShowAction would close the card a second time, and GoOn
        // would run twice.
        StopRoutines();
        StartRoutine(CloseHeroShowAction());
    }

    private IEnumerator CloseHeroShowAction()
    {
        // Hidden first, so that no second click restarts the closing.
        HeroShowCloseBtn.Object.Active = false;
        Array.ForEach(MainTweens, tween => tween.ResetToPlay(false));
        yield return Wait.Seconds(HeroShowBeat);
        BackendAnimObj.PlayAnim(false);
        yield return Wait.Seconds(HeroShowBeat);
        HeroShowArea.Active = false;
        GoOn();
    }
}
