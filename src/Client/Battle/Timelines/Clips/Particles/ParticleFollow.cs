using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Hangs the effects of a key under something else, where they are, so that they travel with it.</summary>
public sealed class ParticleFollow : SkillClip
{
    public string m_ParticleKey = "";
    public TargetType m_Target;

    /// <summary>For <see cref="TargetType.FixedObject"/>; without one, the effects go to the top of the scene.</summary>
    public SceneObject? m_Object;

    protected override void Begin()
    {
        foreach (var info in Director.GetParticles(m_ParticleKey).TakeWhile(info => info.ParentObj.Alive()))
        {
            var parent = ParentFor(info.Defender.OrNone());
            if (parent != null || m_Target == TargetType.FixedObject)
                info.ParentObj.SetParent(parent, keepWorldPlace: true);
        }
    }

    private SceneObject? ParentFor(BattleUnit? defender) => m_Target switch
    {
        TargetType.Attacker or TargetType.Between => Director.Attacker?.Object,
        TargetType.AttackerGround => Director.Attacker?.m_ShadowObj,
        TargetType.Defender => defender?.Object,
        TargetType.DefenderGround => defender?.m_ShadowObj,
        TargetType.Center => Director.SkillCenter?.Object,
        TargetType.World => Director.Object,
        TargetType.FixedObject => m_Object.OrNone(),
        TargetType.BattleCamera => CameraOf(TargetCamera.BattleCamera)?.Object,
        TargetType.SpecialCamera => CameraOf(TargetCamera.SpecialCamera)?.Object,
        TargetType.CutInCamera => CameraOf(TargetCamera.CutInCamera)?.Object,
        _ => null,
    };
}
