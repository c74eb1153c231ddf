namespace Vyr.Engine;

/// <summary>A component that moves, fades or grows its object by itself, so that the layout's other values don't tell how it is shown.</summary>
public interface ISettles
{
    /// <summary>Leaves its object as it will be after some time.</summary>
    /// <returns>Whether it rests by then.</returns>
    bool Settle(float seconds);

    /// <summary>Leaves its object as it is at some point of the way, 0 to 1.</summary>
    void Sample(float factor, bool isFinished);
}
