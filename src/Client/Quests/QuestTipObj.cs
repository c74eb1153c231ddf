/*
 * Shows a short tip about one quest: a routine loads the layout, copies it, enters the copy in the
 * shared TipManager, fills it and starts its closing after ShownTime. The close button leads to
 * the same Close, so the player and the timer may both ask for it. The entry in the manager is
 * cleared only when the tip is destroyed, which comes after the slide out.
 */
using System.Collections;
using Assets.Modules.Quests;
using Assets.Modules.Tips;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>Slides in with the news of a quest and goes by itself. One at a time: the next waits for its end.</summary>
public sealed class QuestTipObj : GameComponent
{
    private const string Layout = "GUI/Quest/QuestTipObj";
    private const float ShownTime = 2;

    [Wired] private QuestLabel Label = null!;
    [Wired] private SceneObject Clear = null!;
    [Wired] private Text QuestTitle = null!;
    [Wired] private Text QuestContent = null!;
    [Wired] private Slider ScheduleBar = null!;
    [Wired] private Text ScheduleVal = null!;
    [Wired] private Button CloseTipBtn = null!;
    [Wired] private TweenPosition TweenP = null!;

    private readonly TipManager _tips = Service<TipManager>();

    /// <summary>Ends when the tip begins to go.</summary>
    public static IEnumerator CreateQuestTip(QuestSetting quest)
    {
        var load = Asset.LoadAsync<Template>(Layout);
        yield return load;
        if (load.Result == null)
            yield break;
        var tip = load.Result.Copy<QuestTipObj>();
        tip._tips.QuestTipObj = tip;
        tip.SetData(quest);
        yield return Wait.Seconds(ShownTime);
        // The button may have closed and destroyed the tip during the wait.
        if (tip.Alive())
            tip.Close();
    }

    protected override void OnCreated() => CloseTipBtn.Clicked = Close;

    protected override void OnDestroyed()
    {
        // A newer tip that has taken the entry meanwhile keeps it.
        if (_tips.QuestTipObj == this)
            _tips.QuestTipObj = null;
    }

    private void SetData(QuestSetting quest)
    {
        Label.Show(quest.QuestPlace);
        QuestTitle.Content = quest.Name;
        QuestContent.Content = quest.QuestConditionStr;
        ShowProgress(quest, Service<QuestManager>().GetQuestData(quest.Id));
    }

    private void ShowProgress(QuestSetting quest, QuestData? record)
    {
        // At least 1, since the share below divides by it.
        var goal = Math.Max(quest.QuestCondition.Num, 1);
        // What is not counted has no count when it is done. Achievements only come here when they are.
        var isOpen = record is { Step: QuestData.Status.RECEIVE } && quest.QuestPlace != QuestPlace.Achievement;
        // With a goal of 3, no record gives 3/3, an open record with a FinCount of 0 gives 0/3,
        // and one with 5 is cut to 3/3. Both conditions before the question mark need a record, so
        // it is not null where it is read.
        var count = record is { FinCount: > 0 } || isOpen ? Math.Min(record!.FinCount, goal) : goal;
        Clear.Active = record is { Step: not QuestData.Status.RECEIVE };
        ScheduleBar.Value = (float)count / goal;
        ScheduleVal.Content = $"{count}/{goal}";
    }

    private void Close()
    {
        CloseTipBtn.Enabled = false;
        // Once the tween plays backwards, a second call starts no second slide.
        if (TweenP.IsForward)
            StartRoutine(SlideOut());
    }

    private IEnumerator SlideOut()
    {
        TweenP.ResetToPlay(false);
        yield return Wait.While(() => TweenP.IsRunning);
        Object.Destroy();
    }
}
