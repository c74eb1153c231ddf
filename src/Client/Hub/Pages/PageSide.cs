namespace Vyr.Hub;

/// <summary>The pages beside the map, by the way to them.</summary>
internal enum PageSide
{
    Left = -1,
    Right = 1,
}
