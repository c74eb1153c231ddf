/*
 * Works out from the object's own direction and the camera's quarter turn whether its back and its
 * left side are seen. Setting either property runs ShowFacing, which mirrors the object and picks
 * the chest's waiting animation.
 */
using System.Numerics;
using Assets.Modules.Battle;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace BattleSpace;

/// <remarks>Which side of it the camera sees.</remarks>
public sealed partial class BattleFloorObj
{
    public bool m_bShowFaceBack { get; private set; }

    public bool m_bShowFaceLeft { get; private set; }

    public MoveDirect aUnitMoveDirect
    {
        get;
        set
        {
            field = value;
            ShowFacing();
        }
    } = MoveDirect.LEFT;

    public CameraRote aCameraRoteType
    {
        get;
        set
        {
            field = value;
            ShowFacing();
        }
    }

    public bool TurnsWithCamera => m_ObjData is not { PicType: ObjPicType.Pic2D, ObjType: BattleObjType.EventCell };

    public void ApplyCameraRotate(Vector3 v)
    {
        if (TurnsWithCamera)
            TweenRotation.Begin(Object, Constants.BATTLE_CAMERAROTE_DUR, v);
    }

    private void ShowFacing()
    {
        // Each quarter turn of the camera shows what the next facing of this round showed before.
        var quarter = Array.IndexOf([MoveDirect.UP, MoveDirect.LEFT, MoveDirect.DOWN, MoveDirect.RIGHT], aUnitMoveDirect);
        if (quarter >= 0 && aCameraRoteType <= CameraRote._270)
        {
            // LEFT is 1 in the list; with a camera value of 1 it becomes 2, front and left, and
            // with 3 it wraps to 0, back and not left.
            quarter = (quarter + (int)aCameraRoteType) % 4;
            (m_bShowFaceBack, m_bShowFaceLeft) = (quarter is 0 or 3, quarter >= 2);
        }

        // Only the sign changes, so repeated calls neither flip it back nor alter its size.
        Object.LocalScale = Object.LocalScale with { X = MathF.CopySign(Object.LocalScale.X, m_bShowFaceLeft ? -1 : 1) };
        // An opened chest must keep its opening animation.
        if (!_isOpened)
            Animator?.Play(m_bShowFaceBack ? "wb" : "wf");
    }
}
