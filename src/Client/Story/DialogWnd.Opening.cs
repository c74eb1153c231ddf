using System.Collections;
using Assets.Modules.Dialog;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// From the caller's wish to the first step.
public sealed partial class DialogWnd
{
    public const string Layout = "GUI/Dialog/Dialogwnd";

    private const uint StepsOfDialog = 100;
    private const float ScenePause = 0.5f;

    [Wired(".")] private TweenAlpha WindowFade = null!;

    private DialogHandOff? _handOff;

    /// <summary>The steps in the order of their file.</summary>
    public List<DialogInfo> DialogInfoDatas { get; private set; } = [];

    /// <summary>
    /// Opens a talk. The routine ends when the talk has begun, not when it is over; a talk that can't be played is over at once.
    /// </summary>
    /// <param name="SetFunc">Clears the caller's screen for the talk.</param>
    /// <param name="FinishFunc">Runs at the end, before any scene changes.</param>
    /// <param name="review">Plays by itself if the player wants that of stories that are seen again.</param>
    /// <param name="startFrom">The number of the first step that is played.</param>
    /// <param name="toSceneName">The scene that follows, such as "Bundles/Scenes/VyrMain".</param>
    /// <param name="receive">The answer to a won battle, whose result follows.</param>
    /// <param name="needWaitLoadInfo">The routine ends only when the first step is set up.</param>
    /// <param name="finishToReview">A way back through the main scene leads to the stories that can be seen again.</param>
    /// <param name="loadSceneNeedShowLoading">Maps load behind the loading overlay, and all portraits beforehand.</param>
    /// <param name="finishToVillage">A way back through the main scene leads into that village.</param>
    /// <param name="endNoShowLoading">The talk interrupts a battle, which goes on without the loading overlay.</param>
    /// <param name="nowBGM">That battle's music.</param>
    public static IEnumerator Create(
        uint DialogId, Action? SetFunc, Action? FinishFunc, bool review = false, bool editor = false, uint startFrom = 0, string toSceneName = "",
        M2C_BattleFinish? receive = null, bool needWaitLoadInfo = false, bool finishToReview = false, bool loadSceneNeedShowLoading = false,
        bool finishToVillage = false, uint villageId = 0, Action? RunAfterToVillage = null, bool endNoShowLoading = false, string nowBGM = "")
    {
        DialogWnd? window = null;
        yield return WindowHost.OpenAsync<DialogWnd>(opened: opened => window = opened);
        var holder = window?.Object ?? new SceneObject(nameof(DialogHandOff));
        holder.Survive();
        var handOff = holder.Add<DialogHandOff>();
        handOff.Ending = new DialogEnding(
            FinishFunc, editor, receive, toSceneName, finishToReview, finishToVillage, villageId, RunAfterToVillage, endNoShowLoading, nowBGM);
        SetFunc?.Invoke();
        if (window == null)
        {
            EngineLog.Error($"Assets/Bundles/{Layout} load fail");
            handOff.Begin(hasLeftScene: false);
            yield break;
        }

        (window._handOff, window.IsEditor) = (handOff, editor);
        window.WindowFade.StopAt(0);
        if (review)
            window.ChangeAutoPic(Service<PlayerSetting>().DetailsInForce.ReviewPlayAuto);
        var reading = window.LoadDialogInfo(DialogId, startFrom, loadSceneNeedShowLoading);
        if (needWaitLoadInfo)
            yield return reading;
    }

    /// <summary>Tells the talk of a place at the player's first visit. If the game is closed before its end, it comes again.</summary>
    /// <param name="key">Where the device keeps that the talk was heard.</param>
    public static void TellOnce(uint talk, string key)
    {
        if (talk != 0 && !Preferences.Has(key))
            Routine.StartFree(Create(
                talk, null, () => Preferences.Set(key, 1), needWaitLoadInfo: true, endNoShowLoading: true, nowBGM: Service<SoundManager>().GetPlayingBgmName()));
    }

    private Routine LoadDialogInfo(uint dialogId, uint startFrom, bool showsLoading) => StartRoutine(SetDialogInfo(dialogId, startFrom, showsLoading));

    private IEnumerator SetDialogInfo(uint dialogId, uint startFrom, bool showsLoading)
    {
        yield return Wait.EndOfFrame;
        var load = Asset.LoadAsync<TextAsset>($"{Constants.DIALOGVYR_PATH}{dialogId}.txt");
        yield return load;
        if (!ReadScript(load.Result?.Text, dialogId * StepsOfDialog + startFrom))
        {
            SetDialogInfoFailed();
            yield break;
        }

        // Routines of their own: whatever breaks in them, the player gets to the skip button.
        yield return StartRoutine(Preload(showsLoading));
        LoadingCanvas.SetLoad(95, 100);
        yield return StartRoutine(Init(DialogInfoDatas[0]));
        WindowFade.ResetToPlay();
        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.While(() => LoadingCanvas.m_LoadingShowObj.Active);
        BtnArea.Active = true;
        StartRoutine(DoDialogAction());
    }

    /// <summary>False if nothing is left to play. The loader has told of a missing file.</summary>
    private bool ReadScript(string? text, uint firstStep)
    {
        if (text == null)
            return false;
        if (string.IsNullOrWhiteSpace(text))
        {
            EngineLog.Warning("readText is null");
            return false;
        }

        var isWhole = DialogScript.TryRead(text, out var steps);
        DialogInfoDatas = steps.FindAll(step => step.uDialogInfoID >= firstStep);
        if (DialogInfoDatas.Count == 0 && isWhole)
            EngineLog.Warning($"The dialog has no step from {firstStep} on.");
        return DialogInfoDatas.Count > 0;
    }

    private void SetDialogInfoFailed() => ExitWndSetUp();

    private IEnumerator Preload(bool showsLoading)
    {
        var bHasScene = DialogInfoDatas.Exists(HasScene);
        yield return GetRes();
        LoadingCanvas.SetLoad(10, 100);
        if (bHasScene)
        {
            yield return showsLoading ? LoadingCanvas.Cover() : Wait.Seconds(ScenePause);
            LoadingCanvas.SetLoad(15, 100);
            yield return PreLoadingAllRes(DialogInfoDatas);
            yield return Wait.Seconds(ScenePause);
        }

        if (showsLoading)
            yield return PreloadPortraits();
    }

    private IEnumerator PreloadPortraits()
    {
        List<DialogCharaSetObj> portraits = [];
        foreach (var hero in DialogInfoDatas.SelectMany(step => step.aDialogHeros).Select(info => info.uDialogHeroId).Distinct())
        {
            var portrait = MakePortrait();
            portraits.Add(portrait);
            StartRoutine(portrait.PreLoadAllSpineAnim(hero));
        }

        yield return Wait.While(() => portraits.Exists(portrait => portrait.m_preloading));
        portraits.ForEach(portrait => portrait.Object.Destroy());
    }
}
