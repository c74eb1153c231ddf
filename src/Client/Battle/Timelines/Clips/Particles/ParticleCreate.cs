using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Copies an effect into the scene. The copies stay until their key is removed or the timeline is destroyed.</summary>
public sealed class ParticleCreate : SkillClip
{
    private const float ShortestAnimated = 0.2f;

    public string m_ParticleKey = "";
    public Template? m_Particle;
    public ParticleNumber m_AmountType;
    public int m_Amount;
    public ParticlePositionType m_Position;
    public ParticleLayer m_Layer;

    /// <summary>On a defender it counts twice: as it is, and turned by the unit's facing.</summary>
    public Vector3 m_Offset;

    /// <summary>The place of <see cref="ParticlePositionType.FixedObject"/>.</summary>
    public SceneObject? m_Parent;

    /// <summary>Whether the copies move with the unit or camera at which they are placed.</summary>
    public bool m_Follow;

    // For an attacker who faces right: the offset's x or z is negated, the copy gets half a turn about y or x.
    public bool m_PositionMirror, m_PositionZMirror, m_AngleMirror, m_RotationXMirror;

    private SceneObject? PlacingCamera => m_Position switch
    {
        ParticlePositionType.BattleCamera => CameraOf(TargetCamera.BattleCamera)?.Object,
        ParticlePositionType.SpecialCamera => CameraOf(TargetCamera.SpecialCamera)?.Object,
        ParticlePositionType.CutInCamera => CameraOf(TargetCamera.CutInCamera)?.Object,
        _ => null,
    };

    /// <summary>An animated effect at the very end of a timeline would else be gone before it is seen.</summary>
    public void MakeRoomForAnimation()
    {
        if (m_Particle?.Has<Animator>() == true)
            Duration = Math.Max(Duration, ShortestAnimated);
    }

    protected override void Begin()
    {
        if (m_Particle == null || m_ParticleKey.Length == 0)
            return;
        var count = m_AmountType switch
        {
            ParticleNumber.Defender => Director.Defenders.Count,
            ParticleNumber.Fixed => m_Amount,
            _ => 1,
        };
        var made = new List<ParticleInfo>();
        for (var i = 0; i < count; i++)
        {
            var defender = DefenderAt(i);
            if (PlaceFor(defender) is { } place)
                made.Add(Make(m_Particle, defender, place));
        }

        Director.AddParticle(m_ParticleKey, made);
    }

    private static Vector3 FigureOf(BattleUnit unit) => unit.Object.Position + new Vector3(0, unit.Lift, 0);

    private ParticleInfo Make(Template template, BattleUnit? defender, Vector3 place)
    {
        var holder = (m_Follow ? FollowedFor(defender) : null) ?? Director.Object;
        var anchor = new SceneObject(m_ParticleKey);
        anchor.SetParent(holder);
        if (Director.FlipX && (m_AngleMirror || m_RotationXMirror))
            anchor.LocalAngles = m_RotationXMirror ? new Vector3(180, 0, 0) : new Vector3(0, 180, 0);
        if (m_Follow && m_Position == ParticlePositionType.BattleCamera)
            anchor.LocalAngles = new Vector3(0, 90, 0);
        anchor.Position = place;

        var copy = template.Copy(anchor);
        anchor.SetLayerOfAll(m_Layer.ToLayer() ?? (m_Position == ParticlePositionType.__NotUSE ? Layers.Special : (PlacingCamera ?? holder).Layer));
        copy.Active = true;
        copy.Get<ITimelineEffect>()?.SetData(Director);
        return new ParticleInfo(anchor, copy, m_Position, m_Follow) { Defender = defender };
    }

    private SceneObject? FollowedFor(BattleUnit? defender) => m_Position switch
    {
        ParticlePositionType.Attacker => Director.Attacker?.View?.transform,
        ParticlePositionType.AttackerGround => Director.Attacker?.Object,
        ParticlePositionType.Defender => defender?.View?.transform,
        ParticlePositionType.DefenderGround => defender?.Object,
        ParticlePositionType.__NotUSE => Director.CameraParent,
        _ => PlacingCamera,
    };

    /// <summary>Nothing, and so no copy, if the attacker or the centre that it needs is absent.</summary>
    private Vector3? PlaceFor(BattleUnit? defender)
    {
        var offset = new Vector3(Mirror(m_Offset.X, m_PositionMirror), m_Offset.Y, Mirror(m_Offset.Z, m_PositionZMirror));
        var attacker = Director.Attacker;
        var centre = Director.SkillCenter?.Object.Position;
        return m_Position switch
        {
            ParticlePositionType.Attacker => attacker == null ? null : FigureOf(attacker) + Turned(attacker),
            ParticlePositionType.AttackerGround => attacker == null ? null : attacker.Ground + Turned(attacker),
            ParticlePositionType.Defender => defender == null ? Vector3.Zero : FigureOf(defender) + offset + Turned(defender),
            ParticlePositionType.DefenderGround => defender == null ? Vector3.Zero : defender.Ground + offset + Turned(defender),
            ParticlePositionType.SkillCenter => centre + offset,
            ParticlePositionType.World => Director.Object.Position + offset,
            ParticlePositionType.FixedObject => m_Parent.OrNone()?.Position,
            ParticlePositionType.Between => attacker == null ? null : (attacker.Ground + centre) / 2 + Turned(attacker),
            _ => offset,
        };

        Vector3 Turned(BattleUnit unit) => unit.aUnitMoveDirect.TurnInWorld(offset);
    }
}
