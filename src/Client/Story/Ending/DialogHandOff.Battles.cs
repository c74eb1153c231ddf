/*
 * Leads from a talk to the result of the battle before it, into a battle, or back to the main
 * scene. Exit runs CheckResult when the ending carries a battle's result. A tutorial battle is
 * only asked for here: the reply arrives through OnBattleStart, which also serves a talk that
 * still plays, and ChangeToBattleRunner then loads the stage. _toBattle holds that routine, so
 * that a second reply is dropped while the first is being carried out.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.World;

namespace Vyr.Story;

// From a talk to the result of a battle, or into the next one.
public sealed partial class DialogHandOff
{
    private Routine? _toBattle;

    private IEnumerator CheckResult(M2C_BattleFinish reply)
    {
        var step = (TutorialGroup)Service<Character>().TStep;
        if (reply.Skip || step is TutorialGroup.Battle3 or TutorialGroup.Battle4 or TutorialGroup.Battle5)
        {
            yield return ToMainScene();
        }
        else if (step is TutorialGroup.Battle1 or TutorialGroup.Battle2)
        {
            // Battle1 asks for TutorialStage2 and Battle2 for TutorialStage3; the three later
            // steps went to the main scene above.
            StartTutorialBattle(step == TutorialGroup.Battle1 ? SysValSetting.ID.TutorialStage2 : SysValSetting.ID.TutorialStage3);
        }
        else
        {
            yield return _loading.Cover();
            yield return Wait.EndOfFrame;
            _loading.SetLoad(50, 100);
            BattleResult.Open(reply);
            Object.Destroy();
        }
    }

    /// <summary>
    /// A request that succeeds needs nothing more here, since OnBattleStart goes on from its reply.
    /// No stage set, a stage already passed or a failed request leads to the main scene, or the
    /// player would stay in a talk that has ended.
    /// </summary>
    private void StartTutorialBattle(SysValSetting.ID id)
    {
        var maps = Service<MapManager>();
        if (Settings.TryGetSysVal(id, out uint stage) && !maps.StageIsPass(stage))
            Ask<M2C_BattleStart>(() => maps.SendBattleStart(stage, BattleType.Normal), failed: () => StartRoutine(ToMainScene()));
        else
            StartRoutine(ToMainScene());
    }

    private void OnBattleStart(M2C_BattleStart reply)
    {
        // A talk that is on its way out leaves the battle to the screen that follows it.
        if ((_hasBegun && Ending.Receive == null) || _toBattle is { IsRunning: true })
            return;
        Object.Active = true;
        _toBattle = StartRoutine(ChangeToBattleRunner(reply));
    }

    private IEnumerator ChangeToBattleRunner(M2C_BattleStart reply)
    {
        if (reply.Result != BattleStartResult.Success || Settings.Stages.Find(reply.uStageID) is not { } stage)
        {
            yield return Refuse(reply);
            yield break;
        }

        yield return _loading.Cover();
        if (stage.FindTalkBefore() is { } talk)
        {
            // The battle gets its settings only when this new talk ends, as its finish action,
            // just before the talk loads the stage's scene.
            yield return DialogWnd.Create(talk, null, () => _battles.SetSrtting(reply), toSceneName: stage.ScenePath());
            Object.Destroy();
        }
        else
        {
            _battles.SetSrtting(reply);
            ToNextScene(stage.ScenePath());
        }
    }

    /// <summary>A talk that still plays goes on; one that has ended has only the main scene left.</summary>
    private IEnumerator Refuse(M2C_BattleStart reply)
    {
        if (reply.Result == BattleStartResult.Success)
            EngineLog.Error($"stage ID ERROR,id =  {reply.uStageID}");
        else
            StageExtensions.CheckStageDo(reply.Result);
        if (!_hasBegun)
            yield break;
        // An alert that opens by the next frame still holds back the main scene until it is
        // closed.
        yield return null;
        yield return Wait.While(() => WindowHost.Find<AlertMessage>() != null);
        yield return ToMainScene();
    }
}
