using Vyr.Engine;

namespace MapSpace;

/// <summary>The world map itself: the sea, its islands and what happens on them.</summary>
public partial class MapScreen : Component
{
    /// <summary>The map takes no input.</summary>
    public bool m_MapLock { get; set; }

    /// <summary>The map shows the stories that were played already.</summary>
    public bool m_bHistroyMode { get; private set; }

    public bool IsInitFinish { get; private set; }

    /// <summary>Marks the next goal of the story.</summary>
    public virtual void CheckMainFlag()
    {
    }

    /// <param name="area">The stage area that is shown; 0 for none.</param>
    public void SetToHistoryMode(bool on, uint area = 0) => m_bHistroyMode = on;

    /// <summary>Shows or hides the figure that travels on the map.</summary>
    public void ShowHero(bool show)
    {
    }

    /// <summary>Shows or hides the points of the stage areas.</summary>
    public void ShowMediumArea(bool show)
    {
    }

    /// <summary>Follows the player's choice of effects.</summary>
    public void CheckMapEffect()
    {
    }

    public void MoveCameraToHeroAndShowHero()
    {
    }

    public void MoveCameraToNextPoint()
    {
    }

    protected override void OnStart() => IsInitFinish = true;
}
