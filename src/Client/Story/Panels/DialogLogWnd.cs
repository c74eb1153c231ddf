/*
 * Keeps the log of a talk and scrolls it to the newest line. AddDialog copies an entry for each
 * line, even while the log is hidden; OnEnabled then does the scrolling once it opens. Closing
 * only raises OnClose, and DialogWnd, which listens, does the rest.
 */
using System.Collections;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>The lines of a talk so far, the latest at the bottom.</summary>
public sealed class DialogLogWnd : Component
{
    [Wired] private ScrollView Scroller = null!;
    [Wired("Content")] private SceneObject m_LogUnitArea = null!;
    [Wired] private Template DialogLogUnitPrefab = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private Button BlockBtn = null!;

    public Signal OnClose { get; } = new();

    public List<DialogLogUnit> m_DialogUnits { get; } = [];

    public void AddDialog(DialogSetting? line)
    {
        if (line == null)
            return;
        m_DialogUnits.Add(DialogLogUnitPrefab.Copy<DialogLogUnit>(m_LogUnitArea));
        m_DialogUnits[^1].SetData(line);
        // A hidden log cannot run the routine and has no need to, as OnEnabled starts it.
        if (IsRunning)
            StartRoutine(ShowLatest());
    }

    public void CloseWnd() => OnClose.Raise();

    protected override void OnCreated() => CloseBtn.Clicked = BlockBtn.Clicked = CloseWnd;

    protected override void OnEnabled() => StartRoutine(ShowLatest());

    private IEnumerator ShowLatest()
    {
        // The lines find their places only now that they show.
        yield return Wait.EndOfFrame;
        Scroller.VerticalPosition = 0;
    }
}
