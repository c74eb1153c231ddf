using System.Collections;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

// The ways out of the battle's scene.
public sealed partial class BattleWnd
{
    // PENDING(window): the finish exchange.
    public void BattleWinEvent() => StartRoutine(ToMainScene());

    public void OnClickRetreatBtn() => StartRoutine(ToMainScene());

    public void AddCaptrueList(uint enemyID, int prob) => m_CapturedCheckList.Add(new CapturedCheck { uEnemyID = enemyID, prob = prob });

    private void EndBattle()
    {
        m_SkillTipTwnA.Object.Active = false;
        BattleWinEvent();
    }

    private void GiveUp() => StartRoutine(ToMainScene());

    private IEnumerator ToMainScene()
    {
        TimeScale = 1;
        LoadingCanvas.ShowLoading();
        LoadingCanvas.SetLoad(0, 100);
        BattleCanvasTweenAlpha(1, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        yield return LoadingCanvas.LoadScene(MainScreen.SceneName);
    }
}
