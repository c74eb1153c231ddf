using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Shows the attacker's cut-in. The director names its two templates.</summary>
public sealed class SetInEffect : SkillClip
{
    public Color m_BackgroundColor = Color.White;
    public Color m_LineColor = Color.White;
    public bool m_LineFollowCamera = true;

    protected override void Begin() => Director.CreateSetIn(m_BackgroundColor, m_LineColor, m_LineFollowCamera);
}
