using static BattleSpace.BattleBase;

namespace BattleSpace;

/// <summary>The unit stays where its figure has walked to.</summary>
public sealed class WalkPlan(BattleBase battle, BattleUnit unit) : Plan(battle, unit)
{
    public override CtrlState Question => CtrlState.MovingCheck;
}
