/*
 * Keeps the battle camera and the cut-in in step with the timeline. TakeScene, which SetData
 * calls, stores the camera, the starting view and the templates; Reset goes back to that view. A
 * position is worked out from a point, a distance and the way the camera faces, so the camera must
 * be turned before it is placed. CameraRotation turns the camera and the cut-in's mask together.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <remarks>The battle camera and the cut-in.</remarks>
public sealed partial class TimeLineEditor
{
    /// <summary>Whether <see cref="SetCamera()"/> switches the camera on, or else off.</summary>
    public bool SwitchCamera, BackCamera;

    public Template? SetInPrefab, SetInReversePrefab;

    private Vector3 _CameraRotation;
    public Template? DamageValuePrefab;

    public Camera? MainCamera { get => field.OrNone(); set; }

    public Vector3 LookAt { get; set; }

    public float Distance { get; set; }

    public Vector3 InitalLookAt { get; private set; }

    public float InitalDistance { get; private set; }

    public SetIn? SetInObj { get => field.OrNone(); private set; }

    public SceneObject? CameraParent => MainCamera?.Object;

    public Vector3 CameraPosition => CameraParent?.Position ?? default;

    public Vector3 CameraRotation
    {
        get => _CameraRotation;
        set
        {
            _CameraRotation = value;
            CameraParent?.LocalAngles = value;
            SetInObj?.MaskRotation(value);
        }
    }

    /// <summary>The scene as this timeline knows it, for those that it starts.</summary>
    public TimeLineEditorParameter Parameter => new()
    {
        MainCamera = MainCamera,
        LookAt = LookAt,
        Distance = Distance,
        MeshBackgroundBattle = MeshBackgroundBattle,
        MeshBackgroundSpecial = MeshBackgroundSpecial,
        MeshBackgroundCutIn = MeshBackgroundCutIn,
        SpriteBackgroundBattle = SpriteBackgroundBattle,
        SpriteBackgroundSpecial = SpriteBackgroundSpecial,
        SpriteBackgroundCutIn = SpriteBackgroundCutIn,
        ImageBackgroundBattle = ImageBackgroundBattle,
        ImageBackgroundSpecial = ImageBackgroundSpecial,
        ImageBackgroundCutIn = ImageBackgroundCutIn,
        DamageValuePrefab = DamageValuePrefab,
        SetInPrefab = SetInPrefab,
        SetInReversePrefab = SetInReversePrefab,
    };

    public void SetCamera()
    {
        // A running camera is switched off only if BackCamera is set, a stopped one on only if
        // SwitchCamera is; otherwise it stays as it is.
        if (MainCamera is { } camera && (camera.IsRunning ? BackCamera : SwitchCamera))
            camera.Object.Active = !camera.IsRunning;
        SetCamera(LookAt, Distance);
    }

    /// <summary>Puts the camera this far before a point, without turning it.</summary>
    public void SetCamera(Vector3 lookAt, float distance) => CameraParent?.Position = lookAt - CameraParent.Forward * distance;

    public void Reset()
    {
        // Comes before SetCamera, which reads Forward: if that is (0, 0, 1), a look at (0, 0, 0)
        // from 10 away puts the camera at (0, 0, -10).
        CameraParent?.Rotation = Quaternion.Identity;
        SetCamera(InitalLookAt, InitalDistance);
        ChangeBackgroundEnd(TargetBackground.All, true, true, true);
    }

    public void CreateSetIn(Color backgroundColor, Color lineColor, bool lineFollowCamera)
    {
        if (MainCamera == null || (FlipX ? SetInReversePrefab : SetInPrefab) is not { } template)
            return;
        // A call that returned above keeps the old cut-in. The new one may hang under the battle,
        // not the timeline, so it doesn't go with the timeline by itself and OnDestroyed deletes
        // it too.
        SetInObj?.DeleteObj();
        var cutIn = SetInObj = template.Copy<SetIn>(BattleBase?.Object ?? Object);
        cutIn.Initialize(HeroGroupId, backgroundColor, lineColor, lineFollowCamera);
        // The property's setter reaches only a cut-in that exists already, so a new one is given
        // the present rotation here.
        cutIn.MaskRotation(_CameraRotation);
        cutIn.SetData(this);
    }

    private void TakeScene(TimeLineEditorParameter parameter)
    {
        MainCamera = parameter.MainCamera;
        InitalLookAt = LookAt = parameter.LookAt;
        InitalDistance = Distance = parameter.Distance;
        // Written to the field, not the property, since the angles come from the camera itself.
        // MainCamera must be assigned by now, as CameraParent reads it.
        _CameraRotation = CameraParent?.LocalAngles ?? default;
        // Clears the cut-in layer's bit and keeps the others, so this camera leaves that layer
        // out.
        MainCamera?.LayerMask &= ~Layers.Mask(Layers.CutIn);
        DamageValuePrefab = parameter.DamageValuePrefab ?? DamageValuePrefab;
        SetInPrefab = parameter.SetInPrefab ?? SetInPrefab;
        SetInReversePrefab = parameter.SetInReversePrefab ?? SetInReversePrefab;
        TakeBackgrounds(parameter);
    }
}
