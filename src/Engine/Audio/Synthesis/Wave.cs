namespace Vyr.Engine;

/// <summary>What an instrument's string, reed or skin is.</summary>
internal enum Wave
{
    Sine,
    Triangle,
    Saw,
    Square,
    Noise,

    /// <summary>A plucked string.</summary>
    Pluck,

    /// <summary>Struck metal or glass: a sine whose phase another sine shakes, less and less.</summary>
    Bell,
}
