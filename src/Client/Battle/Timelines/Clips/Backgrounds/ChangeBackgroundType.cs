namespace Assets.Modules.Battle;

/// <summary>Whether a background comes or goes.</summary>
public enum ChangeBackgroundType
{
    SetBackground = 0,
    CloseBackground = 1,
}
