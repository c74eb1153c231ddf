/*
 * Fades the loading panel in and out and moves its progress bar. Show resets the state and starts
 * the fade-in, whose end reaches EndShow, which sets IsShowLoadEnd and calls back. MoveTo then
 * drives the bar, and Close plays the fades backwards and sets IsLoadComplete. The overlay that
 * owns the panel decides when each of these runs.
 */
using System.Collections;
using GameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Runtime;

public sealed partial class LoadingCanvas
{
    /// <summary>The panel: a picture, a tip and a bar.</summary>
    public sealed class LoadingObj : Component
    {
        private const float EffectFade = 0.5f;

        [Wired] private SceneObject m_Obj = null!;
        [Wired] private Image m_ShowBg = null!;
        [Wired] private Text m_ShowTip = null!;
        [Wired] private TweenAlpha m_LoadingBaseBgGroupTwnA = null!;
        [Wired] private TweenAlpha m_loadingMarkCTwnA = null!;
        [Wired] private SceneObject m_Effect = null!;
        [Wired] private TweenAlpha m_ProgressBarTwnA = null!;
        [Wired] private TweenSlider m_ProgressBarTwnSlider = null!;
        [Wired] private Text m_Present = null!;

        private Action? _onShowEnd;

        /// <summary>The names of the pictures to choose from.</summary>
        public string[] m_Bgs { get; set; } = [];

        public bool Active => m_Obj.Active;

        /// <summary>The panel covers the screen.</summary>
        public bool IsShowLoadEnd { get; private set; }

        /// <summary>The panel has closed.</summary>
        public bool IsLoadComplete { get; private set; }

        /// <summary>
        /// The overlay waits for this before it closes the panel, so that the bar is seen to
        /// arrive.
        /// </summary>
        public bool IsMoving => m_ProgressBarTwnSlider.IsRunning;

        protected override void OnCreated()
        {
            m_LoadingBaseBgGroupTwnA.onFinished += _ => EndShow();
            m_ProgressBarTwnSlider.onChanged += _ => ShowPercent();
            m_ProgressBarTwnSlider.value = 0;
            m_Obj.Active = false;
        }

        /// <summary>Says what goes on, in place of the tip.</summary>
        public void Tell(string info) => m_ShowTip.Content = info;

        internal void Show(Action onShowEnd)
        {
            _onShowEnd = onShowEnd;
            // With no names to choose from, the picture stays as it was.
            if (m_Bgs.Length > 0)
                m_ShowBg.Load(m_Bgs[LookChance.Below(m_Bgs.Length)]);
            var tips = GData.Instance.GetService<GameSettingContext>()?.Tips;
            m_ShowTip.Content = tips is { Count: > 0 } ? tips.ElementAt(LookChance.Below(tips.Count)).Text : "";
            m_Obj.Active = true;
            // Must be false before the fade-in ends: EndShow returns early while it is true, and
            // the callback would not come when a panel still up is shown again.
            IsShowLoadEnd = false;
            IsLoadComplete = false;
            m_ProgressBarTwnSlider.Enabled = false;
            m_ProgressBarTwnSlider.value = 0;
            ShowPercent();
            m_loadingMarkCTwnA.ResetToPlay(false);
            m_ProgressBarTwnA.ResetToPlay();
            m_LoadingBaseBgGroupTwnA.ResetToPlay();
            // Takes no time, and undoes the fade to 0 that Close began.
            TweenAlpha.Begin(m_Effect, 0, 1);
        }

        /// <summary>Moves the bar at the pace of a whole bar in a second; back at once.</summary>
        internal void MoveTo(float share)
        {
            // Starts from where the bar is now, so a report that comes during a movement causes no
            // jump.
            var bar = m_ProgressBarTwnSlider;
            (bar.from, bar.to) = (bar.value, share);
            // From 0.25 to 0.75 takes half a second; from 0.8 to 0.3 the difference is negative,
            // so the duration becomes 0.
            bar.duration = Math.Max(share - bar.from, 0);
            bar.playCount = 1;
            bar.ResetToPlay();
        }

        internal IEnumerator Close()
        {
            m_loadingMarkCTwnA.ResetToPlay();
            m_ProgressBarTwnA.ResetToPlay(false);
            m_LoadingBaseBgGroupTwnA.ResetToPlay(false);
            TweenAlpha.Begin(m_Effect, EffectFade, 0);
            // Only the mark's tween is waited for; a longer fade of the others would be cut off
            // when the panel turns inactive below. If the routine is stopped here, the panel stays
            // active and the flags unchanged.
            yield return Wait.While(() => m_loadingMarkCTwnA.IsRunning);
            IsShowLoadEnd = false;
            IsLoadComplete = true;
            m_Obj.Active = false;
        }

        private void EndShow()
        {
            // The same tween ends the fade-out, which must not look like a shown panel.
            if (IsShowLoadEnd || !m_LoadingBaseBgGroupTwnA.IsForward)
                return;
            IsShowLoadEnd = true;
            _onShowEnd?.Invoke();
        }

        /// <summary>
        /// Shown without decimals: 0.256 reads as 26 percent.
        /// </summary>
        private void ShowPercent() => m_Present.Content = m_ProgressBarTwnSlider.value.ToString("P00");
    }
}
