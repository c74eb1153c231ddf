using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>A clip that turns a camera. With the battle camera, all that is flat on the board turns too.</summary>
public abstract class CameraTurn() : CurveClip(followsTime: true)
{
    private CameraRote initRote;
    private Vector3 oldAngle, targetAngle;

    /// <summary>The camera's angles before any clip played.</summary>
    protected Vector3 InitAngle { get; private set; }

    protected virtual TargetCamera Turned => TargetCamera.BattleCamera;

    /// <summary>Whether the controller takes the new side for its own while the timeline lasts.</summary>
    protected abstract bool TellsBattle { get; }

    /// <summary>Nothing leaves the camera as it is.</summary>
    protected abstract Vector3? GoalFrom(Vector3 angles);

    protected sealed override void Record() =>
        (InitAngle, initRote) = (MountOf(Turned)?.LocalAngles ?? default, Battle?.m_CameraRotationType ?? default);

    protected sealed override bool Aim()
    {
        if (MountOf(Turned) is not { } mount || GoalFrom(mount.LocalAngles) is not { } goal)
            return false;
        (oldAngle, targetAngle) = (mount.LocalAngles, goal);
        return true;
    }

    protected sealed override void Apply(float share)
    {
        var angles = Vector3.Lerp(oldAngle, targetAngle, share);
        Turn(angles, share == 1 && angles == ShortWay.To(InitAngle, oldAngle) ? initRote : StepOf(angles.Y), TellsBattle);
    }

    protected sealed override void Restore() => Turn(InitAngle, initRote, true);

    private static CameraRote StepOf(float yaw) => (CameraRote)((int)MathF.Floor((yaw + 45) / 90) & 3);

    private void Turn(Vector3 angles, CameraRote step, bool tellsBattle)
    {
        if (MountOf(Turned) is not { } mount)
            return;
        mount.LocalAngles = angles;
        if (Turned == TargetCamera.BattleCamera)
            Battle!.FaceCamera(angles, step, tellsBattle);
    }
}
