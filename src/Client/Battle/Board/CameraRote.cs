namespace Assets.Modules.Battle;

/// <summary>The quarter turn from which the camera looks at the board.</summary>
public enum CameraRote : byte
{
    _0 = 0,
    _90 = 1,
    _180 = 2,
    _270 = 3,
}
