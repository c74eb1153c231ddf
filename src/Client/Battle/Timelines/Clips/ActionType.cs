namespace Assets.Modules.Battle;

/// <summary>Whom a clip acts on.</summary>
public enum ActionType
{
    Attacker = 0,
    Defender = 1,
}
