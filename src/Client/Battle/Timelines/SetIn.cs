using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>The cut-in of a big skill, as the director sees it.</summary>
public abstract class SetIn : Component
{
    public abstract void Initialize(uint heroGroupId, Color backgroundColor, Color lineColor, bool maskIsFollowCamera);

    public abstract void MaskRotation(Vector3 cameraRotation);

    public void DeleteObj() => Object.Destroy();
}
