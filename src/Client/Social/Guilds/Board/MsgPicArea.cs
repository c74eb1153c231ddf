using ChatSpace;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace GuildSpace;

/// <summary>The stickers, six to a page. Three views take turns, so that the pages go round without end.</summary>
public sealed class MsgPicArea : Component
{
    private const int Msg_PIC_OBJ_CNT = 6;
    private const float MsgPageWidth = 720;

    /// <summary>Those that stand left, in the middle and right now.</summary>
    [Wired] private MsgPicPage[] Views = null!;
    [Wired] private PointerEvents Carousel = null!;
    [Wired] private TabBox MsgPicTabBox = null!;
    [Wired] private Template PageTab = null!;

    private Sprite[][] _pages = [];
    private int NowMsgPicPageIndex;
    private bool _isDragged;

    public Action<Sprite>? OnClickMsgPicObj { get; set; }

    protected override void OnStart()
    {
        _pages = [.. Asset.LoadAll<Sprite>(ChatSelectChatPic.Folder).Chunk(Msg_PIC_OBJ_CNT)];
        for (var page = 0; page < _pages.Length; page++)
            PageTab.Copy<TabBtn>().Init("", page, MsgPicTabBox);
        MsgPicTabBox.OnClickTab += tab => ShowPage(tab.m_nIndex);
        foreach (var view in Views)
            view.OnClickMsgPicObj = Choose;
        if (_pages.Length > 1)
            (Carousel.Dragged, Carousel.DragEnded) = (Drag, EndDrag);
        ShowPage(0);
    }

    protected override void OnEnabled()
    {
        _isDragged = false;
        Place(0);
    }

    /// <summary>A sticker moves with the pointer, so a swipe ends on the one that it began on.</summary>
    private void Choose(Sprite sticker)
    {
        if (!_isDragged)
            OnClickMsgPicObj?.Invoke(sticker);
    }

    private void ShowPage(int page)
    {
        NowMsgPicPageIndex = Wrap(page);
        MsgPicTabBox.SetSelect(NowMsgPicPageIndex);
        foreach (var (place, view) in Views.Index())
            view.SetData(_pages.ElementAtOrDefault(Wrap(NowMsgPicPageIndex + place - 1)) ?? []);
    }

    private int Wrap(int page) => _pages.Length == 0 ? 0 : (page + _pages.Length) % _pages.Length;

    private void Place(float shift)
    {
        foreach (var (place, view) in Views.Index())
            view.StandAt(shift + (place - 1) * MsgPageWidth);
    }

    private void Drag(PointerEvent drag)
    {
        _isDragged = true;
        Place(Math.Clamp(drag.Position.X - drag.PressPosition.X, -MsgPageWidth, MsgPageWidth));
    }

    /// <summary>Half a page turns it. The view that leaves on the far side goes round to the other.</summary>
    private void EndDrag(PointerEvent drag)
    {
        _isDragged = false;
        var shift = Math.Clamp(drag.Position.X - drag.PressPosition.X, -MsgPageWidth, MsgPageWidth);
        var turn = MathF.Abs(shift) >= MsgPageWidth / 2 ? -MathF.Sign(shift) : 0;
        Views = [.. Enumerable.Range(turn + Views.Length, Views.Length).Select(place => Views[place % Views.Length])];
        ShowPage(NowMsgPicPageIndex + turn);
        foreach (var (place, view) in Views.Index())
            view.ResetToPlay(shift + (place - 1 + turn) * MsgPageWidth, (place - 1) * MsgPageWidth);
    }
}
