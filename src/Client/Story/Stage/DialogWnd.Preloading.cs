/*
 * Loads ahead what a list of steps refers to. GetRes fills _effects with the effects that some
 * step uses, and EffectOf reads them from there later. PreLoadingAllRes goes through maps, board,
 * figures, timelines and the first picture, in that order, because the board belongs to the map's
 * scene and the figures stand on the board. LoadTogether runs the figures' and timelines' jobs
 * side by side and gives up on them after a number of frames, so a slow asset delays the talk but
 * can't block it.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// What the steps will need is loaded once behind the overlay, so that none of them stalls.
public sealed partial class DialogWnd
{
    public const string EffectFolder = "Scenario/";

    private const int CutInCameraOrder = 90;

    // The frames after which the talk begins without what is still loading.
    private const int FigurePatience = 600;
    /// <summary>
    /// Counted in frames, not seconds: at 60 frames a second this is some 83 seconds, and the 600
    /// for the figures are 10.
    /// </summary>
    private const int TimeLinePatience = 5000;

    private static readonly Wait AfterWarmUp = Wait.Seconds(0.5f);

    /// <summary>
    /// Ties each effect to the steps that need it. GetRes and EffectsOf both go by these
    /// conditions, so an effect missing here is loaded only when EffectOf asks for it.
    /// </summary>
    private static readonly EffectAsset[] EffectAssets =
    [
        new("CircleGradients001", "DreamLandEffect", step => Has(step, SettingEffectType.DreamLand), NeedsPostProcess: true),
        new("Monochrome001", "MemoryEffect", step => Has(step, SettingEffectType.Memory), NeedsPostProcess: true),
        new("Awareness001", "AwarenessEffect", step => Has(step, SettingEffectType.Awareness), NeedsPostProcess: true),
        new("Rain001", "RainEffect", step => Has(step, SettingEffectType.Rain), NeedsPostProcess: true),
        new("Snow001", "SnowEffect", step => Has(step, SettingEffectType.Snow), NeedsPostProcess: true),
        new("Smoke001", "FallEffect", step => step.cShakeEffectType == (byte)ShakeEffectType.Fall),
        new("Linework002_RtoL", "ToLeftSLEffect", step => Has(step, ActionEffectType.LeftSpeedLine)),
        new("Linework002_LtoR", "ToRightSLEffect", step => Has(step, ActionEffectType.RightSpeedLine)),
        new("Linework002_BtoT", "ToUpSLEffect", step => Has(step, ActionEffectType.UpSpeedLine)),
        new("Linework002_TtoB", "ToDownSLEffect", step => Has(step, ActionEffectType.DownSpeedLine)),
        new("Linework001", "ToInSLEffect", step => Has(step, ActionEffectType.InSpeedLine), NeedsPostProcess: true),
        new("Linework003", "ToOutSLEffect", step => Has(step, ActionEffectType.OutSpeedLine)),
        .. Variants("Strike", ActionEffectType.Blow),
        .. Variants("Slash", ActionEffectType.Slash),
        new("Cast001", "CastEffect", step => Has(step, ActionEffectType.Casting)),
        new("Wave001", "WaveEffect", step => Has(step, ActionEffectType.WaveShake)),
        new(OpenEyeEffect, "OpenEyeEffect", step => Has(step, StageEffectType.OpenEye), NeedsPostProcess: true),
        new(CloseEyeEffect, "CloseEyeEffect", step => Has(step, StageEffectType.CloseEye), NeedsPostProcess: true),
        new(EnterDreamEffect, "EnterDreamEffect", step => Has(step, StageEffectType.EnterDream)),
        new(ExitDreamEffect, "ExitDreamEffect", step => Has(step, StageEffectType.ExitDream)),
    ];

    /// <summary>
    /// Keyed by the name below EffectFolder. A null value marks an effect that failed to load, and
    /// EffectOf then returns null without trying again.
    /// </summary>
    private readonly Dictionary<string, Template?> _effects = [];

    /// <summary>The names of a step's effects below <see cref="EffectFolder"/>.</summary>
    public static IEnumerable<string> EffectsOf(DialogInfo step) => EffectAssets.Where(effect => effect.IsUsedBy(step)).Select(effect => effect.Name);

    /// <summary>
    /// The enum's type selects the field that is compared, so one step can match a setting, an
    /// action and a stage effect at once.
    /// </summary>
    private static bool Has(DialogInfo step, SettingEffectType type) => step.cSettingEffectType == (byte)type;

    private static bool Has(DialogInfo step, ActionEffectType type) => step.cActionEffectType == (byte)type;

    private static bool Has(DialogInfo step, StageEffectType type) => step.cStageEffectType == (byte)type;

    /// <summary>
    /// One entry for each mode from 1 to 3. For Slash and mode 2 the name is "Slash002", the title
    /// "Slash2Effect", and only steps with that action and cActionModeType 2 use it.
    /// </summary>
    private static IEnumerable<EffectAsset> Variants(string name, ActionEffectType type) => Enumerable.Range(1, 3).Select(mode =>
        new EffectAsset($"{name}00{mode}", $"{type}{mode}Effect", step => Has(step, type) && step.cActionModeType == mode));

    /// <summary>
    /// Only loads; the result isn't kept here. The path has to be built just as in
    /// PlayDialogTimeLine, which asks for the same asset when the step plays.
    /// </summary>
    private static IEnumerator SetPreLoadTimeLime(string path)
    {
        var load = Asset.LoadAsync<Template>(TimeLineEditor.SkillFolder + path);
        yield return load;
        if (load.Result == null)
            EngineLog.Warning($"Dialog PreLoadTimeLine Failed. Path = {TimeLineEditor.SkillFolder}{path}");
    }

    /// <summary>An effect by its name below "Scenario/". One that the steps did not announce is loaded now.</summary>
    private Template? EffectOf(string name) => _effects.TryGetValue(name, out var effect) ? effect : Asset.Load<Template>(EffectFolder + name);

    private IEnumerator GetRes()
    {
        foreach (var effect in EffectAssets.Where(effect => DialogInfoDatas.Exists(effect.IsUsedBy)))
        {
            if (effect.NeedsPostProcess)
                GetPostProcessLayer();
            var load = Asset.LoadAsync<Template>(EffectFolder + effect.Name);
            yield return load;
            _effects[effect.Name] = load.Result;
            if (load.Result == null)
                EngineLog.Error($"{effect.Title} Can't Load");
        }
    }

    private IEnumerator PreLoadingAllRes(List<DialogInfo> steps)
    {
        // Distinct keeps the order of first appearance, and HasMap drops empty and missing names.
        // Steps with the maps A, B, A give A, B; B is then loaded first and A last, so A's scene
        // remains.
        var maps = steps.Select(step => step.pBackgroundMapScene).Distinct().Where(HasMap).ToList();
        ShowProgress(20);
        // Each scene replaces the one before, and the first is to stay.
        foreach (var map in Enumerable.Reverse(maps))
        {
            yield return LoadMapScene(map);
            ShowProgress(20 + 20 / maps.Count);
        }

        // Without a map, a board would be left standing in the caller's scene.
        if (maps.Count > 0)
        {
            // Made only after the last scene has loaded, since a board goes with its map's scene.
            yield return MakeBoard(maps[0]);
            if (m_battleBase == null)
            {
                // Without a board the preloading ends here: timelines and the first picture are
                // left out too, and the bar is filled.
                ShowProgress(100);
                yield break;
            }

            m_battleBase.m_CutInCamera.Order = CutInCameraOrder;
            ShowProgress(40);
            // One figure for each uSDHeroId is enough to load what that hero needs, however many
            // records show it.
            var figures = steps.SelectMany(step => step.aDialogSDList).DistinctBy(figure => figure.uSDHeroId);
            yield return LoadTogether(figures.Select(figure => DialogSDInfoUnitObj.Create(m_battleBase, figure, null)), 40, 80, FigurePatience);
            // Create got no callback, so these figures aren't in m_SDCharaList and have to be
            // looked up below the board. They leave again before the talk, as LoadBattleSD makes
            // its own.
            foreach (var figure in m_battleBase.m_BHerosObj.GetAllBelow<DialogSDInfoUnitObj>())
                figure.Leave();
        }

        ShowProgress(80);
        yield return AfterWarmUp;
        var timelines = steps.Select(step => step.uTimeLime).Where(id => id != 0).Distinct();
        yield return LoadTogether(timelines.Select(id => SetPreLoadTimeLime(TimeLinePathOf(id))), 80, 90, TimeLinePatience);
        ShowProgress(90);
        // The pattern also turns away an empty list and a first step whose picture is null or
        // empty.
        if (steps is [{ pBackgroundPic.Length: > 0 } first, ..])
            yield return SetBackgroundPic(first.cBackgroundSetType, first.pBackgroundPic);
    }

    /// <summary>
    /// Starts all jobs at once and moves the bar between from and to as they finish. With no jobs
    /// the loop is never entered, so the division by their count can't meet a zero.
    /// </summary>
    private IEnumerator LoadTogether(IEnumerable<IEnumerator> jobs, int from, int to, int patience)
    {
        var running = jobs.Select(StartRoutine).ToList();
        for (var frame = 0; frame < patience && running.Exists(job => job.IsRunning); frame++)
        {
            yield return null;
            // The share of a job is rounded down: from 40 to 80 with three jobs, each adds 13, and
            // the bar reaches 79 until the caller sets 80.
            ShowProgress(from + (to - from) / running.Count * running.Count(job => job.IsDone));
        }

        if (running.Exists(job => job.IsRunning))
            EngineLog.Warning("The talk begins before all of it has loaded.");
        // Ends the jobs that ran out of patience. No figure can then appear after the caller has
        // cleared the board.
        running.ForEach(job => job.Stop());
    }

    private void ShowProgress(int percent) => LoadingCanvas.SetLoad(percent, 100);

    /// <summary>
    /// Name is both the asset's name and the key in _effects; Title only appears in the error
    /// message.
    /// </summary>
    private sealed record EffectAsset(string Name, string Title, Predicate<DialogInfo> IsUsedBy, bool NeedsPostProcess = false);
}
