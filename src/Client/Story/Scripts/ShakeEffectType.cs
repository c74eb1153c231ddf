namespace Assets.Modules.Dialog;

/// <summary>
/// Gives the values of DialogInfo.cShakeEffectType, with 0 for none.
/// </summary>
public enum ShakeEffectType : byte
{
    None = 0,
    UpDown = 1,
    LeftRight = 2,
    Combine = 3,
    Fall = 4,
}
