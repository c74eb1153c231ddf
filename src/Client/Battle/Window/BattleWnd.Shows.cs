/*
 * Announces the start of the battle, each turn and the result. OpenShow plays a sound and copies
 * an animated template into ShowArea; PlayOut waits for the animation to finish and removes the
 * copy. The start and the result run inside Undisturbed, so taps don't count until they are over.
 */
using System.Collections;
using GameCore;
using Vyr.Engine;

namespace BattleSpace;

// What the window announces across the screen: the start, each turn, victory and defeat.
public sealed partial class BattleWnd
{
    private const float ConditionsTime = 4.1f;
    private const float VictoryHalfTime = 1.5f;
    private const uint ConditionsString = 5032;

    [Wired] private SceneObject ShowArea = null!;
    [Wired] private Template PlayerTurnPrefab = null!;
    [Wired] private Template EnemyTurnPrefab = null!;
    [Wired] private Template BattleStartAniPrefab = null!;
    [Wired] private Template StageClearAniPrefab = null!;
    [Wired] private Template WarRoutAniPrefab = null!;
    [Wired] private Template GameOverAniPrefab = null!;

    /// <summary>Tells how the battle is won, and begins it.</summary>
    public IEnumerator BattleStartAnim(Action callBack)
    {
        // The callback comes after Undisturbed has ended, so this show no longer blocks taps when
        // the battle begins.
        yield return Undisturbed(Announce());
        callBack();

        IEnumerator Announce()
        {
            Buttons2TweenPosAnim(false);
            var card = Layouts.Open<VictoryConditions>(VictoryConditions.Layout, ShowArea);
            card.SetData(Settings.GetString(ConditionsString), m_StageSetting.WinTexts);
            yield return Wait.Seconds(ConditionsTime);
            card.Object.Destroy();
            // The buttons return once the card is gone, before the start animation plays.
            Buttons2TweenPosAnim(true);
            yield return PlayOut(OpenShow(BattleStartAniPrefab, "system/battle_start"));
        }
    }

    public IEnumerator BattleWinAnim(Action? OnHalf)
    {
        // Celebrate is an iterator, so no sound or picture starts until the returned routine is
        // run.
        return Undisturbed(Celebrate());

        IEnumerator Celebrate()
        {
            var show = _isRouted ? OpenShow(WarRoutAniPrefab, "system/result_defeat") : OpenShow(StageClearAniPrefab, "system/result_victory");
            yield return Wait.Seconds(VictoryHalfTime);
            // Called 1.5 seconds in, while the show still covers the screen; the rest of the
            // animation follows.
            OnHalf?.Invoke();
            yield return PlayOut(show);
        }
    }

    private static IEnumerator PlayOut(Animator show)
    {
        // A show destroyed from elsewhere ends the wait too. Alive is asked first, so Progress
        // isn't read from an object that is gone.
        yield return Wait.Until(() => !show.Alive() || show.Progress >= 1);
        show.OrNone()?.Object.Destroy();
    }

    /// <summary>
    /// Unlike the iterators above, this opens the banner and sets its number at the call; the
    /// returned routine only waits and cleans up. Both templates need a TurnAnim.
    /// </summary>
    private IEnumerator ShowTurnBanner(bool isEnemy)
    {
        var banner = isEnemy ? OpenShow(EnemyTurnPrefab, "system/phase_change_enemy") : OpenShow(PlayerTurnPrefab, "system/phase_change_player");
        banner.Get<TurnAnim>()!.SetNum(m_battleBase.m_nRound);
        return PlayOut(banner);
    }

    private Animator OpenShow(Template show, string sound)
    {
        PlaySound(sound);
        return show.Copy<Animator>(ShowArea);
    }
}
