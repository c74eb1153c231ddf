/*
 * Starts an animation on the units that a timeline clip aims at and clears its record when the
 * clip finishes. Begin passes the targets to PlayUnit, which stores a UnitAnimData on the unit,
 * starts playback in the way that ActionMode picks, and then sets flip and facing. Finish looks
 * the targets up anew and has them delete that record.
 */
using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>Units play an animation, and take it up again if they turn while the clip lasts.</summary>
public sealed class UnitAction : SkillClip
{
    public ActionType m_Target;
    public BattleCharacterAnimateMode ActionMode;

    // For a state of the animator.
    public BattleCharacterAnimatorState State;
    public BattleCharAnimatorDir AnimatorFacing;

    // For sprite frames, and for a part of an animation, which plays at the clip's speed.
    public string m_ActionName = "";
    public int m_StartFrame;
    public int m_EndFrame = -1;
    public bool m_Loop;
    public float m_FrameRate = 10;
    public BattleCharPicDir PicFacing;

    public bool m_FlipX, m_FlipY;
    public BattleCharAnimatorDirLR m_2DSpriteFacing;

    // Timelines may carry these; they change nothing.
    public bool m_bUseAnimator, m_FixedDirection;
    public string m_AnimationName = "";

    protected override void Begin()
    {
        foreach (var unit in Units(m_Target))
            PlayUnit(unit);
    }

    protected override void Finish()
    {
        foreach (var unit in Units(m_Target))
            unit.DeleteUnitAnimData();
    }

    private void PlayUnit(BattleUnit unit)
    {
        // Name and frames are common to the modes, and the cases below add what only they need.
        // The end frame is passed on as it stands, -1 included.
        var data = new UnitAnimData { ActionMode = ActionMode, actionName = m_ActionName, startFrame = m_StartFrame, endFrame = m_EndFrame };
        switch (ActionMode)
        {
            case BattleCharacterAnimateMode.Animation:
                data.Speed = Speed;
                unit.SetUnitAnimData(data);
                unit.SetClipAnim(m_ActionName, m_StartFrame, m_EndFrame, Speed);
                break;
            case BattleCharacterAnimateMode.AnimatorStateMachine:
                (data.State, data.AnimatorFacing) = (State, AnimatorFacing);
                unit.SetUnitAnimData(data);
                unit.SetAnimatorAnim(State, AnimatorFacing);
                break;
            // A unit that is not running fails this guard and falls to the default case, which
            // returns before flip and facing are touched.
            case BattleCharacterAnimateMode.SpriteFrames when unit.IsRunning:
                // Unless the picture is fixed, the name is exchanged for the one that suits the
                // unit's front or back. It is written into data, so the stored record and the
                // playback below use the same name.
                if (PicFacing != BattleCharPicDir.FixedPic)
                    data.actionName = unit.ChangeAnimationNameType(unit.IsBack, m_ActionName);
                (data.PicFacing, data.loop, data.scale) = (PicFacing, m_Loop, m_FrameRate);
                unit.SetUnitAnimData(data);
                unit.SetSpriteAnim(m_StartFrame, m_EndFrame, data.actionName, m_Loop, m_FrameRate, false);
                break;
            default:
                return;
        }

        unit.SetFlip(m_FlipX, m_FlipY);
        unit.SetAniXScale(m_2DSpriteFacing);
    }
}
