using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The bar above the main screen's pages: stamina, currencies and what waits to be claimed.</summary>
public partial class TopStatusBar : Component
{
    /// <summary>The bar that is shown now.</summary>
    public static TopStatusBar? Instance { get; protected set; }

    /// <summary>Counts the quest rewards that wait.</summary>
    public virtual void UpdateQuestConform()
    {
    }
}
