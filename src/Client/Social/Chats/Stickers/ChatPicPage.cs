/*
 * Turns an array of stickers into grid cells, handing each ChatPicObj its sticker and the same
 * shared callback.
 */
using Vyr.Engine;

namespace ChatSpace;

/// <summary>One page of stickers.</summary>
public sealed class ChatPicPage : Component
{
    [Wired(".")] private CellGroup ChatPicGrid = null!;

    public void SetData(Sprite[] stickers, Action<Sprite> chosen) =>
        ChatPicGrid.Show<ChatPicObj, Sprite>(stickers, (cell, sticker) => cell.SetData(sticker, chosen));
}
