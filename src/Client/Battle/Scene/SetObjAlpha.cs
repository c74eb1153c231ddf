using Vyr.Engine;

namespace BattleSpace;

/// <summary>Scenery that is hidden in the turns of the camera in which it would stand before the board.</summary>
public sealed class SetObjAlpha : Component
{
    public bool _0_disable;
    public bool _90_disable;
    public bool _180_disable;
    public bool _270_disable;

    public void CheckToActive(CameraRote rote) => Object.Active = rote switch
    {
        CameraRote._0 => !_0_disable,
        CameraRote._90 => !_90_disable,
        CameraRote._180 => !_180_disable,
        CameraRote._270 => !_270_disable,
        _ => Object.Active,
    };
}
