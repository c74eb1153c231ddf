using System.Numerics;
using BattleSpace;

namespace Assets.Modules.Battle;

public static class UnitLift
{
    /// <summary>The lift of a figure that stands.</summary>
    public const float Rest = -0.2f;

    extension(BattleUnit unit)
    {
        /// <summary>The point of the world below its feet.</summary>
        public Vector3 Ground => unit.Object.Position + (unit.m_ShadowObj?.LocalPosition ?? default);

        /// <summary>How high the figure is drawn above the unit's place.</summary>
        public float Lift
        {
            get => unit.View?.transform.LocalPosition.Y ?? Rest;
            set
            {
                if (unit.View?.transform is { } view)
                    view.LocalPosition = view.LocalPosition with { Y = value };
            }
        }
    }
}
