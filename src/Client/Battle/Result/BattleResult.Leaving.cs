/*
 * Takes the player away from the result, through Return to the main screen or through Retry into
 * another battle. A retry hides the screen and asks the server; OnBattleStart then shows it again
 * and, on success, changes the scene. Both ways end in Leave, which lets one way run and turns
 * later ones down. Where the main screen opens is handed over in BattleManager's fields, which are
 * set before the scene loads.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Sound;
using Vyr.Story;
using Vyr.World;

namespace BattleSpace;

// The ways out: to the main screen, or into the same battle again.
public sealed partial class BattleResult
{
    private const float LeaveTime = 0.5f;
    private const uint RetryString = 5068;
    private const string CommonBattleScene = "Bundles/Scenes/VyrBattle";

    [Wired] private Button DropOkBtn = null!;
    [Wired] private Button DropLaunchBtn = null!;

    private bool _isLeaving;

    private bool RestartBattleAlert => playerSetting.DetailsInForce.RestartBattleAlert;

    /// <summary>
    /// Clears the stage's flag as Return does but drops what it offers, so a retry shows neither
    /// dialog nor text. The screen is hidden while the answer is awaited and comes back if the
    /// request fails.
    /// </summary>
    public void RestartBattle() => Ask<M2C_BattleStart>(
        () =>
        {
            playerSetting.CheckMainFlagClear(TriggerActionType.ClearStage, StageSetting!.Index, out _);
            MapManager.SendBattleStart(StageSetting.Id, _reply.battleType);
            Object.Active = false;
        },
        failed: () => Object.Active = true);

    /// <param name="useNew">The stage has a scene of its own; otherwise the common one is given its land.</param>
    public void ChangeToBattleScene(M2C_BattleStart reply, bool useNew = true)
    {
        // An unknown stage is only logged; _isLeaving stays false, so the buttons go on working.
        if (Settings.Stages.Find(reply.uStageID) is { } stage)
            Leave(ChangeToBattleRunner(stage, reply, useNew ? stage.ScenePath() : CommonBattleScene));
        else
            EngineLog.Error("stage ID ERROR ");
    }

    private static void PlayBGM() => GData.Instance.GetService<SoundManager>()?.PlayBgm(StageExtensions.HomeBgm());

    /// <summary>No button counts once the screen is on its way out.</summary>
    private Action WhileHere(Action press) => () =>
    {
        if (!_isLeaving)
            press();
    };

    /// <summary>The way goes on while the screen is hidden, and the screen ends with it.</summary>
    private void Leave(IEnumerator way)
    {
        if (_isLeaving)
            return;
        // Set before the way starts, so that a second press during the loading cannot start
        // another.
        _isLeaving = true;
        Routine.StartFree(way);
    }

    private void Return()
    {
        playerSetting.CheckMainFlagClear(TriggerActionType.ClearStage, StageSetting!.Index, out var flag);
        // A dialog needs an EventValue other than 0 and takes over the change of scene itself.
        // With ShowText the player goes straight home and reads the string there; otherwise there
        // is no message.
        Leave(flag is { OtherEvent: OtherEventType.ShowDialog, EventValue: not 0 }
            ? DialogWnd.Create(flag.EventValue, () => Object.Active = false, LeaveAfterTalk, toSceneName: MainScreen.SceneName)
            : ToMainScene(flag is { OtherEvent: OtherEventType.ShowText } ? Settings.GetString(flag.EventValue) : null));

        void LeaveAfterTalk()
        {
            ChooseWayBack();
            Object.Destroy();
        }
    }

    /// <param name="message">What the player is told on arriving.</param>
    private IEnumerator ToMainScene(string? message = null)
    {
        var loading = Service<LoadingCanvas>();
        // The loading screen may be up already, and is then left alone.
        if (!loading.m_LoadingShowObj.Active)
            loading.ShowLoading();
        ChooseWayBack();
        yield return Wait.Seconds(LeaveTime);
        Object.Destroy();
        yield return ResultScreens.LoadMainScene();
        // Created after the main scene has loaded, so that it greets the player there.
        if (message != null)
            AlertMessage.Create(message);
    }

    /// <summary>
    /// The kind of battle decides first, and an event stage counts only if none of those kinds
    /// matched. If nothing matches, the target stays as it was. The area is 0 when there is no
    /// stage.
    /// </summary>
    private void ChooseWayBack()
    {
        var (type, area) = (BattleManager.BattleType, StageSetting?.StageAreaId ?? 0);
        if (type == BattleType.GuildWar)
            BattleManager.toTargetWnd = ToTargetWnd.GuildWar;
        else if (type == BattleType.MonsterPvp)
            BattleManager.toTargetWnd = ToTargetWnd.Pvp;
        else if (type == BattleType.History)
            (BattleManager.toTargetWnd, BattleManager.uSelectHistoryStageArea) = (ToTargetWnd.History, area);
        else if (type == BattleType.Dungeon)
            BattleManager.toTargetWnd = ToTargetWnd.Dungeon;
        else if (StageSetting?.StageType == StageType.Event)
            (BattleManager.toTargetWnd, BattleManager.param) = (ToTargetWnd.WeekActivity, area);
    }

    private void Retry()
    {
        if (RestartBattleAlert)
            AlertYesNo.Create(null, RetryString, okFunc: RestartBattle);
        else
            RestartBattle();
    }

    private void OnBattleStart(M2C_BattleStart reply)
    {
        // Undoes the hiding in RestartBattle before the result is looked at, so after a refusal
        // the player still has the screen to choose from.
        Object.Active = true;
        EngineLog.Info($"OnBattleStart , result = {reply.Result}");
        if (reply.Result == BattleStartResult.Success)
            ChangeToBattleScene(reply);
        else
            StageExtensions.CheckStageDo(reply.Result);
    }

    private IEnumerator ChangeToBattleRunner(StageSetting stage, M2C_BattleStart reply, string scene)
    {
        var loading = Service<LoadingCanvas>();
        loading.ShowLoading();
        // The screen is destroyed only once the loading screen covers it.
        yield return Wait.Until(() => loading.IsShowLoadEnd);
        Object.Destroy();
        if (stage.FindTalkBefore() is { } talk)
        {
            // With a talk before the battle, the dialog gets the scene's name and the callback
            // that hands over the reply, so the direct load below must not run as well.
            yield return DialogWnd.Create(talk, null, BeginAfterTalk, toSceneName: scene);
            yield break;
        }

        // The battle's data has to be in place before its scene loads.
        BattleManager.SetSrtting(reply);
        yield return StageExtensions.LoadSceneOrGoHome(scene);

        void BeginAfterTalk()
        {
            BattleManager.SetSrtting(reply);
            PlayBGM();
        }
    }
}
