/*
 * Turns the pages of the war map by sliding the background, then lets the hero run to the new
 * page's leftmost point. CreatePages sets the starting page without a slide. Turn changes m_Page
 * and starts ChangePageAni through Animate, which keeps the map busy until the hero has arrived.
 * PagePosition and the buttons are derived from m_Page, so it must change before they are read.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

// The map is three screens wide. The layout says how many of them players may turn to.
public sealed partial class GuildWarMapWnd
{
    private const uint PageString = 4334;
    private const float TurnTime = 0.5f;
    private const float RunTime = 0.75f;

    // Where the hero runs in from after a turn forward and back, seen from the middle of the screen.
    private static readonly Vector3 m_SdRunFrom1 = new(-750, 450, -10);
    private static readonly Vector3 m_SdRunFrom2 = new(0, 450, -10);

    /// <summary>
    /// Both limits are inclusive. While they are equal, neither button shows and Turn does nothing.
    /// </summary>
    public int MinPage = 1;
    public int MaxPage = 1;

    /// <summary>One page, scaled to cover the screen.</summary>
    [Wired] private Box BgRect = null!;

    [Wired("BgArea")] private TweenPosition BgAreaTwnP = null!;
    [Wired] private Button LastPageBtn = null!;
    [Wired] private Button NextPageBtn = null!;
    [Wired] private Text PageVal = null!;

    private int m_Page = (int)PageType.Left;

    public enum PageType
    {
        Left = 1,
        Mid = 2,
        Right = 3,
    }

    private float PageWidth => BgRect.Size.X;

    /// <summary>
    /// The middle page lies at 0. With a page width of 1000, page 1 moves the background to 1000
    /// and page 3 to -1000.
    /// </summary>
    private Vector3 PagePosition => new(PageWidth * ((int)PageType.Mid - m_Page), 0, 0);

    /// <summary>
    /// Positions count from the middle of the whole map. With a width of 1000, -600 is left, 600 is
    /// right, and the borders at -500 and 500 belong to the middle.
    /// </summary>
    private PageType PageOf(WarStagePoint point) =>
        point.Object.LocalPosition.X < -PageWidth / 2 ? PageType.Left : point.Object.LocalPosition.X > PageWidth / 2 ? PageType.Right : PageType.Mid;

    private void CreatePages()
    {
        LastPageBtn.Clicked = () => Turn(-1);
        NextPageBtn.Clicked = () => Turn(1);
        BgAreaTwnP.StopAt(PagePosition);
        ShowPageButtons();
    }

    private void ShowPageButtons()
    {
        PageVal.Content = Settings.Format(PageString, m_Page, MaxPage);
        LastPageBtn.Object.Active = MinPage < m_Page;
        NextPageBtn.Object.Active = m_Page < MaxPage;
    }

    private void Turn(int step)
    {
        // A turn is dropped, not queued, while something moves or when it would leave the allowed
        // pages.
        if (IsBusy || m_Page + step < MinPage || m_Page + step > MaxPage)
            return;
        m_Page += step;
        Animate(ChangePageAni(step > 0));
    }

    private IEnumerator ChangePageAni(bool forward)
    {
        ShowPageButtons();
        // Starts from the background's present position and ends at the page already stored in
        // m_Page.
        BgAreaTwnP.PlayOnce(BgAreaTwnP.value, PagePosition, TurnTime);
        yield return Wait.While(() => BgAreaTwnP.IsRunning);
        // A page without points leaves the hero on the point where it stood.
        if (FindLeftmost(m_AllStagePoints.Where(point => (int)PageOf(point) == m_Page)) is not { } target)
            yield break;
        var hero = m_ImageHeroAni.Object;
        // The run's start is given relative to the page box, so the hero leaves its old point
        // first. A negative x scale mirrors it for a forward turn.
        hero.SetParent(BgRect.Object);
        hero.LocalScale = new(forward ? -0.8f : 0.8f, 0.85f, 1);
        hero.LocalPosition = forward ? m_SdRunFrom1 : m_SdRunFrom2;
        // World positions are used because the hero and its target hang under different parents.
        m_ImageHeroAni.RunTweenPosition(hero.Position, target.SdArea.Position, RunTime, 1, worldSpace: true);
        m_ImageHeroAni.SetAniState(ImageHeroAni.AniState.Move);
        yield return Wait.Seconds(RunTime);
        m_ImageHeroAni.StopTweenPosition();
        m_ImageHeroAni.SetAniState(ImageHeroAni.AniState.Wait);
        // Makes the target the hero's parent and the selected point, and undoes the mirrored
        // scale.
        PutHeroOn(target);
    }
}
