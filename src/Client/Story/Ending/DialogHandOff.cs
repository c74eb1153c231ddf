using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Sound;
using Vyr.World;

namespace Vyr.Story;

/// <summary>
/// Takes the player from the end of a talk to where its caller asked, and destroys the talk's object. It stands beside the
/// window, so that it works without one too, and no reset of a step can stop it.
/// </summary>
public sealed partial class DialogHandOff : GameComponent
{
    private const float ClosingTime = 0.5f;

    private readonly LoadingCanvas _loading = Service<LoadingCanvas>();
    private readonly BattleManager _battles = Service<BattleManager>();
    private readonly SoundManager _sound = Service<SoundManager>();
    private string _musicBefore = "";
    private bool _hasBegun;

    public DialogEnding Ending { get; set; } = null!;

    /// <param name="hasLeftScene">A battle map has replaced the scene in which the talk began.</param>
    public void Begin(bool hasLeftScene)
    {
        _hasBegun = true;
        StartRoutine(Exit(hasLeftScene));
    }

    protected override void OnCreated()
    {
        _musicBefore = _sound.GetPlayingBgmName();
        Listen(_battles.OnBattleStart, OnBattleStart);
        // A line that is lost for good ends the talk with all else.
        Listen(_loading.LeavingForTitle, Object.Destroy);
    }

    private IEnumerator Exit(bool hasLeftScene)
    {
        var staysHere = Ending is { IsEditor: false, Receive: null, ToSceneName: "" } && !hasLeftScene;
        var music = Ending.EndNoShowLoading ? Ending.NowBattleBGM : staysHere ? _musicBefore : "";
        if (music == "")
            _sound.DestroyBGM();
        else
            _sound.PlayBgm(music);

        switch (Ending)
        {
            case { IsEditor: true }:
                Finish();
                yield return FadeAway();
                Object.Destroy();
                yield break;
            case { Receive: { } reply }:
                yield return CheckResult(reply);
                yield break;
            case { ToSceneName: not "" }:
                yield return _loading.Cover();
                Finish();
                ToNextScene(Ending.ToSceneName);
                yield break;
            case { FinishAction: not null }:
                if (!Ending.EndNoShowLoading)
                    yield return _loading.Cover();
                Finish();
                break;
            case { FinishToReview: true } or { FinishToVillage: true }:
                yield return ToMainScene();
                yield break;
        }

        yield return hasLeftScene ? ToMainScene() : CloseDown();
    }

    /// <summary>A finish action that fails must not leave the player in the talk.</summary>
    private void Finish()
    {
        if (Ending.FinishAction is { } action)
            Guard.Run(this, action);
    }

    private Wait FadeAway()
    {
        Get<TweenAlpha>()?.PlayReverse();
        return Wait.Seconds(ClosingTime);
    }

    private IEnumerator CloseDown()
    {
        yield return FadeAway();
        if (!Ending.EndNoShowLoading)
            _loading.SetLoad(100, 100);
        Object.Destroy();
    }

    private IEnumerator ToMainScene()
    {
        yield return _loading.Cover();
        (_battles.toTargetWnd, _battles.villageId, _battles.RunAfterToTargetWnd) = Ending switch
        {
            { FinishToReview: true } => (ToTargetWnd.Review, 0u, null),
            { FinishToVillage: true } => (ToTargetWnd.Village, Ending.VillageId, Ending.RunAfterToVillage),
            _ => (ToTargetWnd.None, 0u, null),
        };
        Routine.StartFree(_loading.LoadScene(MainScreen.SceneName));
        Object.Destroy();
    }

    private void ToNextScene(string scene)
    {
        Routine.StartFree(StageExtensions.LoadSceneOrGoHome(scene));
        Object.Destroy();
    }
}
