using System.Numerics;
using Vyr.Engine;

namespace Vyr.Hub;

public sealed partial class MainScreen
{
    /// <summary>What all pages have in common: a drag follows the pointer, then goes on to its end or back.</summary>
    private abstract class PageStatus(MainScreen screen) : IScrollStatus
    {
        /// <summary>The drag was refused at its start, so the rest of it does nothing.</summary>
        private bool BtnLock;

        protected MainScreen Screen { get; } = screen;

        public void OnBeginDrag(PageSide side, PointerEvent e)
        {
            BtnLock = Screen.MainScreenAnim || !MayDrag(side);
            if (BtnLock)
                return;
            if (MapWindow.IsAnyUnsaved)
            {
                // A question can't follow the pointer, so the drag counts as a press.
                BtnLock = true;
                OnDoMove(side, null);
                return;
            }

            Screen.BeginDragPosition = e.PressPosition;
            Screen.TakeMapInput(false);
            Begin(side);
        }

        public void OnDrag(PageSide side, PointerEvent e)
        {
            if (BtnLock)
                return;
            Screen.MainScreenAnim = true;
            Follow(side, Screen.BeginDragPosition.X - e.Position.X, e);
        }

        public void OnEndDrag(PageSide side, PointerEvent e)
        {
            if (BtnLock)
                return;
            var way = Screen.BeginDragPosition.X - e.Position.X;
            if (Math.Abs(way) > UISlideThreshold)
                Go(side, way, null);
            else
                Return(side, way);
        }

        public void OnDoMove(PageSide side, Action? arrived) => MapWindow.LeaveAll(() =>
        {
            // The player may have taken another way before answering.
            if (Screen.ScrollState == this && !Screen.MainScreenAnim)
                Go(side, 0, arrived);
        });

        protected virtual bool MayDrag(PageSide side) => MayOpen(side);

        protected abstract void Begin(PageSide side);

        /// <param name="way">How far the pointer is to the left of where it began.</param>
        protected abstract void Follow(PageSide side, float way, PointerEvent e);

        protected abstract void Go(PageSide side, float way, Action? arrived);

        protected abstract void Return(PageSide side, float way);

        protected SidePage PageAt(PageSide side) => side == PageSide.Left ? Screen._room : Screen._secret;

        /// <summary>A page comes in below the edge of the one on the other side, which stays in sight.</summary>
        protected void Raise(SidePage page) => page.GoBelow(PageAt((PageSide)(-(int)page.Side)));
    }
}
