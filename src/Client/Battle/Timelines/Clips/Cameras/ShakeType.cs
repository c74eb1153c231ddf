namespace Assets.Modules.Battle;

/// <summary>Whether a shake is given by its number of swings or by the time of one.</summary>
public enum ShakeType
{
    Default = 0,
    Frequency = 1,
}
