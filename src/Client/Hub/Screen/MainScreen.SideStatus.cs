/*
 * Moves the screen from an open side page to the map or to the opposite side page. Begin sets the
 * pages up for a drag, Follow shifts them with it, then Go slides on to the target or Return
 * slides back. Go closes the page at once, but the next status is installed through Screen.Arrive
 * only when the slide has ended.
 */
using Vyr.Engine;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
    /// <summary>The room or the secret area is shown: its own side leads back to the map, the other on to the other page.</summary>
    private sealed class SideStatus(MainScreen screen, SidePage page) : PageStatus(screen)
    {
        /// <summary>
        /// The sides are numbers of opposite sign, so negation gives the page across the map.
        /// </summary>
        private SidePage Other => PageAt((PageSide)(-(int)page.Side));

        public SidePage Page => page;

        protected override void Begin(PageSide side)
        {
            page.X = 0;
            if (side == page.Side)
                Screen.ShowMap();
            else
                Other.X = Other.Hidden;
        }

        protected override void Follow(PageSide side, float way, PointerEvent e)
        {
            // Pulled towards the middle of the page, it stays; the way out is counted from there.
            if (way * (int)page.Side > 0)
            {
                Screen.BeginDragPosition = e.Position;
                return;
            }

            // Both pages shift by the same amount: with Hidden at 1000 and way at 200 they stand
            // at -200 and 800, still 1000 apart.
            page.X = -way;
            if (side != page.Side)
                Other.X = Other.Hidden - way;
        }

        protected override void Go(PageSide side, float way, Action? arrived)
        {
            Screen.LeavePage();
            page.Close();
            if (side == page.Side)
            {
                Screen.ShowMap();
                page.Slide(-way, page.Hidden, () => ArriveAtMap(arrived));
                return;
            }

            Raise(Other);
            page.Slide(-way, page.Hidden);
            Other.Slide(Other.Hidden - way, Other.Shown, () => ArriveAtOther(arrived));
        }

        protected override void Return(PageSide side, float way)
        {
            if (side != page.Side)
                Other.Slide(Other.Hidden - way, Other.Hidden);
            // The flag falls only when the page is back in place; until then ReturnToPage starts
            // no move.
            page.Slide(-way, page.Shown, () => Screen.MainScreenAnim = false);
            Screen.ShowMap();
        }

        private void ArriveAtMap(Action? arrived)
        {
            if (Screen.MapScreen is { } map)
            {
                map.m_MapLock = false;
                map.CheckMapEffect();
                map.MoveCameraToHeroAndShowHero();
            }

            Screen.Arrive(new MapStatus(Screen), arrived);
        }

        private void ArriveAtOther(Action? arrived)
        {
            Other.Open();
            Screen.ShowMap();
            Screen.Arrive(new SideStatus(Screen, Other), arrived);
        }
    }
}
