namespace Assets.Modules.Battle;

/// <summary>Whom a clip acts on that can take both sides at once.</summary>
public enum ActionType2
{
    Attacker = 0,
    Defender = 1,
    All = 2,
}
