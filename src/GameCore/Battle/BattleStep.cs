namespace GameCore.BattleGameCore;

/// <summary>One command of a battle.</summary>
/// <param name="Sequence">Its place in the log, from 0.</param>
/// <param name="CommandValue">The skill; 0 for placements.</param>
/// <param name="TargetUid">The unit that acts or is placed.</param>
public readonly record struct BattleStep(
    uint Sequence, BattleCommand Command, int CommandValue, Guid TargetUid, BattleStepCell From, BattleStepCell To)
{
    public override string ToString() => $"#{Sequence} {Command} {From} -> {To}";
}
