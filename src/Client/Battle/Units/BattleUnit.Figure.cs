using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>What controller, timelines and stories ask of the figure. All of it is passed on to the <see cref="UnitBody"/>.</remarks>
public partial class BattleUnit
{
    public State m_NowStae => _body.State;

    public UnitAnimData? m_UseUnitAnimData => _body.AnimData;

    /// <summary>The turn of the camera that the figure is drawn for.</summary>
    public CameraRote aCameraRoteType
    {
        get;
        set
        {
            field = value;
            _body.Face(m_MoveDirect, value);
        }
    }

    public bool IsBack => _body.IsBack;

    /// <summary>The figure looks to the right of the screen.</summary>
    public bool IsRight => _body.IsMirrored;

    public bool bDirectLeft => m_MoveDirect is MoveDirect.UP or MoveDirect.LEFT;

    public BattleCharAnimatorDir AnimatorDirection => IsBack ? BattleCharAnimatorDir.UseBackOnly : BattleCharAnimatorDir.UseFrontOnly;

    public int VisibleOrder
    {
        get => _body.ActiveView?.VisibleOrder ?? 0;
        set => _body.ActiveView?.VisibleOrder = value;
    }

    public Vector3 LocalScale
    {
        get => Rotation?.LocalScale ?? Vector3.One;
        set => Rotation?.LocalScale = value;
    }

    /// <summary>The point of the world that a solid figure looks at.</summary>
    public Vector3? ViewLookAt
    {
        set => _body.ActiveView?.LookAtWorldPosition = value;
    }

    public string ChangeAnimationNameType(bool bIsBack, string str) => UnitBody.TurnName(bIsBack, str);

    public void SetWait() => _body.SetState(State.Wait);

    public void SetMove() => _body.SetState(State.Move);

    public void SetJump() => _body.SetState(State.Jump);

    public void SetHurt() => _body.SetState(State.Hurt);

    public void SetAtk() => _body.SetState(State.Atk);

    public void SetCharge() => _body.SetState(State.Charge);

    public void SetVectory() => _body.SetState(State.Vectory);

    public void SetAtkOnce() => _body.SetStateOnce(State.Atk);

    public void SetChargeOnce() => _body.SetStateOnce(State.Charge);

    /// <summary>For a caller that plays frames of its own.</summary>
    public void SetOrder() => _body.SetState(State.Other);

    public void SetTimeLine() => _body.SetState(State.TimeLine);

    /// <summary>Timelines tell of their end; a unit has nothing to undo then.</summary>
    public void TimeLineEnd()
    {
    }

    public void SetAnimatorAnim(BattleCharacterAnimatorState state, BattleCharAnimatorDir direction) => _body.Play(state, direction);

    /// <param name="scale">Frames a second.</param>
    public void SetSpriteAnim(int startFrame, int endFrame, string actionName, bool loop, float scale, bool isDialog) =>
        _body.ActiveView?.SetFrameAnime(startFrame, endFrame, actionName, loop, (int)scale, isDialog);

    public void SetClipAnim(string name, int start, int end, float speed) => _body.ActiveView?.SetClipAnim(name, start, end, speed);

    public void SetUnitAnimData(UnitAnimData aUnitAnimData) => _body.AnimData = aUnitAnimData;

    public void DeleteUnitAnimData() => _body.AnimData = null;

    public void SetAniXScale(BattleCharAnimatorDirLR ctype)
    {
        if (_body.ActiveView == null)
            return;
        _body.LRLock = ctype;
        _body.Mirror();
    }

    public void resetLRLock() => _body.LRLock = BattleCharAnimatorDirLR.Original;

    public void SetFlip(bool flipX, bool flipY) => _body.ActiveView?.SetFlip(_body.FlipX ^ flipX, flipY);

    public void SetColor(Color color) => _body.SetColor(color);

    public Color GetColor() => IsOnStage ? View?.Color ?? default : Color.White;

    /// <summary>Of figure and shadow.</summary>
    public void SetAlpha(float fAlpha) => _body.SetAlpha(fAlpha);

    public void SetSortingLayer(int sortingOrder) => VisibleOrder = sortingOrder;

    public void SetRotationPivot(Vector3 offset) => _body.SetRotationPivot(offset);

    /// <param name="bMode">The figure turns about its feet.</param>
    public void SetPivotType(bool bMode) => _body.SetPivotType(bMode);

    /// <summary>Adds a trail of after-images. Only their colour, their number and <paramref name="fadeSpeed"/>, the frames between them, count.</summary>
    public void CreatGhost(float spawnRate, Color color, bool additive, int maximumGhosts, float fadeSpeed, float textureFade)
    {
        if (View is BattleCharacterView2D flat)
            _body.AddGhost(flat, color, maximumGhosts, (int)fadeSpeed);
        else if (View != null)
            EngineLog.Warning($"Call BattleUnit.Create Ghost for 3D Battle Character: {m_BHero}");
    }

    /// <summary>Takes the oldest trail away.</summary>
    public void DeleteGhost() => _body.DeleteGhost();

    public void ApplySDInfoEditor(DialogSDHeroInfo info)
    {
        aUnitMoveDirect = info.aMove;
        _body.PoseForEditor(info);
    }

    public void ApplySDInfo(DialogSDHeroInfo info) => _body.Pose(info, () => aUnitMoveDirect = info.aMove);

    private void ShowFacing()
    {
        _body.Face(m_MoveDirect, aCameraRoteType);
        if (Enum.IsDefined(m_MoveDirect))
            _body.LookAlong(m_MoveDirect.ToStep());
    }
}
