/*
 * Fills one sticker cell. SetData assigns the click handler rather than adding to it, so a
 * refilled cell reports only its latest sticker.
 */
using Vyr.Engine;

namespace ChatSpace;

/// <summary>One sticker to choose.</summary>
public sealed class ChatPicObj : Component
{
    [Wired(".")] private Button Button = null!;
    [Wired] private Image Pic = null!;

    public void SetData(Sprite sticker, Action<Sprite> chosen)
    {
        Pic.Sprite = sticker;
        Button.Clicked = () => chosen(sticker);
    }
}
