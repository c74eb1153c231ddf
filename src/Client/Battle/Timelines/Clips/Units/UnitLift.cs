using BattleSpace;

namespace Assets.Modules.Battle;

public static class UnitLift
{
    /// <summary>The lift of a figure that stands.</summary>
    public const float Rest = -0.2f;

    /// <summary>The board's z of a unit on a cell of height 0.</summary>
    public const float Ground = -1.1f;

    extension(BattleUnit unit)
    {
        /// <summary>How high the figure is drawn above the unit's place.</summary>
        public float Lift
        {
            get => unit.View?.Object.LocalPosition.Y ?? Rest;
            set
            {
                if (unit.View?.Object is { } view)
                    view.LocalPosition = view.LocalPosition with { Y = value };
            }
        }
    }
}
