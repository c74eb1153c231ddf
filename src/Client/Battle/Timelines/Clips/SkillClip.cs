using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>What all clips of a battle's timelines share. Without a director on the timeline's object they do nothing.</summary>
public abstract class SkillClip : TimelineClip
{
    /// <summary>Switched off, a clip still records and restores.</summary>
    public bool m_Enable = true;

    private TimeLineEditor? m_TimeLineEditor;
    private bool _isBegun;

    protected TimeLineEditor Director => m_TimeLineEditor!;

    protected BattleBase? Battle => Director.BattleBase;

    /// <summary>Before any clip plays: notes what <see cref="Restore"/> brings back.</summary>
    protected virtual void Record()
    {
    }

    /// <summary>Comes again after a pause of the timeline.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>Every frame of the clip, unless the game is paused.</summary>
    protected virtual void Step()
    {
    }

    /// <summary>Once after every <see cref="Begin"/>, however short the clip is or early the timeline stops.</summary>
    protected virtual void Finish()
    {
    }

    protected virtual void Restore()
    {
    }

    /// <summary>A unit that is struck by its own skill counts as the attacker only.</summary>
    protected IEnumerable<BattleUnit> Units(ActionType2 target)
    {
        var attacker = Director.Attacker;
        if (target != ActionType2.Defender && attacker != null)
            yield return attacker;
        if (target == ActionType2.Attacker)
            yield break;
        foreach (var defender in Director.Defenders)
        {
            if (defender.Control.Alive() && defender.UniqueId != attacker?.m_UniqueId)
                yield return defender.Control;
        }
    }

    protected IEnumerable<BattleUnit> Units(ActionType target) => Units((ActionType2)target);

    protected BattleUnit? DefenderAt(int index) => Director.Defenders.ElementAtOrDefault(index)?.Control.OrNone();

    protected Camera? CameraOf(TargetCamera camera) => camera switch
    {
        TargetCamera.BattleCamera => Battle?.m_BCamera,
        TargetCamera.SpecialCamera => Battle?.m_SpecialCamera,
        _ => Battle?.m_CutInCamera,
    };

    /// <summary>The value, negated if it is marked as mirrored and the attacker faces right.</summary>
    protected float Mirror(float value, bool isMirrored) => isMirrored && Director.FlipX ? -value : value;

    protected Vector3 Mirror(Vector3 value, bool x, bool y, bool z) => new(Mirror(value.X, x), Mirror(value.Y, y), Mirror(value.Z, z));

    /// <summary>What is moved and turned for a camera: the battle camera's rig, or another camera itself.</summary>
    protected SceneObject? MountOf(TargetCamera camera) => (camera == TargetCamera.BattleCamera ? Battle?.m_BCameraObj : CameraOf(camera)?.Object).OrNone();

    /// <summary>An offset in the world that was written for an attacker who faces left.</summary>
    protected Vector3 TurnWithAttacker(Vector3 offset) => Director.Attacker?.aUnitMoveDirect.TurnInWorld(offset) ?? offset;

    protected sealed override void OnGraphStart()
    {
        m_TimeLineEditor = Player.Get<TimeLineEditor>();
        if (m_TimeLineEditor != null)
            Record();
    }

    protected sealed override void OnClipStart()
    {
        _isBegun = m_Enable && m_TimeLineEditor is { Stop: false };
        if (_isBegun)
            Begin();
    }

    protected sealed override void OnClipFrame()
    {
        if (_isBegun && Clock.Scale > 0)
            Step();
    }

    protected sealed override void OnClipEnd()
    {
        if (_isBegun && m_Enable)
            Finish();
    }

    protected sealed override void OnGraphStop()
    {
        if (m_TimeLineEditor != null)
            Restore();
    }
}
