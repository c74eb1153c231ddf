using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Swings a camera, units or an effect along one line. Units and the battle camera can move meanwhile.</summary>
public sealed class ShakeEffect : SkillClip
{
    public ShakeTarget m_Target = ShakeTarget.BattleCamera;

    /// <summary>Of its effects, the first is shaken.</summary>
    public string m_ParticleKey = "";

    public ShakeType m_Type;

    /// <summary>Swings a second, or in all without <see cref="m_SpeedAsFrequency"/>. Written in full: "Speed" is every clip's own.</summary>
    public int m_Speed = 1;

    /// <summary>The seconds of one swing, for <see cref="ShakeType.Frequency"/>. Written in full, too.</summary>
    public float m_Time = 0.1f;

    public bool m_SpeedAsFrequency = true;
    public float m_AmplitudeX, m_AmplitudeY;
    public bool m_Mirror = true;

    private Dictionary<SceneObject, Vector3> initPos = [], originalPos = [];

    private IEnumerable<SceneObject?> Shaken => m_Target switch
    {
        _ when Battle == null => [],
        ShakeTarget.Attacker => [Director.Attacker?.m_ShakeObj],
        ShakeTarget.Defender => Director.Defenders.Select(defender => defender.Control.OrNone()?.m_ShakeObj),
        ShakeTarget.ParticleKey => [Director.GetParticles(m_ParticleKey).FirstOrDefault()?.ParentObj],
        _ => [CameraOf((TargetCamera)(m_Target - ShakeTarget.BattleCamera))?.Object],
    };

    protected override void Record() => initPos = Places();

    protected override void Begin()
    {
        originalPos = Places();
        if (m_Target == ShakeTarget.ParticleKey)
            initPos = originalPos;
    }

    protected override void Step()
    {
        var swings = m_Type == ShakeType.Frequency ? (m_Time > 0 ? Time / m_Time : 0) : m_Speed * (m_SpeedAsFrequency ? Time : Progress);
        var x = Mirror(m_AmplitudeX, m_Mirror);
        var depth = m_Target is ShakeTarget.Attacker or ShakeTarget.Defender ? 0 : -x;
        Put(originalPos, new Vector3(x, m_AmplitudeY, depth) * MathF.Sin(swings * MathF.Tau));
    }

    protected override void Finish() => Put(originalPos, default);

    protected override void Restore() => Put(initPos, default);

    private static void Put(Dictionary<SceneObject, Vector3> places, Vector3 offset)
    {
        foreach (var (shaken, place) in places)
            shaken.OrNone()?.LocalPosition = place + offset;
    }

    private Dictionary<SceneObject, Vector3> Places() =>
        Shaken.Where(shaken => shaken.Alive()).Distinct().ToDictionary(shaken => shaken!, shaken => shaken!.LocalPosition);
}
