/*
 * Fills one row from the battle events of a single quest. SetData looks up the event and the
 * quest, works out IsNew and Reward, and sets the title, icon and text. BattleResultChallenge then
 * reads those two properties to choose which rows to light and which rewards to show.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using MapSpace;
using Vyr.Engine;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace BattleSpace;

/// <summary>One challenge after a battle: what it asked, whether it is met, and what it pays.</summary>
public sealed class ResultChallengeRow : GameComponent
{
    private const uint ChallengeString = 5118;
    private const uint SecretString = 5119;
    private const uint AndString = 5222;

    [Wired] private SceneObject m_ChallengeOptionLight = null!;
    [Wired] private Text m_OptionTitle = null!;
    [Wired] private Text m_OptionContent = null!;
    [Wired] private SceneObject m_OptionComplete = null!;
    [Wired] private DropItemObj m_OptionDropObj = null!;

    /// <summary>It was met for the first time.</summary>
    public bool IsNew { get; private set; }

    public (ItemSetting Item, int Count)? Reward { get; private set; }

    /// <param name="entries">Those of one quest.</param>
    public void SetData(EventFinishData[] entries)
    {
        // The first entry stands for the whole group in this lookup, so the array must not be
        // empty.
        var first = Settings.BattleEvents.Find(entries[0].BattleEventID);
        var quest = Settings.Quests.Find(first?.CompleteQuest ?? entries[0].QuestID);
        IsNew = entries.Any(entry => entry.NewClear);
        // Only the quest's first item counts. Reward is null if the quest is unknown, lists
        // nothing, or names an unknown item.
        Reward = quest is { QuestGetItems: [var reward, ..] } && Settings.Items.Find(reward.XID) is { } item ? (item, reward.Number) : null;
        m_OptionComplete.Active = entries[0].IsClear;
        // The two condition types form one pattern, so a reward is required for both.
        m_OptionTitle.Object.Parent!.Active = Reward != null && first?.Conditiontype is ConditionType.ChallengeCond or ConditionType.HiddenCond;
        m_OptionTitle.Content = Settings.GetString(first?.Conditiontype == ConditionType.HiddenCond ? SecretString : ChallengeString);
        m_OptionDropObj.SetData(Reward?.Item, Reward?.Count ?? 0, entries[0].IsClear);
        m_OptionDropObj.OfferTip(bLeft: false);
        // The quest's own text wins. An unknown quest with a single entry gets a blank; otherwise
        // the event comments are joined, so that "A" and "B" become "A", the AndString text, a
        // line break and "B".
        m_OptionContent.Content = quest is { QuestConditionStr: { Length: > 0 } condition } ? condition
            : quest == null && entries.Length == 1 ? ""
            : string.Join($"{Settings.GetString(AndString)}\n", entries.Select(Describe).SkipWhile(string.IsNullOrEmpty));
    }

    public void Light() => m_ChallengeOptionLight.Active = true;

    public void ShowComplete() => m_OptionComplete.Active = true;

    private static string Describe(EventFinishData entry) =>
        Settings.BattleEvents.Find(entry.BattleEventID) is { } row ? Settings.GetBattleEventComment(row) : "";
}
