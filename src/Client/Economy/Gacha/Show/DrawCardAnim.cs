using System.Collections;
using Assets.Modules.Heros;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>
/// The summoning show: four of the player's heroes call the stars from a magic circle, whose colours promise what will
/// come, and the drawn heroes step out of it.
/// </summary>
public sealed class DrawCardAnim : SummonStage
{
    private const int ShuffleTimes = 21;

    /// <summary>Seconds for which a hero counts as one of this very draw.</summary>
    private const int DrawnJustNow = 5;

    /// <summary>They help out as long as the player has too few heroes.</summary>
    private static readonly uint[] FixedHeroes = [10001, 10003, 10002, 10004];

    /// <summary>The two next to the circle, and the two beside them.</summary>
    [Wired] private Animator RightMenber1 = null!;
    [Wired] private Animator RightMenber2 = null!;
    [Wired] private Animator LeftMenber1 = null!;
    [Wired] private Animator LeftMenber2 = null!;

    [Wired] private SceneObject CircleScene = null!;
    [Wired] private SceneObject MapParticleArea = null!;
    [Wired] private SceneObject GroundParticleArea = null!;
    [Wired] private Template SceneEffect = null!;
    [Wired] private Template OpenMagicEffect = null!;
    [Wired] private Template MagicChangeEffect = null!;
    [Wired] private Template DrawRareEffect = null!;

    public void SetSceneEffect() => Place(SceneEffect, MapParticleArea, Color.White);

    public void SetOpenMagicEffect()
    {
        Place(OpenMagicEffect, GroundParticleArea, Color.White);
        PlaySound("system/draw_magic_rare1");
        ParentWnd.ParentSetDrawCardAnimArea(true);
        ParentWnd.ParentSetTipTwnA(true);
    }

    public void SetMagicChange1Effect() => ChangeMagic("#C79BFF", "system/draw_magic_rare2");

    public void SetMagicChange2Effect() => ChangeMagic("#FFD66B", "system/draw_magic_rare3");

    public void SetDrawRareREffect() => EndMagic("#8FD0FF");

    public void SetDrawRareSREffect() => EndMagic("#C79BFF");

    public void SetDrawRareSSREffect() => EndMagic("#FFD66B");

    protected override IEnumerator Open()
    {
        var figures = new[] { RightMenber1, RightMenber2, LeftMenber1, LeftMenber2 };
        var heroes = ChooseHeroes();
        for (var i = 0; i < figures.Length; i++)
            yield return LoadFigure(figures[i], Settings.Heros.Find(heroes[i]), i % 2 == 0);

        bAnim = true;
        ParentWnd.ParentSetStatus(false);
        ParentWnd.ParentSetDrawCardBG(false);
        MainAnimator.Play("Unit1-1");
        yield return Wait.While(() => bAnim);
        // The player may have been quicker than the animation.
        Part1Ending();
    }

    protected override void ShowStage() => CircleScene.Active = false;

    private void ChangeMagic(string color, string sound)
    {
        Place(MagicChangeEffect, GroundParticleArea, Color.Parse(color));
        PlaySound(sound);
    }

    private void EndMagic(string color)
    {
        Place(DrawRareEffect, GroundParticleArea, Color.Parse(color));
        PlaySound("system/draw_magic_end");
    }

    private static uint[] ChooseHeroes()
    {
        var before = GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime.AddSeconds(-DrawnJustNow);
        var own = GData.Instance.GetRequiredService<HeroManager>().GetAll().Where(hero => hero.CreateTime < before).ToArray();
        if (own.Length < FixedHeroes.Length)
            return FixedHeroes;
        for (var i = 0; i < ShuffleTimes; i++)
        {
            var (a, b) = (Probability.GetRandomInt(0, own.Length - 1), Probability.GetRandomInt(0, own.Length - 1));
            (own[a], own[b]) = (own[b], own[a]);
        }

        return [.. own.Select(hero => hero.SettingId)];
    }

    /// <param name="isCentre">Those next to the circle gather strength for it, the others wait.</param>
    private static IEnumerator LoadFigure(Animator figure, HeroSetting? hero, bool isCentre)
    {
        if (hero == null || figure.Get<Image>() is not { } image)
            yield break;
        var pose = isCentre ? "cb" : "wb";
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
