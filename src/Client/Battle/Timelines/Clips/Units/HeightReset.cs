/*
 * Changes the local z, which serves as height, of the chosen targets. Record notes it at the
 * timeline's start for the way back, Aim notes it again as the start of this move, and Apply sets
 * it from that start towards the goal.
 */
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Brings units or the skill's centre to the common height, or back. The timeline's end restores nothing.</summary>
public sealed class HeightReset() : CurveClip(followsTime: true)
{
    public ResetTarget m_Target;

    /// <summary>False leads back to the heights at which the timeline began.</summary>
    public bool m_HeightReset = true;

    private Dictionary<SceneObject, float> initHeight = [];
    private Dictionary<SceneObject, float> startHeight = [];

    private bool IsCentre => m_Target == ResetTarget.SkillCenter;

    protected override void Record() => initHeight = Heights();

    protected override bool Aim() => (startHeight = Heights()).Count > 0;

    protected override void Apply(float share)
    {
        foreach (var (target, start) in startHeight)
        {
            var common = IsCentre ? 0 : BattleUnit.UnitOffset.Z;
            // On the way back, a target that was not noted at the timeline's start has its present
            // start as goal and so stays put.
            var goal = m_HeightReset ? common : initHeight.GetValueOrDefault(target, start);
            // Units glide, from 2 to 1 through 1.75 at a share of 0.25, while the centre takes its
            // goal at the first call.
            target.OrNone()?.LocalPosition = target.LocalPosition with { Z = IsCentre ? goal : float.Lerp(start, goal, share) };
        }
    }

    private Dictionary<SceneObject, float> Heights()
    {
        IEnumerable<Component> targets = m_Target switch
        {
            ResetTarget.All => Units(ActionType2.All),
            ResetTarget.Attacker => Units(ActionType2.Attacker),
            ResetTarget.Defender => Units(ActionType2.Defender),
            _ => Director.SkillCenter is { } centre ? [centre] : [],
        };
        // Distinct is needed because a unit listed twice would make ToDictionary throw.
        return targets.Distinct().ToDictionary(target => target.Object, target => target.Object.LocalPosition.Z);
    }
}
