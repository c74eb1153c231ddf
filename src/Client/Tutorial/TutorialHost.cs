using Vyr.Hub;

namespace Vyr.Tutorial;

/// <summary>The windows that tutorials hand steps to.</summary>
public enum TutorialHost
{
    None,
    Battle,
    MainScreen,
    DrawCard,
    Hero,
    Mail,
    HistorySelect,
    Pvp,
    Warehouse,
    Guild,
}
