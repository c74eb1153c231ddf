using System.Collections;
using Assets.Modules.Battle;

namespace BattleSpace;

// PENDING(commands): what the deployment calls. Delete this file, and the line in ConnectDeployment that stands in for ClickFloor.
public sealed partial class BattleWnd
{
    public void SetLeftInfo(BHero hero) { }

    public void SetBottomTipAlert(bool bShowOK, string pContext, int uBeforeRap, int uAfterRap) { }

    public void onClickAlertBack() { }

    public void ClickPlayerUnit(BattleUnit unit, bool bForAlertBack, bool bDontMoveCamera) { }

    public void ClickOtherUnit(BattleUnit unit, bool bDontMoveCamera) { }

    public IEnumerator ShowATKPreview(BattleUnit atkUnit, BattleUnit TargetUnit, BattleCell battleCell)
    {
        yield break;
    }

    public IEnumerator ShowSkillPreview(BSkill skill, BattleUnit atkUnit, BattleCell battleCell)
    {
        yield break;
    }
}
