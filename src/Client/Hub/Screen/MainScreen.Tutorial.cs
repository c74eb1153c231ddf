using System.Collections;
using System.Numerics;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Social;
using Vyr.Tutorial;

namespace Vyr.Hub;

// What tutorials ask of the main screen.
public sealed partial class MainScreen : ITutorialHost
{
    private const string OpeningAnimation = "Assets/Bundles/GUI/Perform/OpeningMain/OpeningMainAniAll";
    private const float GuidePatience = 2;
    private const uint AskSkipString = 1007;
    private const uint SkipString = 1008;
    private const uint NoSkipString = 1009;

    [Wired] private SceneObject FullScreenMask = null!;

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.MainScreen;

    /// <summary>The server has taken the answer to the question whether to skip the tutorial.</summary>
    public void GoToTutorialBattle1()
    {
        LoadingCanvas.ShowLoading();
        LoadingCanvas.SetLoad(0, 100);
        if (!StartTutorialBattle(SysValSetting.ID.TutorialStage1))
            BeginWithoutTutorialBattle();
    }

    /// <summary>Asks new players whether they want to be shown around; again, if the server did not take their answer.</summary>
    public void AskSkipTutorial()
    {
        AlertYesNo.Create(
            StatusAreaWnd, AskSkipString, NoSkipString, SkipString,
            () => SetSkipTutorial(CharacterData.SkipTutorialState.NoSkipTutorial), () => SetSkipTutorial(CharacterData.SkipTutorialState.SkipTutorial));
    }

    public void SetTutorialDefault(TutorialKind kind, uint group)
    {
        if (kind != TutorialKind.Main)
            return;
        if (group == (uint)TutorialGroup.Draw_Card)
            StartRoutine(BeginTutorialWhenLoaded());
        else if (group == (uint)TutorialGroup.Continue_Login)
            ShowClockForGuide();
    }

    public void SetTutorialEvent(TutorialSetting step)
    {
        switch (step.Id)
        {
            case 10208 or 10601 or 10801:
                MoveForGuide(MoveRight);
                break;
            case 810:
                MoveForGuide(MoveLeft);
                break;
            case 10219:
                OpenForGuide(ScrectAreaWnd != null, OpenShopWnd);
                break;
            case 10516:
                OpenForGuide(ScrectAreaWnd != null, OpenHistoryWnd);
                break;
            case 10613:
                OpenForGuide(ScrectAreaWnd != null, () => ScrectAreaWnd?.OpenGuildWnd());
                break;
            case 10815:
                OpenForGuide(ScrectAreaWnd != null, OpenPvpWnd);
                break;
            case 811:
                OpenForGuide(RoomWnd != null, () => RoomWnd?.OpenHeroWnd());
                break;
            case 10401:
                OpenForGuide(true, OpenAdventureWnd);
                break;
            case 10402 when AdventureWnd is { } menu:
                menu.SetTutorialEvent(step);
                break;
            case 407:
                OpenForGuide(true, () => TopStatusBar.Instance?.OpenDrawCard(0));
                break;
            case 10226:
                TopStatusBar.Instance?.PlayReturnAction();
                TutorialWnd.Instance?.NextGuide();
                break;
            case 420 or 617 or 10710 when MapWnd.Alive():
                MapWnd.SetTutorialEvent(step);
                break;
            case 10108 or 10120 when MapWnd?.m_VillageWnd is { } village:
                village.SetTutorialEvent(step);
                break;
            case 421:
                StartBattleForGuide(SysValSetting.ID.TutorialStage4, goesOn: false);
                break;
            case 621:
                StartBattleForGuide(SysValSetting.ID.TutorialStage5, goesOn: true);
                break;
            case 1001:
                StartRoutine(MailWnd.Create(StatusAreaWnd));
                break;
            default:
                TutorialWnd.Instance?.NextGuide();
                break;
        }
    }

    public Vector2? FindPlace(TutorialSetting step) => MapWnd?.m_VillageWnd?.FindPlace(step);

    /// <summary>The story of new players, once; then the question, and the first battle.</summary>
    private IEnumerator OpenStartStory()
    {
        if (!Character.NeedOpenStartStory)
        {
            GoToTutorialBattle1();
            yield break;
        }

        var load = AssetLoader.LoadAsync<Template>(OpeningAnimation);
        yield return load;
        var story = load.GetAsset()?.Copy();
        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.While(() => story.Alive());
        FullScreenMask.Active = true;
        // The story leaves the loading panel behind.
        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.Until(() => IsLoaded);
        FadeIn();
        AskSkipTutorial();
    }

    /// <summary>Without a yes from the server the game can't begin, so the player is asked again.</summary>
    private void SetSkipTutorial(CharacterData.SkipTutorialState answer) => Ask<M2C_ChangeCharacterData>(
        () => Character.SendChangeStatus(ChangeDataType.SetSkipTutorialState, "", (uint)answer),
        reply =>
        {
            if (reply.Result != M2C_ChangeCharacterData.ResultType.Success)
                AskSkipTutorial();
        },
        AskSkipTutorial);

    private IEnumerator BeginTutorialWhenLoaded()
    {
        yield return Wait.Until(() => IsLoaded && m_MainCanvasTwnA is not { IsRunning: true });
        if (TutorialWnd.Instance is { Kind: TutorialKind.Main, TutorialGroupId: (uint)TutorialGroup.Draw_Card })
            yield return MapWnd?.MoveToPointOfDrawCard();
    }

    /// <summary>The guide speaks when the clock has turned. When both have gone, the other gifts of the day come, so that none is left for after the goodbye.</summary>
    private void ShowClockForGuide()
    {
        StartRoutine(ShowContinueLogin(BeginGuide, () => StartRoutine(GoOn())));
        // A tap would cut the show short, and with it the call for the guide.
        TutorialWnd.Instance?.Object.SetLastSibling();

        IEnumerator GoOn()
        {
            BeginGuide();
            yield return Wait.While(() => TutorialWnd.Instance != null);
            CheckActivityLoginGift(() => StartRoutine(CheckMainTutorial()));
        }

        static void BeginGuide()
        {
            if (TutorialWnd.Instance is { TutorialId: 0 } guide)
                guide.NextGuide();
        }
    }

    private static void MoveForGuide(Func<Action?, bool, bool> move)
    {
        if (!move(() => TutorialWnd.Instance?.NextGuide(), false))
            TutorialWnd.Instance?.RepeatGuide();
    }

    /// <summary>Opens a window, which goes on with the tutorial when it has shown itself, if it knows of it.</summary>
    private void OpenForGuide(bool canOpen, Action open)
    {
        if (!canOpen)
        {
            TutorialWnd.Instance?.NextGuide();
            return;
        }

        open();
        StartRoutine(GoOnAfter(TutorialWnd.Instance?.TutorialId));
    }

    private static IEnumerator GoOnAfter(uint? step)
    {
        yield return null;
        // A window that is still loading would open over the next step.
        yield return Wait.While(() => LoadingCanvas.IsWaiting);
        yield return Wait.Seconds(GuidePatience);
        if (TutorialWnd.Instance is { } overlay && overlay.TutorialId == step)
            overlay.NextGuide();
    }

    private void StartBattleForGuide(SysValSetting.ID id, bool goesOn)
    {
        var starts = Settings.TryGetSysVal(id, out uint stage);
        if (starts)
            AskForTutorialBattle(stage);
        if (!starts || goesOn)
            TutorialWnd.Instance?.NextGuide();
    }
}
