/*
 * Has the target units create after-images when the clip begins and delete them when it ends.
 */
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Units leave after-images while the clip lasts.</summary>
public sealed class UnitGhost : SkillClip
{
    public ActionType m_Target;
    public float m_SpawnRate = 0.05f;
    public Color m_Color = Color.White;
    public bool m_Additive = true;
    public int m_MaximumGhosts = 10;

    /// <summary>The spacing of the images.</summary>
    public int m_FadeSpeed = 10;

    public float m_TextureFade = 1;

    /// <summary>
    /// Kept from Begin so that Finish reaches the same units, even if m_Target would name others by
    /// then; those destroyed meanwhile are skipped.
    /// </summary>
    private List<BattleUnit> m_Heros = [];

    protected override void Begin()
    {
        m_Heros = [.. Units(m_Target)];
        m_Heros.ForEach(unit => unit.CreatGhost(m_SpawnRate, m_Color, m_Additive, m_MaximumGhosts, m_FadeSpeed, m_TextureFade));
    }

    protected override void Finish() => m_Heros.ForEach(unit => unit.OrNone()?.DeleteGhost());
}
