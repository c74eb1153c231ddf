/*
 * Plays the effects that a step asks for, as routines over the stage. SetSettingEffect puts a
 * lasting look under SettingEffectAnchor and gives its colours to PostProcessing, and the look
 * stays until another type replaces or clears it. Shakes move ActionArea or TalkBlock, and action
 * flashes are copied under FrontEffectAnchor. Looks and the inward speed lines share the
 * PostProcessing layer, which CheckPostProcess switches off only when no look is left.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// The effects of a step: a look that lasts, shakes, and short flashes of action.
public sealed partial class DialogWnd
{
    private const float EffectTime = 1;
    private const float JoltTime = 0.05f;
    private const int Jolts = 20;

    private static readonly Vector2 UsualShake = new(15, 5);
    private static readonly Vector2 FallShake = new(30, 10);

    /// <summary>All that the stage shows stands below it.</summary>
    [Wired] private SceneObject ActionCamera = null!;
    [Wired] private SceneObject SettingEffectAnchor = null!;
    [Wired] private SceneObject FrontEffectAnchor = null!;

    /// <summary>Lays the colours of a dream, a memory or the weather over the stage.</summary>
    private CanvasGroup? PostProcessing;

    /// <summary>Jolts the target about for a second.</summary>
    private static IEnumerator Shake(SceneObject target, Vector2 reach)
    {
        try
        {
            for (var i = 0; i < Jolts; i++)
            {
                // Each place is measured from zero, not from the last one, so the target never
                // strays beyond its reach: for (15, 5), draws of -0.4 and 1 give (-6, 5).
                var place = new Vector3(LookChance.Between(-1f, 1f) * reach.X, LookChance.Between(-1f, 1f) * reach.Y, 0);
                target.GetOrAdd<TweenPosition>().PlayOnce(target.LocalPosition, place, JoltTime);
                yield return Wait.Seconds(JoltTime);
            }
        }
        finally
        {
            // The target may be destroyed while it shakes. One that is left goes to zero, so only
            // objects that rest at local zero can be shaken.
            if (target.Alive())
                target.GetOrAdd<TweenPosition>().StopAt(Vector3.Zero);
        }
    }

    /// <summary>A map or a battle behind the talk takes on the colours of the stage.</summary>
    private static void GradeCameras(GraphicEffect? grade)
    {
        for (var i = 0; i < Camera.All.Count; i++)
            Camera.All[i].Effect = grade;
    }

    private void GetPostProcessLayer() => PostProcessing ??= ActionCamera.Get<CanvasGroup>();

    private void OpenPostProcess()
    {
        if (PostProcessing != null)
            PostProcessing.Enabled = true;
    }

    /// <summary>
    /// Counts what is left under the anchor, so a look has to be removed before this is called;
    /// while one stands, the layer stays on.
    /// </summary>
    private void CheckPostProcess()
    {
        if (SettingEffectAnchor.Children.Count > 0 || PostProcessing == null)
            return;
        EngineLog.Info("CheckPostProcess Success");
        (PostProcessing.Enabled, PostProcessing.Effect) = (false, null);
    }

    private IEnumerator SetSettingEffect(byte type)
    {
        var kind = (SettingEffectType)type;
        // Null stands for None and for unknown types alike: both clear the look, but only the
        // unknown one is logged.
        var name = kind switch
        {
            SettingEffectType.Awareness => "Awareness001",
            SettingEffectType.DreamLand => "CircleGradients001",
            SettingEffectType.Memory => "Monochrome001",
            SettingEffectType.Rain => "Rain001",
            SettingEffectType.Snow => "Snow001",
            _ => null,
        };
        if (name == null)
        {
            SettingEffectAnchor.DestroyChildren();
            CheckPostProcess();
            if (kind != SettingEffectType.None)
                EngineLog.Error("Don't Have This SettingEffectType");
            yield break;
        }

        GetPostProcessLayer();
        OpenPostProcess();
        if (EffectOf(name) is not { } template)
            yield break;
        // The old look goes only once the new template is found, so a missing one leaves it in
        // place.
        SettingEffectAnchor.DestroyChildren();
        var grade = template.Copy(SettingEffectAnchor).Get<ColorGrade>();
        if (PostProcessing != null)
            PostProcessing.Effect = grade?.ToEffect();
    }

    private IEnumerator SetShakeEffect()
    {
        var kind = (ShakeEffectType)PlayingInfo.cShakeEffectType;
        if (kind == ShakeEffectType.None)
            yield break;
        if (kind == ShakeEffectType.Fall)
            EffectOf("Smoke001")?.Copy(FrontEffectAnchor);
        // UpDown and LeftRight each switch the other axis off: times UsualShake they give (0, 5)
        // and (15, 0). Fall keeps both axes and gives (30, 10).
        var axes = new Vector2(kind == ShakeEffectType.UpDown ? 0 : 1, kind == ShakeEffectType.LeftRight ? 0 : 1);
        yield return WithSound(PlayingInfo.pShakeSEId, loops: true, Shake(ActionArea, axes * (kind == ShakeEffectType.Fall ? FallShake : UsualShake)));
    }

    private IEnumerator SetTalkBlockShakeEffect()
    {
        var kind = (TalkBlockEffectType)PlayingInfo.cTalkBlockEffectType;
        var axes = new Vector2(kind == TalkBlockEffectType.VerticalShake ? 0 : 1, kind == TalkBlockEffectType.HorizontalShake ? 0 : 1);
        if (kind != TalkBlockEffectType.None)
            yield return Shake(TalkBlock, axes * UsualShake);
    }

    private IEnumerator SetActionEffect()
    {
        if (PlayingInfo.cActionEffectType == 0)
            yield break;
        // Also removes smoke that a fall has put under the same anchor.
        FrontEffectAnchor.DestroyChildren();
        CloseTexts();
        yield return WithSound(
            PlayingInfo.pActionSEId, PlayingInfo.bActionSELoop, ShowAction((ActionEffectType)PlayingInfo.cActionEffectType, PlayingInfo.cActionModeType));
    }

    private IEnumerator ShowAction(ActionEffectType kind, byte mode)
    {
        // Blow with mode 2 gives Strike002. A mode outside 1 to 3 gives an empty name, which shows
        // nothing and is no error, while null marks an unknown type and is logged. The wait at the
        // end follows in each case.
        var name = kind switch
        {
            ActionEffectType.LeftSpeedLine => "Linework002_RtoL",
            ActionEffectType.RightSpeedLine => "Linework002_LtoR",
            ActionEffectType.UpSpeedLine => "Linework002_BtoT",
            ActionEffectType.DownSpeedLine => "Linework002_TtoB",
            ActionEffectType.InSpeedLine => "Linework001",
            ActionEffectType.OutSpeedLine => "Linework003",
            ActionEffectType.Blow => mode is >= 1 and <= 3 ? $"Strike00{mode}" : "",
            ActionEffectType.Slash => mode is >= 1 and <= 3 ? $"Slash00{mode}" : "",
            ActionEffectType.Casting => "Cast001",
            ActionEffectType.WaveShake => "Wave001",
            _ => null,
        };
        if (name == null)
            EngineLog.Error("Don't Have This ActionEffect");
        else if (name != "")
            EffectOf(name)?.Copy(FrontEffectAnchor);
        // This flash takes two seconds: one with the layer on, then the common one. The layer
        // opens only if GetPostProcessLayer has found it before.
        if (kind == ActionEffectType.InSpeedLine)
        {
            OpenPostProcess();
            yield return Wait.Seconds(EffectTime);
            CheckPostProcess();
        }

        yield return Wait.Seconds(EffectTime);
    }

    /// <summary>The sound ends with the effect, however that ends.</summary>
    private IEnumerator WithSound(string name, bool loops, IEnumerator effect)
    {
        var sound = PlaySE(name, loops);
        try
        {
            yield return effect;
        }
        finally
        {
            sound?.Stop();
        }
    }
}
