/*
 * Runs the celebration of a new star as a routine: portraits, stars and voice are set, then it
 * waits for the "Begin" animation. Only after that does a touch open ExceedResultWnd. This window
 * stays behind the result and is destroyed when that closes, since its Destroy is passed along as
 * the closing action.
 */
using System.Collections;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Celebrates a new star: the hero steps forward and the stars fall into place. A touch shows what has changed.</summary>
[Window("GUI/Hero/HeroExceedAni")]
public sealed class HeroExceedAni : Window
{
    /// <summary>From this star on, heroes have more to say.</summary>
    private const int GrownStar = 4;

    [Wired(".")] private Animator Animator = null!;
    [Wired] private CommonHeroPicSet Portrait = null!;
    [Wired] private CommonHeroPicSet Echo = null!;
    [Wired] private SceneObject[] Stars = null!;
    [Wired] private Button BlockBtn = null!;

    public static void Create(HeroData before, HeroData after)
    {
        if (WindowHost.Open<HeroExceedAni>() is not { } show)
            return;
        show.StartRoutine(show.Ani(before, after));
    }

    private IEnumerator Ani(HeroData before, HeroData after)
    {
        if (after.GetSetting(Settings) is not { } hero)
        {
            Object.Destroy();
            yield break;
        }

        foreach (var portrait in new[] { Portrait, Echo })
            portrait.SetPic(hero, hero.ExceedExpression, from: CommonHeroPicSet.FromType.HeroExceedAni);
        // Star 3 lights the places 0 to 2. The loop is bound by the array, so a higher star can't
        // run past its end.
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].Active = i < after.Star;
        // Without a SoundManager the show goes on in silence.
        GData.Instance.GetService<SoundManager>()?.PlayVoice(after.Star == GrownStar ? hero.GetHeroExceed2Voice() : hero.GetHeroExceed1Voice());
        yield return Wait.Seconds(Animator.LengthOf("Begin"));
        BlockBtn.Clicked = () =>
        {
            // Cleared at the first touch, so that a second one can't open another result window.
            BlockBtn.Clicked = null;
            ExceedResultWnd.Create(before, after, Object.Destroy);
        };
    }
}
