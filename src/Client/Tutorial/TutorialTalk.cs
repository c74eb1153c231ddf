/*
 * Shows one speaking hero with picture, name and words. Say starts a routine that brings up the
 * words, after a slide if the hero is not the one already here. FallSilent greys the picture and
 * hides the words, while Clear hides all of it.
 */
using System.Collections;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Tutorial;

/// <summary>A hero who speaks from one side of the screen. They slide in, and then their words appear.</summary>
public sealed class TutorialTalk : Component
{
    private const float LeadTime = 0.1f;

    [Wired] private TweenPosition TalkHeroTweenP = null!;
    [Wired] private CommonHeroPicSet HeroPic = null!;
    [Wired] private Text HeroName = null!;
    [Wired] private SceneObject TalkArea = null!;
    [Wired] private Text TalkText = null!;

    /// <summary>
    /// Null after Clear, so that even the same hero slides in again; FallSilent keeps it, and the
    /// hero then speaks on without a slide.
    /// </summary>
    private HeroSetting? _hero;
    private Routine? _appear;

    public void Say(HeroSetting hero, ExpressionType expression, string words)
    {
        Object.Active = true;
        var isNew = _hero != hero;
        _hero = hero;
        if (isNew)
            HeroPic.SetPic(hero, from: CommonHeroPicSet.FromType.Tutorial);
        HeroPic.SetExpression(expression);
        HeroPic.Look.Color = Color.White;
        HeroName.Content = hero.Name;
        TalkText.Content = words;
        _appear?.Stop();
        _appear = StartRoutine(Appear(isNew));
    }

    /// <summary>The hero stays, in the shade, while the other one speaks.</summary>
    public void FallSilent()
    {
        // A routine still in its lead time would bring the words back after they are hidden here.
        _appear?.Stop();
        HeroPic.Look.Color = HeroLook.ListenerGrey;
        TalkArea.Active = false;
    }

    public void Clear()
    {
        _hero = null;
        Object.Active = false;
    }

    private IEnumerator Appear(bool slides)
    {
        // The new words are set already, so they stay hidden until the slide has had its 0.1
        // seconds.
        TalkArea.Active = false;
        if (slides)
        {
            TalkHeroTweenP.ResetToPlay();
            yield return Wait.Seconds(LeadTime);
        }

        TalkArea.Active = true;
        foreach (var tween in TalkArea.GetAllBelow<UITweener>())
            tween.ResetToPlay();
    }
}
