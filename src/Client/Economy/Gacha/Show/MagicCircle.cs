using System.Collections;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>
/// The circle from which heroes are called. It waits for a touch, and its colours rise as far as the rarest hero who is
/// to come. Its animation calls the steps.
/// </summary>
public sealed class MagicCircle : GameComponent
{
    [Wired(".")] private Animator Animator = null!;

    /// <summary>The one next to the circle and the one beside them, on the right and on the left.</summary>
    [Wired] private Animator[] Menber = null!;

    [Wired] private SceneObject MapParticleArea = null!;
    [Wired] private SceneObject GroundParticleArea = null!;
    [Wired] private Template SceneEffect = null!;
    [Wired] private Template OpenMagicEffect = null!;
    [Wired] private Template MagicChangeEffect = null!;
    [Wired] private Template DrawRareEffect = null!;

    private IDrawAniParent _window = null!;
    private Action _ended = null!;

    /// <summary>Lets heroes stand around the circle; ends when they are there.</summary>
    public IEnumerator LoadFigures(HeroSetting?[] heroes)
    {
        for (var i = 0; i < Menber.Length; i++)
            yield return LoadFigure(Menber[i], heroes[i], i % 2 == 0 ? "cb" : "wb");
    }

    public void Begin(IDrawAniParent window, HeroRare rarest, Action ended)
    {
        (_window, _ended) = (window, ended);
        Animator.SetSwitch("DrawSR", rarest > HeroRare.R);
        Animator.SetSwitch("DrawSSR", rarest >= HeroRare.SSR);
        Animator.Play("Unit1-1");
    }

    /// <summary>The player has touched the circle.</summary>
    public void BeginMagic() => Animator.SetSwitch("onClick", true);

    public void SetSceneEffect() => SceneEffect.Copy(MapParticleArea);

    [Awaited("Unit1-1")]
    public void SetOpenMagicEffect()
    {
        Show(OpenMagicEffect, HeroRare.R, "system/draw_magic_rare1");
        _window.ParentSetDrawCardAnimArea(true);
        _window.ParentSetTipTwnA(true);
    }

    public void SetMagicChange1Effect() => Show(MagicChangeEffect, HeroRare.SR, "system/draw_magic_rare2");

    public void SetMagicChange2Effect() => Show(MagicChangeEffect, HeroRare.SSR, "system/draw_magic_rare3");

    public void SetDrawRareREffect() => Show(DrawRareEffect, HeroRare.R, "system/draw_magic_end");

    public void SetDrawRareSREffect() => Show(DrawRareEffect, HeroRare.SR, "system/draw_magic_end");

    public void SetDrawRareSSREffect() => Show(DrawRareEffect, HeroRare.SSR, "system/draw_magic_end");

    [Awaited("EndR", "EndSR", "EndSSR")]
    public void Part1Ending() => _ended();

    private void Show(Template effect, HeroRare rare, string sound)
    {
        foreach (var particles in effect.Copy(GroundParticleArea).GetAllBelow<Particles>())
            particles.Color = SummonStage.ColorOf(rare);
        PlaySound(sound);
    }

    private static IEnumerator LoadFigure(Animator figure, HeroSetting? hero, string pose)
    {
        if (hero == null || figure.Get<Image>() is not { } image)
            yield break;
        var sprites = AssetLoader.LoadAllAsync<Sprite>(hero.SDPath());
        yield return sprites;
        image.Sprite = sprites.GetAllAssets()?.FirstOrDefault(sprite => sprite.Name.Contains(pose + "-1", StringComparison.Ordinal));
        var controllers = AssetLoader.LoadAllAsync<AnimatorController>(hero.SDPath());
        yield return controllers;
        if (controllers.GetAllAssets() is not [var controller, ..])
            yield break;
        figure.Controller = controller;
        figure.Play(pose);
    }
}
