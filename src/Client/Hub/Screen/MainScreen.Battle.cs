using System.Collections;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Story;
using Vyr.Tutorial;
using Vyr.World;

namespace Vyr.Hub;

// The way into a battle: through its story, if there is one to tell, to the battle's own scene.
public sealed partial class MainScreen
{
    private const float FadeTime = 0.5f;
    private const uint NotOpenString = 3103;
    private const uint AllRestingString = 4337;

    private Routine? m_ChangeToBattleCor;

    private void OnBattleStart(M2C_BattleStart reply)
    {
        // An open talk takes the player into the battle itself.
        if (WindowHost.Find<DialogWnd>() is { ReadyToSkip: false })
            return;
        Object.Active = true;
        if (reply.Result == BattleStartResult.Success)
        {
            if (m_ChangeToBattleCor is not { IsRunning: true })
                m_ChangeToBattleCor = StartRoutine(ChangeToBattleRunner(reply));
            return;
        }

        if (reply is { battleType: BattleType.GuildWar, Result: BattleStartResult.AtkCountNotEnough })
            AlertMessage.Create(AllRestingString);
        else
            StageExtensions.CheckStageDo(reply.Result);
        StayHere();
    }

    private IEnumerator ChangeToBattleRunner(M2C_BattleStart reply)
    {
        if (Settings.Stages.Find(reply.uStageID) is not { } stage)
        {
            EngineLog.Warning($"stage ID ERROR,id =  {reply.uStageID}");
            StayHere();
            yield break;
        }

        if (MapWnd is { IsStagePageShow: true, VillageWndAct: false })
            yield return MapWnd.CloseStagePage();
        MainCanvasTweenA(0, 1, FadeTime, 1);
        if (IsLoaded)
            yield return LoadingCanvas.Cover();
        var scene = stage.ScenePath();
        if (stage.FindTalkBefore() is { } talk)
        {
            yield return DialogWnd.Create(talk, null, () => BattleManager.SetSrtting(reply), toSceneName: scene);
            yield break;
        }

        BattleManager.SetSrtting(reply);
        yield return LoadingCanvas.LoadScene(scene);

        // The change of scenes ends this routine. Whoever comes here has no battle to go to.
        AlertMessage.Create(NotOpenString);
        StayHere();
    }

    /// <summary>No battle begins. The player gets back what the attempt has covered.</summary>
    private void StayHere()
    {
        if (ScrollState == null)
            BeginWithoutTutorialBattle();
        else
            TutorialWnd.Instance?.GiveUp();
        LoadingCanvas.SetLoad(100, 100);
    }
}
