namespace Vyr.Engine;

/// <summary>Effects that take their time for every pixel, so that a program of their own has them.</summary>
[Flags]
internal enum CostlyEffects
{
    None = 0,
    Outline = 1,
    Dissolve = 2,
}
