/*
 * Handles paging while the map is shown. PageStatus calls Begin and Follow during a drag, then Go
 * or Return at its end; a press on a button comes straight to Go with a way of 0. Go ends in
 * Arrive, which readies the page and the map behind it and hands over to a SideStatus.
 */
using Vyr.Engine;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
    /// <summary>The map is shown; pages come in from both sides.</summary>
    private sealed class MapStatus(MainScreen screen) : PageStatus(screen)
    {
        protected override bool MayDrag(PageSide side) => !Screen.CheckrefershTime() && base.MayDrag(side);

        protected override void Begin(PageSide side)
        {
            Raise(PageAt(side));
            PageAt(side).X = PageAt(side).Hidden;
            ShowMapButtons(false);
        }

        protected override void Follow(PageSide side, float way, PointerEvent e)
        {
            var page = PageAt(side);
            // The two sides are opposite numbers, so a pull toward the map counts as positive on
            // either. On a page 900 wide, 0 to 900 moves it; outside that it keeps its last place.
            if (way * (int)side >= 0 && way * (int)side <= page.Width)
                page.X = page.Hidden - way;
        }

        protected override void Go(PageSide side, float way, Action? arrived)
        {
            var page = PageAt(side);
            Raise(page);
            Screen.LeavePage();
            Screen.MapShield.Active = true;
            ShowMapButtons(false);
            page.Slide(page.Hidden - way, page.Shown, () => Arrive(page, arrived));
        }

        protected override void Return(PageSide side, float way)
        {
            var page = PageAt(side);
            page.Slide(page.Hidden - way, page.Hidden, () =>
            {
                ShowMapButtons(!Screen.HaveAnotherWnd());
                Screen.MainScreenAnim = false;
            });
        }

        private void Arrive(SidePage page, Action? arrived)
        {
            Screen.MapShield.Active = false;
            // Has to come before Screen.Arrive, which shows the map's buttons only if no other
            // window is left over the map.
            Screen.CloseMapWindows();
            page.Open();
            if (Screen.MapScreen is { } map)
            {
                map.m_MapLock = true;
                Screen.ShowMap();
                if (map.m_bHistroyMode)
                    map.SetToHistoryMode(false);
                map.ShowHero(false);
                map.ShowMediumArea(false);
            }

            Screen.Arrive(new SideStatus(Screen, page), arrived);
        }

        private static void ShowMapButtons(bool show) => TopStatusBar.Instance.OrNone()?.ShowMapButtons(show);
    }
}
