/*
 * Fills one row from a group of events that complete the same quest. The first event decides the
 * marks, the kind and the reward, while Continue folds all the events, in their order, into one
 * text. The caller has to pass at least one event, with its data set.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>One challenge: what it asks, whether that has happened, and what it pays.</summary>
public sealed class ChallengeRow : GameComponent
{
    private const uint ChallengeString = 5118;
    private const uint SecretString = 5119;
    private const uint AndString = 5222;
    private const uint AchievedString = 5227;
    private const uint AchievedTitleString = 5228;

    [Wired] private SceneObject TitleArea = null!;
    [Wired] private Text m_OptionTitle = null!;
    [Wired] private Text m_OptionContent = null!;
    [Wired] private SceneObject m_OptionComplete = null!;
    [Wired] private SceneObject m_OptionLock = null!;
    [Wired] private DropItemObj m_OptionDropObj = null!;

    /// <param name="events">Those that complete the same quest.</param>
    public void SetData(BattleEventEx[] events)
    {
        var first = events[0];
        m_OptionComplete.Active = first.isGetItem;
        m_OptionLock.Active = first.isLock;
        // An unknown quest or one without items ends here: the two marks above are set, but title,
        // text and reward stay as they were.
        if (Settings.Quests.Find(first.data!.CompleteQuest) is not { QuestGetItems: [var reward, ..] } quest)
            return;
        var kind = first.data.Conditiontype;
        TitleArea.Active = kind is BattleEventSetting.ConditionType.ChallengeCond or BattleEventSetting.ConditionType.HiddenCond;
        // One event that has happened is enough for the addition to the title, even if others are
        // still to do.
        m_OptionTitle.Content = Settings.GetString(kind == BattleEventSetting.ConditionType.HiddenCond ? SecretString : ChallengeString)
            + (events.Any(battleEvent => battleEvent.isExecute) ? Settings.GetString(AchievedTitleString) : "");
        // The order counts. With A and B done and C open, the text is C alone; with A and B done,
        // it is both, joined; with C open and then D done, it is C followed by D as achieved.
        m_OptionContent.Content = events.Aggregate("", (text, battleEvent) => Continue(text, battleEvent, quest));
        m_OptionDropObj.SetData(Settings.Items.Find(reward.XID), reward.Number, first.isGetItem);
        m_OptionDropObj.OfferTip(bLeft: true);
    }

    /// <summary>What has happened is added to the text; what is still to do takes its place.</summary>
    private static string Continue(string text, BattleEventEx battleEvent, QuestSetting quest)
    {
        // A text of the quest's own goes before the comment of the event, and then stands for each
        // event of the group.
        var condition = string.IsNullOrEmpty(quest.QuestConditionStr) ? Settings.GetBattleEventComment(battleEvent.data!) : quest.QuestConditionStr;
        if (!battleEvent.isExecute)
            return condition;
        var achieved = Settings.Format(AchievedString, condition);
        return text.Length == 0 ? achieved : $"{text}{Settings.GetString(AndString)}\n{achieved}";
    }
}
