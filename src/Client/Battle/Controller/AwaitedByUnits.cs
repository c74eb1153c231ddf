using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

// PENDING(units): members of the same names take over by themselves; this file goes when all have come.
internal static class AwaitedByUnits
{
    extension(BattleBase battle)
    {
        public void MoveCameraObj(Vector3 goal, float size, Action? then) { }
        public IEnumerator UnitSkillPosOnlyTimeLine(BattleUnit unit, List<BattleUnit> targets, string path, int dmg, BattleBase on, BattleCell? center, Action<TimeLineEditor>? end, bool isDialog, SkillSetting? skill) { yield break; }
    }
}
