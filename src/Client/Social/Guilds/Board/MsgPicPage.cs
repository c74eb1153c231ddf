/*
 * Fills a grid with stickers, hands on the chosen one, and moves the whole page either at once or
 * by a tween.
 */
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A page of stickers that slides sideways.</summary>
public sealed class MsgPicPage : Component
{
    /// <summary>Design units a second.</summary>
    private const float TwnSpeed = 1000;

    [Wired(".")] private TweenPosition TwnP = null!;
    [Wired] private CellGroup MsgPicGrid = null!;

    public Action<Sprite>? OnClickMsgPicObj { get; set; }

    public void SetData(Sprite[] stickers) => MsgPicGrid.Show<MsgPicObj, Sprite>(stickers, (cell, sticker) =>
    {
        cell.SetData(sticker);
        cell.OnClickMsgPic = chosen => OnClickMsgPicObj?.Invoke(chosen);
    });

    public void StandAt(float x)
    {
        // A tween still running would overwrite the position set next.
        TwnP.Enabled = false;
        TwnP.value = new(x, 0, 0);
    }

    /// <summary>
    /// Speed is constant, so the time follows the distance: from 360 to 0 takes 0.36 seconds.
    /// </summary>
    public void ResetToPlay(float from, float to)
    {
        (TwnP.from, TwnP.to, TwnP.duration) = (new(from, 0, 0), new(to, 0, 0), MathF.Abs(to - from) / TwnSpeed);
        TwnP.ResetToPlay();
    }
}
