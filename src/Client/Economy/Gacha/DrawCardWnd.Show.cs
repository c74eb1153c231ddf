/*
 * Lets the summoning show drive DrawCardWnd through IDrawAniParent: the calls switch the video
 * object, the dark ground, the skip button, the animation area and the tip while the show runs,
 * and ParentOpenResult hands the draw's answer to OpenResult, so that the show needs to know
 * nothing of the window's own parts.
 */
using GameCore.DrawCardGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

// What the summoning show asks of its window.
public sealed partial class DrawCardWnd
{
    /// <summary>The dark ground between the window, the show and the results.</summary>
    [Wired("DrawCardBG")] private TweenAlpha DrawCardBGTA = null!;

    [Wired] private SceneObject ShowArea = null!;
    [Wired] private SceneObject DrawCardAnimArea = null!;
    [Wired] private Button NextPartBtn = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired("DrawCardTip")] private TweenAlpha DrawCardTipTwnA = null!;

    public void ParentSetStatus(bool status) => m_VideoObj.Active = status;

    public void ParentSetDrawCardBG(bool status) => DrawCardBGTA.Object.Active = status;

    public void ParentSetDrawCardSkipBtn(bool status) => SkipBtn.Object.Active = status;

    public void ParentSetDrawCardAnimArea(bool status) => DrawCardAnimArea.Active = status;

    public void ParentSetTipTwnA(bool forward) => DrawCardTipTwnA.ResetToPlay(forward);

    public void ParentOpenResult(M2C_DrawCard receive) => OpenResult(receive);
}
