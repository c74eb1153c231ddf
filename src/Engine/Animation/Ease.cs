namespace Vyr.Engine;

/// <summary>How something goes from one value to the next.</summary>
internal enum Ease
{
    /// <summary>Sets off and arrives gently.</summary>
    Smooth,
    Linear,

    /// <summary>Sets off gently and arrives at full speed.</summary>
    In,

    /// <summary>Sets off at full speed and arrives gently.</summary>
    Out,

    /// <summary>Shoots past its goal and comes back.</summary>
    Back,

    /// <summary>Stays, then jumps.</summary>
    Step,
}
