namespace Assets.Modules.Dialog;

/// <summary>An effect that lasts for the whole step.</summary>
public enum SettingEffectType : byte
{
    None = 0,
    Awareness = 1,
    DreamLand = 2,
    Memory = 3,
    Rain = 4,
    Snow = 5,
}
