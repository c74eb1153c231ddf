using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Those that evade while others are hit jump aside in a timeline of their own, and come back at the clip's end.</summary>
public sealed class FleePoint : SkillClip
{
    private const string FleeJump = "Data/FleeJump/FleeJump";

    private TimeLineEditor? m_TimeLine;

    protected override void Begin()
    {
        if (m_TimeLine != null || Director.MissDefenders.Count == 0 || Asset.Load<Template>(FleeJump) is not { } template)
            return;
        m_TimeLine = TimeLineEditor.Create(template, Director.Object.Parent);
        var from = Director.Attacker?.m_Pos ?? Director.FormV2;
        m_TimeLine.SetData(Director.Parameter, Director.HeroGroupId, null, Director.Attacker, Director.MissDefenders, from, null);
        m_TimeLine.SkillSettingHasMoveToCastPos = Director.SkillSettingHasMoveToCastPos;
        m_TimeLine.EndReset = true;
        m_TimeLine.Play();
    }

    protected override void Finish()
    {
        if (!m_TimeLine.Alive())
            return;
        // If the jump hasn't reached its pause yet, nobody would be left to end that.
        m_TimeLine.Object.GetAllBelow<PausePoint>().ForEach(pause => pause.m_Enable = false);
        m_TimeLine.PauseToPlay();
    }
}
