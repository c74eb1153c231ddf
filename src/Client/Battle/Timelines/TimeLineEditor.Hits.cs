using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <remarks>How a value is spread over the hits of the timeline.</remarks>
public sealed partial class TimeLineEditor
{
    /// <summary>Where the next of several numbers jumps.</summary>
    public DamageValueInfo.Direction NowDirection;

    public int TotalWeight { get; private set; }

    public int RunEndWeight { get; private set; }

    public bool IsLastJumpHP => RunEndWeight == TotalWeight;

    public void AddJumpHPWeight(int weight, int hit)
    {
        Defenders.ForEach(defender => defender.AddJumpHPWeight(weight, hit));
        TotalWeight += weight * hit;
    }

    public void CalculationJumpHPWeight(int weight, int hit) => RunEndWeight += weight * hit;
}
