/*
 * Shows one sticker and passes it to OnClickMsgPic when clicked; SetData replaces both picture and
 * handler.
 */
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A sticker to choose.</summary>
public sealed class MsgPicObj : Component
{
    [Wired(".")] private Button Btn = null!;
    [Wired] private Image Pic = null!;

    public Action<Sprite>? OnClickMsgPic { get; set; }

    public void SetData(Sprite sticker)
    {
        Pic.Sprite = sticker;
        Btn.Clicked = () => OnClickMsgPic?.Invoke(sticker);
    }
}
