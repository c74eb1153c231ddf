using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Something on an object that knows how large the object should be: texts, images, rows and columns. It calls
/// <see cref="Arranging.Touch"/> when its answer may have changed.
/// </summary>
public interface IPreferredSize
{
    /// <summary>The size it would like; texts that wrap give the height for the width that their box has.</summary>
    Vector2 PreferredSize { get; }
}
