/*
 * Adds up hits in ShowComboHit and ends the count in CloseCombo, which fades the counter out and
 * then parks it; CloseAoyiBar separately passes its call on to all units.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.Ui.Tweens;

namespace BattleSpace;

/// <remarks>The counter of the hits that a skill's timeline shows.</remarks>
public partial class BattleBase
{
    private static readonly Vector3 ComboShown = new(440, -120, 0);
    private static readonly Vector3 ComboParked = new(1540, -120, 0);

    /// <summary>The window's counter; without one nothing is counted.</summary>
    public ComboHitAnim? m_ComboHitObj { get; set; }

    public int nCombos { get; set; }

    /// <summary>The combo counter is closing.</summary>
    public bool bIsCloseing { get; set; }

    public void ShowComboHit(int nAddHit)
    {
        if (m_ComboHitObj.OrNone() is not { } counter)
            return;
        // A call counts as at least one hit, even with 0. The first single hit shows nothing; the
        // second makes 2 and brings up the counter.
        nCombos += Math.Max(1, nAddHit);
        if (nCombos < 2)
            return;
        counter.Object.LocalPosition = ComboShown;
        counter.Object.GetOrAdd<CanvasGroup>().Alpha = 1;
        counter.SetNum(nCombos);
    }

    public void CloseCombo()
    {
        // A second close during the fade would subscribe Park twice.
        if (m_ComboHitObj.OrNone() is not { } counter || bIsCloseing)
            return;
        (nCombos, bIsCloseing) = (0, true);
        var fade = counter.Object.GetOrAdd<TweenAlpha>();
        (fade.style, fade.playCount, fade.delay, fade.duration, fade.from, fade.to) = (UITweener.Style.Count, 1, 0.5f, 0.25f, 1, 0);
        fade.onFinished += Park;
        fade.ResetToPlay();

        void Park(UITweener _)
        {
            // The tween stays on the counter and is used again, so a handler left behind would run
            // after later fades too.
            fade.onFinished -= Park;
            bIsCloseing = false;
            counter.Object.LocalPosition = ComboParked;
        }
    }

    public void CloseAoyiBar()
    {
        foreach (var unit in m_AllUnitList)
            unit.CloseAoyiBar();
    }
}
