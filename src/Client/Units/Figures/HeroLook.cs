using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>
/// How a hero looks at large: a skeletal figure or a picture in layers that wears an expression, blinks and talks.
/// Portraits, talks and the heroes who answer a touch all show theirs through it; they load and place it.
/// </summary>
public sealed partial class HeroLook : Component
{
    private const int LongPausePercent = 75;

    /// <summary>For who is there but has not the word.</summary>
    public static readonly Color ListenerGrey = new(0.6f, 0.6f, 0.6f);

    private Color _color = Color.White;
    private bool _talks;
    private bool _blinks = true;
    private float _untilBlink = OpenEyeTime();
    private Image[] _layers = [];

    /// <summary>Lies on whichever form is shown.</summary>
    public Color Color
    {
        get => _color;
        set
        {
            _color = value;
            Figure?.Color = value;
            foreach (var layer in _layers)
                layer.Color = value;
        }
    }

    /// <summary>Whether the mouth moves; it goes on through a change of expression.</summary>
    public bool Talks
    {
        get => _talks;
        set
        {
            if (_talks == value)
                return;
            _talks = value;
            PlayMouth();
            OpenMouth(false);
        }
    }

    public bool Blinks
    {
        get => _blinks;
        set
        {
            _blinks = value;
            _untilBlink = OpenEyeTime();
            CloseEyes(false);
        }
    }

    /// <summary>Blinks now, and then at its own pace.</summary>
    public void Blink()
    {
        _untilBlink = OpenEyeTime();
        if (Figure != null)
            PlayBlink();
        else
            CloseEyes(true);
    }

    protected override void OnCreated() => _layers = [Body, Brow, Eye1, Eye2, Mouth1, Mouth2, Special1, Special2];

    protected override void OnUpdate()
    {
        if (Figure == null)
            MoveLayers();
        if (_blinks && (_untilBlink -= Clock.Delta) <= 0)
            Blink();
    }

    private static float OpenEyeTime() =>
        LookChance.Between(0, 100) < LongPausePercent ? LookChance.Between(6, 8) : LookChance.Between(2, 3);
}
