namespace Vyr.World.Scenery;

/// <summary>Chance that falls the same way each time, so that a place looks as it did on the last visit.</summary>
internal static class Chance
{
    /// <summary>A number from 0 up to 1 for a seed and a place.</summary>
    public static float Of(int seed, int x, int y)
    {
        var mixed = (uint)seed * 0x9E3779B1u ^ (uint)x * 0x85EBCA77u ^ (uint)y * 0xC2B2AE3Du;
        mixed = (mixed ^ (mixed >> 15)) * 0x2C1B3C6Du;
        mixed = (mixed ^ (mixed >> 12)) * 0x297A2D39u;
        return ((mixed ^ (mixed >> 15)) >> 8) / (float)(1 << 24);
    }
}
