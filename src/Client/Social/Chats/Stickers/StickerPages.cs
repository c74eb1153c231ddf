using System.Numerics;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace ChatSpace;

/// <summary>All stickers, to send one with a click. Their pages form a ring, which is swiped or turned by its dots.</summary>
/// <remarks>Chat and guild board share it; their layouts say how many fit on a page.</remarks>
public sealed class StickerPages : Component
{
    /// <summary>Design units in a second.</summary>
    private const float TwnSpeed = 1000;

    /// <summary>The page before, the page that is shown and the next one.</summary>
    [Wired] private ChatPicPage[] Views = null!;

    [Wired] private PointerEvents Swipe = null!;
    [Wired] private TweenPosition Pages = null!;
    [Wired] private TabBox Dots = null!;
    [Wired] private Template PageDot = null!;

    private Sprite[][] _pages = [];
    private int _page;

    public int StickersInPage { get; set; }

    /// <summary>Gets the name of the chosen sticker.</summary>
    public Action<string>? Chosen { get; set; }

    private float PageWidth => Swipe.Object.Box!.Size.X;

    protected override void OnStart()
    {
        _pages = [.. Asset.LoadAll<Sprite>(ChatSelectChatPic.Folder).Chunk(StickersInPage)];
        for (var i = 0; i < _pages.Length; i++)
            PageDot.Copy<TabBtn>().Init("", i, Dots);
        foreach (var (place, view) in Views.Index())
            view.Object.LocalPosition = Vector3.UnitX * (place - 1) * PageWidth;
        Dots.OnClickTab += tab => ShowPage(tab.m_nIndex);
        (Swipe.Dragged, Swipe.DragEnded) = (Follow, Settle);
        ShowPage(0);
    }

    // It may have been closed in the middle of a swipe.
    protected override void OnEnabled() => Shift(0);

    private float PullOf(PointerEvent drag) => _pages.Length > 1 ? Math.Clamp(drag.Position.X - drag.PressPosition.X, -PageWidth, PageWidth) : 0;

    private void Follow(PointerEvent drag) => Shift(PullOf(drag));

    private void Shift(float x)
    {
        Pages.Enabled = false;
        Pages.value = Vector3.UnitX * x;
    }

    private void Settle(PointerEvent drag)
    {
        var pull = PullOf(drag);
        if (Math.Abs(pull) >= PageWidth / 2)
        {
            // The neighbour becomes the middle page, in the place where it is seen.
            ShowPage(_page - Math.Sign(pull));
            pull -= Math.Sign(pull) * PageWidth;
        }

        Pages.PlayOnce(Vector3.UnitX * pull, Vector3.Zero, Math.Abs(pull) / TwnSpeed);
    }

    private void ShowPage(int index)
    {
        if (_pages.Length == 0)
            return;
        _page = InRing(index);
        Dots.SetSelect(_page);
        foreach (var (place, view) in Views.Index())
            view.SetData(_pages[InRing(_page + place - 1)], sticker => Chosen?.Invoke(sticker.Name));
    }

    private int InRing(int index) => (index + _pages.Length) % _pages.Length;
}
