using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

// PENDING(timeline): members of the same names take over by themselves; this file goes when all have come.
internal static class Awaited
{
    extension(BattleUnit unit)
    {
        public bool IsRight => false;

        public void SetTimeLine() { }

        public void HideInfo() { }

        public void TimeLineEnd() { }
    }

    extension(BattleBase battle)
    {
        public SceneObject? m_Cells => null;

        public Picture? BattleCameraDefaultMaterial => null;

        public Picture? SpecialCameraDefaultMaterial => null;

        public Picture? CutInCameraDefaultMaterial => null;
    }
}
