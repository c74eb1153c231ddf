namespace Assets.Modules.Dialog;

/// <summary>How many options a step offers.</summary>
public enum DialogType : byte
{
    NormalDialog = 0,
    Option1Dialog = 1,
    Option2Dialog = 2,
    Option3Dialog = 3,
}
