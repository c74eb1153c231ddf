namespace Assets.Modules.Dialog;

/// <summary>How a title card comes in.</summary>
public enum InType : byte
{
    None = 0,
    MoveIn = 1,
    AlphaIn = 2,
}
