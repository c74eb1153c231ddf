using BattleSpace;

namespace Assets.Modules.Battle;

// PENDING(timeline): the controller's rule of the same name takes over by itself; this file goes then.
internal static class Awaited
{
    extension(BattleBase)
    {
        public static GridPos GetFinalSkillSettingHasMoveToCastPos(GridPos from, GridPos to) =>
            to + (to.x != from.x ? new GridPos(Math.Sign(to.x - from.x), 0) : new GridPos(0, Math.Sign(to.y - from.y)));
    }
}
