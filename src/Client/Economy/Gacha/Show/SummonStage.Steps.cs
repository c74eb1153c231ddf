/*
 * Places and clears the effects, sounds and touch controls of a summoning show as its animation
 * reaches each step. Effects of the current part gather in PlayingParticle and go together when a
 * part ends, while the drifting background stays and is only shown or hidden. The steps also move
 * the flags that CheckResult reads to decide what a touch does, so their order in the animation
 * matters.
 */
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Units;

namespace DrawCardSpace;

// The steps that the stage's animation calls by name.
public abstract partial class SummonStage
{
    [Wired] private SceneObject EffectMArea = null!;
    [Wired] private SceneObject EffectBArea = null!;
    [Wired] private SceneObject EffectFArea = null!;
    [Wired] private TweenAlpha UnitTwnA = null!;
    [Wired] private Template IntroduceLEffect = null!;
    [Wired] private Template IntroduceBEffect = null!;
    [Wired] private Template NewRareEffect = null!;
    [Wired] private Template OldRareEffect = null!;
    [Wired] private Template BackGroundEffect = null!;

    /// <summary>What was placed for the current part; it goes when the part ends.</summary>
    private readonly List<SceneObject> PlayingParticle = [];

    /// <summary>Drifts behind all heroes.</summary>
    private SceneObject? HeroShowParticle;

    private SoundPlayer? TalkVoice;

    /// <summary>
    /// Open calls this before the first hero is revealed. The background is copied once, hidden,
    /// and stays out of PlayingParticle, so ClearParticles doesn't destroy it between heroes.
    /// </summary>
    public void Part1Ending()
    {
        ClearParticles();
        if (HeroShowParticle == null)
        {
            HeroShowParticle = BackGroundEffect.Copy(EffectBArea);
            HeroShowParticle.Active = false;
        }

        ParentWnd.ParentSetDrawCardSkipBtn(false);
        EndWait();
    }

    /// <summary>
    /// The three introductions share one body; their colour comes from the current hero's rarity,
    /// not from the step called.
    /// </summary>
    public void SetIntroduceREffect() => Introduce();

    public void SetIntroduceSREffect() => Introduce();

    public void SetIntroduceSSREffect() => Introduce();

    public void Part2Ending() => ClearParticles();

    public void SetNewHeroREffect() => ShowNewHero("system/draw_unit_normal");

    public void SetNewHeroSREffect() => ShowNewHero("system/draw_unit_normal");

    public void SetNewHeroSSREffect() => ShowNewHero("system/draw_unit_rare");

    public void SetOldHeroREffect() => ShowOldHero("system/draw_unit_normal");

    public void SetOldHeroSREffect() => ShowOldHero("system/draw_unit_normal");

    public void SetOldHeroSSREffect() => ShowOldHero("system/draw_unit_rare");

    [Awaited(
        "NewcomerRare1_Debut", "NewcomerRare2_Debut", "NewcomerRare3_Debut", "MemberRare1_Again", "MemberRare2_Again", "MemberRare3_Again")]
    public void ShowTapArea()
    {
        // The stage stands still now, so the next touch must lead on, also if it is the first.
        MainAnimator.SetSwitch("onClick", true);
        // Gives back what earlier steps took away: Introduce hides the skip button, and
        // ShowOldHero closes the touch area.
        ParentWnd.ParentSetDrawCardAnimArea(true);
        ParentWnd.ParentSetDrawCardSkipBtn(true);
        ParentWnd.ParentSetTipTwnA(true);
    }

    /// <summary>
    /// Once isPlayNewAni is false, a touch during an introduction only ends it and no longer jumps
    /// to the debut. Reveal sets the flag again for the next hero.
    /// </summary>
    public void Part3Ending()
    {
        EndNewShow();
        ClearParticles();
    }

    public void PlayHeroVoice2()
    {
        // Before the first Reveal there is no hero, so nothing is spoken. The player is kept so
        // that a touch or a skip can stop the voice.
        if (m_HeroSetting != null)
            TalkVoice = GData.Instance.GetService<SoundManager>()?.PlayVoice(m_HeroSetting.GetFirstDrawCardVoice2());
    }

    private void Place(Template effect, SceneObject area, Color color)
    {
        var copy = effect.Copy(area);
        copy.SetLayer(area.Layer);
        copy.GetAllBelow<Particles>().ForEach(particles => particles.Color = color);
        PlayingParticle.Add(copy);
    }

    private void Introduce()
    {
        ParentWnd.ParentSetDrawCardSkipBtn(false);
        Place(IntroduceLEffect, EffectMArea, RareColor);
        Place(IntroduceBEffect, EffectBArea, RareColor);
        PlaySound("system/draw_introduce");
        ShowBackground(false);
    }

    private void ShowNewHero(string sound)
    {
        // Without this, CheckResult would take the next touch as cutting the introduction short
        // instead of leading to the next hero.
        EndIntroduction();
        ShowBackground(true);
        Place(NewRareEffect, EffectFArea, RareColor);
        PlaySound(sound);
    }

    private void ShowOldHero(string sound)
    {
        UnitTwnA.ResetToPlay();
        ParentWnd.ParentSetDrawCardAnimArea(false);
        ShowBackground(true);
        Place(OldRareEffect, EffectFArea, RareColor);
        PlaySound(sound);
    }

    private void ShowBackground(bool show)
    {
        if (HeroShowParticle != null)
            HeroShowParticle.Active = show;
    }

    private void ClearParticles()
    {
        PlayingParticle.ForEach(particles => particles.Destroy());
        PlayingParticle.Clear();
    }
}
