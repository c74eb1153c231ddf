using Vyr.Engine;

namespace MapSpace;

/// <summary>The world map of the main screen.</summary>
public partial class MapScreen : Component
{
    /// <summary>Marks the next goal of the story.</summary>
    public virtual void CheckMainFlag()
    {
    }
}
