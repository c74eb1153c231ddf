namespace Assets.Modules.Battle;

/// <summary>Plays a unit by the rules of its group.</summary>
public partial class BattleAI
{
    /// <summary>How often the unit was attacked, and how often it attacked. Rules may ask for both.</summary>
    public uint DefendTimes { get; private set; }

    public uint AttackTimes { get; private set; }

    public void IncrementDefendTimes() => DefendTimes++;

    public void IncrementAttackTimes() => AttackTimes++;
}
