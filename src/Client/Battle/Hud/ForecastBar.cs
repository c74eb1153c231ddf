using Vyr.Engine;
using Vyr.Ui.Tweens;

namespace BattleSpace;

/// <summary>A bar of hit points on which the part blinks that is about to be lost or gained.</summary>
public sealed class ForecastBar : Component
{
    [Wired] private Image HPBar = null!;
    [Wired] private Image HPBarflicker = null!;
    [Wired] private Image HPBarflickerBase = null!;
    [Wired("HPBarflicker")] private TweenAlpha _blink = null!;

    public Sprite? Sprite
    {
        get => HPBar.Sprite;
        set => HPBar.Sprite = HPBarflickerBase.Sprite = value;
    }

    public void Show(int now, int after, int most)
    {
        HPBar.FillAmount = (float)Math.Min(now, after) / Math.Max(1, most);
        HPBarflicker.FillAmount = HPBarflickerBase.FillAmount = (float)Math.Max(now, after) / Math.Max(1, most);
        _blink.Enabled = true;
    }
}
