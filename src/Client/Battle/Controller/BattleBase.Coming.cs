/*
 * Declares the signatures for ranges, walks, skills and the combo display, so that callers can
 * compile against them. Every body is a single throw, so a call ends in NotImplementedException
 * and changes no state.
 */
using System.Collections;
using Assets.Modules.Battle;

namespace BattleSpace;

// PENDING(skills): ranges, walks and skills; only their shape so far.
public partial class BattleBase
{
    public HashSet<GridPos> GetAllZOCsForUnit(BattleUnit unit) => throw new NotImplementedException();
    public List<FindMoveData> GetAllFindMovePath(BattleUnit unit) => throw new NotImplementedException();
    public List<FindMoveData> GetAllFindMovePathEndPointIncludeEnemy(BattleUnit unit) => throw new NotImplementedException();
    public static int GetMoveBeforeUseRAP(BattleUnit? unit, FindMoveData? aUseFMD) => throw new NotImplementedException();
    /// <summary>
    /// The compiler accepts the unassigned out lists only because the body never returns; one that
    /// does must set all three on every path, even if to empty lists.
    /// </summary>
    public void GetAllMoveCellsByUnitType(UnitType unitType, out List<GridPos> canGOV2s, out List<GridPos> canATKV2s, out List<GridPos> canPluralATKV2s) => throw new NotImplementedException();
    public FindMoveData? GetFMDFromMoveTmpToTargetPos(GridPos vFrom, GridPos vGoal, bool IngoreJump) => throw new NotImplementedException();
    public int DistanceOfTwoPos(GridPos startpos, GridPos endpos) => throw new NotImplementedException();
    public Dictionary<int, List<BattleUnit>> GetTargetDistance(BattleUnit unit) => throw new NotImplementedException();
    /// <summary>
    /// Nothing ties the nullable path to the result, so the compiler wants callers to check it for
    /// null even after true.
    /// </summary>
    public bool CheckFocusUnitCanMoveThenShowStep(GridPos pos, out FindMoveData? useFMD) => throw new NotImplementedException();
    /// <summary>
    /// Without a yield this is no iterator, so the exception comes at the call itself. Once the
    /// body has a yield, nothing in it runs until the enumerator is first advanced.
    /// </summary>
    public IEnumerator UnitMovePos(BattleUnit unit, bool IsAiMove, bool bPreview) => throw new NotImplementedException();

    /// <summary>Only asks: the cooldown begins when the use is played.</summary>
    public UseSkillData? SkillUseCtrl(BattleUnit Atker, BattleCell aBattleCell, BSkill? skill, IReadOnlyCollection<GridPos>? spreadArea) => throw new NotImplementedException();
    public void SkillTimeLinePlay(UseSkillData useSkill, float fDelay) => throw new NotImplementedException();
    public IEnumerator UnitSkillPos(UseSkillData useSkill, float delayTime) => throw new NotImplementedException();
    public IEnumerator UnitDeadAnim(BattleUnit unit, BattleUnit? atker, float fOver, Action? OnEnd) => throw new NotImplementedException();
    public void ShowAnotherUnits(bool bShow) => throw new NotImplementedException();
    public void ClearTargetMark() => throw new NotImplementedException();
    public void ShowComboHit(int nAddHit) => throw new NotImplementedException();
    public void CloseCombo() => throw new NotImplementedException();
}
