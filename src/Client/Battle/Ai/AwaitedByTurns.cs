/*
 * Lets the AI call voice, wait and camera members on units and battles that do nothing here, so a
 * turn runs through without them.
 */
using System.Collections;
using BattleSpace;

namespace Assets.Modules.Battle;

// PENDING(turns): members of the same names take over by themselves; this file goes when all have come.
internal static class AwaitedByTurns
{
    extension(BattleUnit unit)
    {
        public void PlayStandByVoice() { }
        public void CheckNoActionState(bool noGray) { }
        public void RestoreTransPosAndDirect(bool direct) { }
        public void SetWait() { }
        public void ShowInfo() { }
        public void ResetHpBar() { }
        // Calls end at once, before returning, so a caller that waits for it goes on; the camera
        // members drop their callback.
        public void ShowChangeTurn(BattleBase battle, TimeLineEditorParameter parameter, Action<BattleUnit>? end) => end?.Invoke(unit);
    }

    extension(BattleBase battle)
    {
        public TimeLineEditorParameter TimeLineParamter => null!;
        public void CameraToFocusCell(GridPos pos, float size, Action? then) { }
        public IEnumerator CameraToFocusCellAni(GridPos pos, float size, Action? then) { yield break; }
    }
}
