/*
 * Sets up zoom, scenery, sound, portraits and log entries for a step. Init does so in full for the
 * first step; UpdateInit compares each later step with PlayingInfo and changes what differs, then
 * starts the step's actions. PlayingInfo therefore has to stay the old step until the comparisons
 * are done, and be the new one before NarrationLine and TalkLine are read.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Story;

// Brings the screen into the state that a step asks for, before the step acts.
public sealed partial class DialogWnd
{
    /// <summary>
    /// Indexed by cCameraBetweenType: 0 gives 1, 1 gives 1.2 and 2 gives 1.5.
    /// </summary>
    private static readonly float[] Zooms = [1, 1.2f, 1.5f];

    [Wired] private Template DialogCharaSetObjPrefab = null!;

    /// <summary>
    /// The looping background sound, null if the step names none. It plays on across steps that
    /// name the same sound.
    /// </summary>
    private SoundPlayer? BackGraoundSE;

    /// <summary>The step that is playing; an empty one until the first is set up.</summary>
    public DialogInfo PlayingInfo { get; private set; } = new();

    /// <summary>Scales the stage to the level at which the step begins.</summary>
    public void SetZoom(DialogInfo step)
    {
        // A level of 3 or more leaves both the scale and a running zoom as they are.
        if (step.cCameraBetweenType >= Zooms.Length)
            return;
        // The zoom of the step before may still be under way.
        if (ActionArea.Get<TweenScale>() is { } zoom)
            zoom.Enabled = false;
        ActionArea.LocalScale = new Vector3(Zooms[step.cCameraBetweenType], Zooms[step.cCameraBetweenType], 1);
    }

    /// <summary>Keeps, makes and removes portraits until they are those of the step.</summary>
    public IEnumerator SetPortraits(DialogInfo step)
    {
        // Matched by uDialogHeroInfoId: with 1 and 2 on screen and a step that lists 2 and 3,
        // portrait 1 is destroyed, 2 updated and 3 made. FindAll yields a list of its own, so
        // Charas can shrink inside the loop.
        foreach (var gone in Charas.FindAll(portrait => !step.aDialogHeros.Exists(info => info.uDialogHeroInfoId == portrait.HeroInfo.uDialogHeroInfoId)))
        {
            Charas.Remove(gone);
            gone.Object.Destroy();
        }

        foreach (var info in step.aDialogHeros)
        {
            if (Charas.Find(portrait => portrait.HeroInfo.uDialogHeroInfoId == info.uDialogHeroInfoId) is { } kept)
            {
                yield return kept.UpdateData(info);
                continue;
            }

            Charas.Add(MakePortrait());
            yield return Charas[^1].SetData(ActionCanvasScaler, info);
        }

        // Comes last, when Charas holds the full set for the step.
        Charas.ForEach(portrait => portrait.SetDepth());
    }

    private static bool HasScene(DialogInfo step) => step.pBackgroundMapScene != "" || step.aDialogSDList.Count > 0;

    /// <summary>
    /// Leaves Charas alone: the caller adds the portrait there, or destroys it after use as
    /// PreloadPortraits does.
    /// </summary>
    private DialogCharaSetObj MakePortrait() => DialogCharaSetObjPrefab.Copy<DialogCharaSetObj>(CharaAnchor);

    /// <summary>
    /// An empty name gives null, so callers stop the result with a null check. Backslashes in names
    /// become slashes.
    /// </summary>
    private SoundPlayer? PlaySE(string name, bool loops) => name == "" ? null : Sound.PlaySound(name.Replace('\\', '/'), loops);

    private IEnumerator Init(DialogInfo step)
    {
        // Assigned at once, as there is no earlier step to compare with.
        PlayingInfo = step;
        SetZoom(step);
        yield return SetSettingEffect(step.cSettingEffectType);
        yield return SetBackgroundPic(step.cBackgroundSetType, step.pBackgroundPic);
        if (HasScene(step))
        {
            yield return LoadMapAndSD(step.pBackgroundMapScene, step.aDialogSDList);
            PlaceCamera(step.aCameraMovePos);
        }

        if (step.pBackgroundBGM != "")
            Sound.PlayBgm(step.pBackgroundBGM.Replace('\\', '/'), SoundManager.DefaultExtension, SoundManager.DefaultBgmPath, cancelWhenPlaying: false);
        BackGraoundSE = PlaySE(step.pBackgroundSE, loops: true);
        yield return SetPortraits(step);
        yield return CameraAction();
        DialogLogWnd.AddDialog(NarrationLine);
        DialogLogWnd.AddDialog(TalkLine);
    }

    /// <summary>
    /// Runs from CheckNextDialogInfo, after the old step's routines have been stopped and its exits
    /// played.
    /// </summary>
    private IEnumerator UpdateInit(DialogInfo step)
    {
        // Taps are ignored from here until DoDialogAction clears bLoadingInfo.
        CloseStep();
        ForgetTimeLine();
        SetZoom(step);
        yield return UpdateScenery(step, PlayingInfo);
        // With a line to come the box stays open, and AnnounceSpeaker below changes its name.
        if (step.uTalkSettingId == 0)
            CloseTalkArea();
        if (step.uNarrationSettingId == 0)
            yield return CloseNarrationArea();
        if (step.pBackgroundBGM != PlayingInfo.pBackgroundBGM)
            yield return ChangeBGM(step.pBackgroundBGM);
        // An unchanged name isn't restarted; an empty one stops the old sound and leaves null.
        if (step.pBackgroundSE != PlayingInfo.pBackgroundSE)
        {
            BackGraoundSE?.Stop();
            BackGraoundSE = PlaySE(step.pBackgroundSE, loops: true);
        }

        yield return SetPortraits(step);
        // The old step is needed up to here for the comparisons; the log and the narration check
        // below read the new one.
        PlayingInfo = step;
        // A tap that hurried the old step would otherwise make the new one count as complete at
        // its first tap.
        ForgetHurry();
        DialogLogWnd.AddDialog(NarrationLine);
        DialogLogWnd.AddDialog(TalkLine);
        // A narration closes the speech box, so the speaker is announced just when there is none.
        if (!CheckHaveNarration())
            AnnounceSpeaker();
        StartRoutine(DoDialogAction());
    }

    /// <summary>What differs changes now, or is held back until the step's transition covers the screen.</summary>
    private IEnumerator UpdateScenery(DialogInfo step, DialogInfo old)
    {
        // Any stage effect other than 0 holds changes back.
        var holdsBack = step.cStageEffectType != 0;
        if (step.cSettingEffectType != old.cSettingEffectType)
        {
            if (holdsBack)
                HoldBackEffect(step.cSettingEffectType);
            else
                yield return SetSettingEffect(step.cSettingEffectType);
        }

        var (type, picture) = (step.cBackgroundSetType, step.pBackgroundPic);
        // Type 0 with no picture means no change, so the old background stays.
        if ((type != 0 || picture != "") && (type, picture) != (old.cBackgroundSetType, old.pBackgroundPic))
        {
            if (holdsBack)
                HoldBackPicture(type, picture);
            else
                yield return SetBackgroundPic(type, picture);
        }

        // Changing to an empty map clears the figures and loads nothing. On the same map, a step
        // with figures calls the loader even if it has a transition.
        var isOtherMap = step.pBackgroundMapScene != old.pBackgroundMapScene;
        if (isOtherMap)
            ClearFigures();
        if (isOtherMap && holdsBack)
            HoldBackMap(step.pBackgroundMapScene);
        else if (isOtherMap ? step.pBackgroundMapScene != "" : step.aDialogSDList.Count > 0)
            yield return LoadMapAndSD(step.pBackgroundMapScene, step.aDialogSDList);
    }
}
