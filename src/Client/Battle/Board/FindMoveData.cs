namespace Assets.Modules.Battle;

/// <summary>A cell that a unit can reach, and the way there.</summary>
public class FindMoveData
{
    public GridPos vFrom;
    public GridPos vTo;
    public int nCostStep;
    public MoveStep[] passSteps = [];

    public override string ToString() =>
        $"({vFrom.x},{vFrom.y})->({vTo.x},{vTo.y}) cost: {nCostStep}    {string.Concat(passSteps.Select(step => $"\n{step.Direct}"))}";
}
