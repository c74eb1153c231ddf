using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>
/// Belongs to one state of the animation of a summoning show, and stands beside its animator. The hero speaks when the state
/// begins, and an effect lasts as long as the state does.
/// </summary>
public sealed class LoadSummonParticle : Component
{
    [Wired(".")] private Animator Animator = null!;
    [Wired] private Template? DrawMagicEffect;
    [Wired] private SceneObject? GroundParticleArea;
    [Wired] private SceneObject? EffectMArea;
    [Wired] private SceneObject? EffectBArea;
    [Wired] private SceneObject? EffectFArea;

    public string State { get; set; } = "";

    public TransType NowTransType { get; set; }

    /// <summary>The state ends the wait for the circle.</summary>
    public bool AnimPause { get; set; }

    public SceneObject? NowPlayParticle { get; private set; }

    private SceneObject? Area => NowTransType switch
    {
        TransType.GroundEffect => GroundParticleArea,
        TransType.EffectM => EffectMArea,
        TransType.EffectB => EffectBArea,
        TransType.EffectF => EffectFArea,
        _ => null,
    };

    protected override void OnCreated()
    {
        Animator.Entered += Enter;
        Animator.Left += _ => NowPlayParticle.OrNone()?.Destroy();
    }

    private void Enter(string state)
    {
        if (state != State || Object.GetAbove<SummonStage>() is not { } show)
            return;
        show.PlayHeroVoice2();
        if (DrawMagicEffect != null && Area is { } area)
        {
            NowPlayParticle = DrawMagicEffect.Copy(area);
            NowPlayParticle.SetLayer(area.Layer);
        }

        if (AnimPause)
            show.EndWait();
    }

    /// <summary>Where the effect stands: on the circle's ground, or amid, behind or before the hero.</summary>
    public enum TransType : byte
    {
        None = 0,
        GroundEffect = 1,
        EffectM = 2,
        EffectB = 3,
        EffectF = 4,
    }
}
