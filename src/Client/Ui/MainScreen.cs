using MapSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The hub of the main scene.</summary>
public partial class MainScreen : Component
{
    public static MainScreen? Instance { get; protected set; }

    public MapScreen? MapScreen { get; protected set; }

    /// <summary>Lets go of everything that it listens to; the scene is about to end.</summary>
    public virtual void RemoveEventCallback()
    {
    }

    public virtual void GoToTutorialBattle1()
    {
    }
}
