using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The white marker with its arrow shows who is chosen, the red one who is aimed at.</remarks>
public partial class BattleCell
{
    private const float ArrowSeconds = 0.25f;

    private static readonly Vector3 ArrowLow = new(0, 0, -1.1f);
    private static readonly Vector3 ArrowHigh = new(0, 0, -3);
    private static readonly Vector3 ArrowBobbed = new(0, 0, -2.9f);
    private static readonly Curve Overshoot = Curve.Parse("0 0 | 0.7210762 1.086992 | 0.8790203 0.9350814 | 1 1");
    private static readonly Curve Bob = Curve.Parse("0 0 | 1 1");

    [Wired] private SceneObject m_FocusWCell = null!;
    [Wired] private SceneObject m_FocusRCell = null!;
    [Wired("Upright")] private SceneObject _upright = null!;
    [Wired("FocusWFrame")] private TweenScale _whitePulse = null!;
    [Wired("FocusRCell")] private TweenScale _redPulse = null!;
    [Wired("FocusWArrow")] private TweenPosition m_FocusWArrowTwnP = null!;
    [Wired("FocusWArrow")] private TweenScale m_FocusWArrowTwnS = null!;

    private Routine? m_ShowFocusWArrowCor;

    public Vector3 FocusWArrowScalFrom { get; set; } = new(0.02f, 0.02f, 1);

    /// <summary>How much the arrow stretches as it rises.</summary>
    public float ArrowScal { get; set; } = 4;

    public bool IsFocusedWhite => CanShowMarkers && m_FocusWCell.Active;

    public bool IsFocusedRed => CanShowMarkers && m_FocusRCell.Active;

    /// <summary>In tools the white frame follows the pointer too, but without the arrow.</summary>
    private bool HasArrow { get => m_FocusWArrowTwnP.Object.Active; set => m_FocusWArrowTwnP.Object.Active = value; }

    /// <summary>A cell that was never set up only carries buffs.</summary>
    private bool CanShowMarkers => m_BattleSquareAtlas != null && Object.IsActiveInScene && !IsBlank;

    /// <summary>Shows one of the markers beside the other, or hides both.</summary>
    public void ShowFocusCell(bool bShow, bool bIsW = true)
    {
        if (!bShow)
        {
            HideFocus();
        }
        else if (!CanShowMarkers)
        {
            return;
        }
        else if (bIsW)
        {
            m_FocusWCell.Active = HasArrow = true;
            // On a ramp the frame lies along the slope, but the arrow stays above the figure.
            _upright.LocalRotation = Quaternion.Inverse(Object.LocalRotation);
            m_ShowFocusWArrowCor?.Stop();
            m_ShowFocusWArrowCor = StartRoutine(ShowFocusWArrow());
        }
        else
        {
            m_FocusRCell.Active = true;
        }
    }

    public void ResetFocusTween()
    {
        if (IsFocusedWhite)
        {
            _whitePulse.ResetToBeginning();
            m_FocusWArrowTwnP.ResetToBeginning();
        }
        if (IsFocusedRed)
            _redPulse.ResetToBeginning();
    }

    /// <summary>Lets the arrow face a camera that has turned.</summary>
    public void TurnFocusArrow(Vector3 angles) => m_FocusWArrowTwnP.Object.LocalAngles = angles;

    private void HideFocus()
    {
        if (m_BattleSquareAtlas != null)
            m_FocusWCell.Active = m_FocusRCell.Active = HasArrow = false;
    }

    private IEnumerator ShowFocusWArrow()
    {
        Play(m_FocusWArrowTwnS, FocusWArrowScalFrom, FocusWArrowScalFrom * new Vector3(1, ArrowScal, 1), UITweener.Style.Count, null);
        Play(m_FocusWArrowTwnP, ArrowLow, ArrowHigh, UITweener.Style.Count, Overshoot);
        yield return Wait.Seconds(ArrowSeconds);
        Play(m_FocusWArrowTwnP, ArrowHigh, ArrowBobbed, UITweener.Style.PingPongLoop, Bob);
    }

    private static void Play<TKind>(ValueTweener<TKind, Vector3> tween, Vector3 from, Vector3 to, UITweener.Style style, Curve? curve)
        where TKind : ValueTweener<TKind, Vector3>, new()
    {
        (tween.from, tween.to, tween.duration, tween.style, tween.animationCurve) = (from, to, ArrowSeconds, style, curve);
        tween.ResetToPlay();
    }
}
