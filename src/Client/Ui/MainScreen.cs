using MapSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The hub of the main scene.</summary>
public partial class MainScreen : Component
{
    public static MainScreen? Instance { get; protected set; }

    public MapScreen? MapScreen { get; protected set; }

    public virtual void GoToTutorialBattle1()
    {
    }
}
