namespace GameCore.BattleGameCore;

/// <summary>Walks towards the target. The distances are checked, but no decision depends on them.</summary>
public class AiActCloseToTarget : AiAct
{
    public readonly int DistToTarget;
    public readonly int DistToStart;

    public AiActCloseToTarget(string distToTarget, string distToStart) =>
        IsValid = AiNumber.TryParseOptional(distToTarget, out DistToTarget) & AiNumber.TryParseOptional(distToStart, out DistToStart);
}
