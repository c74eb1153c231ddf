using Vyr.Engine;

namespace BattleSpace;

/// <summary>The sign of a buff; it pulses in its last turn.</summary>
public sealed class BuffIcon : Component
{
    [Wired(".")] private Image _picture = null!;
    [Wired(".")] private TweenAlpha _pulse = null!;

    public void Show(Sprite? sign, bool isEnding)
    {
        _picture.Show(sign);
        _pulse.ResetToPlay();
        _pulse.Enabled = isEnding;
    }
}
