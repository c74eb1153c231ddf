/*
 * Adds a selected caption, a count badge and a lock cover to the basic tab. Init lets the base set
 * the caption and join the tab to its box, then hides badge and lock, so SetCount and SetLock have
 * to come after it. Parts that the layout leaves out are skipped.
 */
using System.Globalization;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tabs;

/// <summary>A tab with words, a badge that counts, and a lock.</summary>
public sealed class CommonTabBtn : TabBtn
{
    private const float CountHeight = 40;

    /// <summary>The caption while the tab is selected.</summary>
    [Wired] public Text? SelectText;

    [Wired] public SceneObject? CountArea;

    [Wired] public Text? Count;

    [Wired] public SceneObject? LockArea;

    [Wired] public SceneObject? LockIcon;

    public int m_Count { get; private set; }

    /// <summary>
    /// Read from the cover itself, so a tab without a LockArea is never locked, whatever SetLock
    /// was told.
    /// </summary>
    public bool IsLock => LockArea is { Active: true };

    public override void Init(string pText, int nIndex, TabBox tabBox)
    {
        base.Init(pText, nIndex, tabBox);
        if (SelectText != null)
            SelectText.Content = pText;
        Show(CountArea, false);
        SetCountText("");
        Show(LockArea, false);
        Object.LocalScale = Vector3.One;
    }

    /// <summary>Shows how much waits behind the tab; nothing for 0.</summary>
    public void SetCount(int count)
    {
        m_Count = count;
        // A negative count hides the badge just as 0 does, though m_Count keeps it.
        Show(CountArea, count > 0);
        SetCountText(count.ToString(CultureInfo.InvariantCulture));
    }

    public void SetLock(bool Lock) => SetLock(Lock, showsIcon: true);

    public void SetLockNoLockIcon(bool Lock) => SetLock(Lock, showsIcon: false);

    private void SetLock(bool isLocked, bool showsIcon)
    {
        Show(LockArea, isLocked);
        Show(LockIcon, showsIcon);
    }

    private void SetCountText(string text)
    {
        if (Count == null)
            return;
        Count.Content = text;
        Count.ReSetSize(0, CountHeight);
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        // Passes over a part that is null or no longer alive.
        if (part.Alive())
            part.Active = isShown;
    }
}
