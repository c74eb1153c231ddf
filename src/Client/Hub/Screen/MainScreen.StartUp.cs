using System.Collections;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Tutorial;

namespace Vyr.Hub;

// How the screen begins: with the tutorial for new players, and for everybody else with what there is to see, one thing
// after the other. Each step starts the next when the player is done with it.
public sealed partial class MainScreen
{
    private bool IsLoaded => !LoadingCanvas.m_LoadingShowObj.Active;

    private IEnumerator StartUp()
    {
        Listen(BattleManager.OnBattleStart, OnBattleStart);
        PrepareFades();
        UIScreenSet();
        Listen(LoadingCanvas.LeavingForTitle, RemoveEventCallback);
        Listen(LoadingCanvas.LossRead, () => StartRoutine(BeginAnew()));
        Listen(Character.ReceiveSendChangeStatus, CheckMainFlag);
        if (Character.NeedTutorial && (Character.TStep == 0 || TutorialStageOf(Character.TStep) != null))
        {
            // The opening story or a battle comes first, and the screen stays unseen.
            yield return CheckMainTutorial();
            yield break;
        }

        PlayBGM();
        LoadingCanvas.SetLoad(0, 100);
        InterfaceInitialize();
        if (Character.NeedTutorial)
        {
            yield return CheckMainTutorial();
            LoadingCanvas.SetLoad(100, 100);
        }
        else
        {
            CheckContinueLogin();
        }
    }

    /// <summary>Goes on with the main tutorial where the player left it.</summary>
    private IEnumerator CheckMainTutorial()
    {
        if (!Character.NeedTutorial)
        {
            CheckContinueLogin();
        }
        else if (Character.TStep == 0)
        {
            yield return OpenStartStory();
        }
        else if (TutorialStageOf(Character.TStep) is { } stage)
        {
            if (!StartTutorialBattle(stage))
                BeginWithoutTutorialBattle();
        }
        else
        {
            var group = (TutorialGroup)(Character.TStep + 1);
            // A battle follows on the first summons, and the clock goes on by itself.
            var goesOn = group is not (TutorialGroup.Draw_Card or TutorialGroup.Continue_Login);
            yield return TutorialWnd.CreateSingleton(
                StatusAreaWnd, TutorialKind.Main, (uint)group, 0, goesOn ? () => StartRoutine(CheckMainTutorial()) : null);
        }
    }

    /// <summary>The battle that comes after a step of the tutorial, as a system value.</summary>
    private static SysValSetting.ID? TutorialStageOf(byte step) => step switch
    {
        1 => SysValSetting.ID.TutorialStage2,
        2 => SysValSetting.ID.TutorialStage3,
        4 => SysValSetting.ID.TutorialStage4,
        6 => SysValSetting.ID.TutorialStage5,
        _ => null,
    };

    /// <summary>Asks for the battle, unless there is none or it is won already.</summary>
    private bool StartTutorialBattle(SysValSetting.ID id)
    {
        if (!Settings.TryGetSysVal(id, out uint stage) || MapManager.StageIsPass(stage))
            return false;
        AskForTutorialBattle(stage);
        return true;
    }

    private void AskForTutorialBattle(uint stage) => Ask<M2C_BattleStart>(() => MapManager.SendBattleStart(stage, BattleType.Normal), failed: StayHere);

    /// <summary>The screen was to stay unseen until the battle; now it is needed after all.</summary>
    private void BeginWithoutTutorialBattle()
    {
        FullScreenMask.Active = false;
        PlayBGM();
        InterfaceInitialize();
        CheckContinueLogin();
    }
}
