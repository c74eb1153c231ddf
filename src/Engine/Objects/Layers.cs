/*
 * Fixes layer numbers for scene objects and packs sets of them into int bit masks.
 */
namespace Vyr.Engine;

/// <summary>The numbers of the drawing groups that code refers to.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Ui = 5;
    public const int BattleMap = 20;
    public const int Special = 21;
    public const int CutIn = 22;
    public const int BattleInfo = 23;
    public const int ClickEffect = 30;

    /// <summary>
    /// Sets one bit per layer: Ui and Default give 32 | 1 = 33, none gives 0. Numbers must stay
    /// within 0 to 31, since shifts wrap at 32.
    /// </summary>
    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers)
            mask |= 1 << layer;
        return mask;
    }
}
