using System.Collections;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace Vyr.Quests;

// The window slides in, and out again before anything else opens.
public sealed partial class QuestWnd
{
    [Wired] private TweenPosition TabTwnP = null!;
    [Wired] private TweenPosition ListTwnP = null!;

    private Routine? _leaving;

    /// <summary>Runs when the player goes back, not when a quest leads on.</summary>
    public Action? OnClickReturnBtn { get; set; }

    public override void Close() => Leave(OnClickReturnBtn);

    public void GotoQuestPlace(QuestSetting quest) => QuestGuide.GotoQuestPlace(quest, Leave);

    public void Leave(Action? next)
    {
        if (_leaving is not { IsRunning: true })
            _leaving = StartRoutine(SlideOut(next));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Slide(true);
    }

    private IEnumerator SlideOut(Action? next)
    {
        Slide(false);
        yield return Wait.While(() => TabTwnP.IsRunning || ListTwnP.IsRunning);
        Object.Destroy();
        next?.Invoke();
    }

    private void Slide(bool forward)
    {
        TabTwnP.ResetToPlay(forward);
        ListTwnP.ResetToPlay(forward);
    }
}
