using System.Collections;
using Assets.Modules.Heros;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>
/// The summoning show: four of the player's heroes call the stars from a magic circle, and the drawn heroes step out of it.
/// </summary>
public sealed class DrawCardAnim : SummonStage
{
    private const int ShuffleTimes = 21;

    /// <summary>Seconds for which a hero counts as one of this very draw.</summary>
    private const int DrawnJustNow = 5;

    /// <summary>Seconds that the screen stays dark for the callers; on a slow machine they join a show that has begun.</summary>
    private const float LongestDark = 0.5f;

    /// <summary>They help out as long as the player has too few heroes.</summary>
    private static readonly uint[] FixedHeroes = [10001, 10003, 10002, 10004];

    [Wired] private MagicCircle Circle = null!;

    protected override IEnumerator Open(HeroRare rarest)
    {
        var (loading, latest) = (StartRoutine(Load()), Clock.UnscaledTime + LongestDark);
        yield return Wait.While(() => loading.IsRunning && Clock.UnscaledTime < latest);
        bAnim = true;
        ParentWnd.ParentSetStatus(false);
        ParentWnd.ParentSetDrawCardBG(false);
        Circle.Begin(ParentWnd, rarest, EndWait);
        yield return Wait.While(() => bAnim);
        // The first hero covers it.
        MainAnimator.Entered += _ => Circle.Object.Active = false;
        Part1Ending();
    }

    protected override void BeginMagic() => Circle.BeginMagic();

    /// <summary>The callers are seen first, so the drawn heroes must not take the processor from them.</summary>
    private IEnumerator Load()
    {
        yield return Circle.LoadFigures([.. ChooseHeroes().Select(Settings.Heros.Find)]);
        LoadHeroesAhead();
    }

    private static uint[] ChooseHeroes()
    {
        var before = Service<ServerTimeManager>().ServerTime.AddSeconds(-DrawnJustNow);
        var own = Service<HeroManager>().GetAll().Where(hero => hero.CreateTime < before).ToArray();
        if (own.Length < FixedHeroes.Length)
            return FixedHeroes;
        for (var i = 0; i < ShuffleTimes; i++)
        {
            var (a, b) = (LookChance.Between(0, own.Length - 1), LookChance.Between(0, own.Length - 1));
            (own[a], own[b]) = (own[b], own[a]);
        }

        return [.. own.Select(hero => hero.SettingId)];
    }
}
