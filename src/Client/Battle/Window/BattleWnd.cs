using Vyr.Engine;

namespace BattleSpace;

// PENDING(window): only what the scene's loader hands over, before the start step.
public sealed partial class BattleWnd : Component
{
    public List<SetObjAlpha> m_SetObjAlphaList { get; set; } = [];

    /// <summary>The scenery of the battle's scene.</summary>
    public SceneObject? m_BattleMap { get; set; }
}
