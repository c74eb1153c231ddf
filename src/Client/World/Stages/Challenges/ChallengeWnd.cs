using Assets.Modules.Battle;
using Vyr.Engine;

namespace MapSpace;

/// <summary>The challenges of a stage, before its battle or within it: one row for each quest that its events complete.</summary>
[Window("GUI/Stage/ChallengeWnd")]
public sealed class ChallengeWnd : Popup
{
    private const int MostRows = 3;

    [Wired] private CellGroup m_ChallengeOption = null!;
    [Wired] private Button m_CancelBtn = null!;

    /// <param name="parent">Instead of the layer of pop-ups.</param>
    public static void Open(IEnumerable<BattleEventEx> events, SceneObject? parent = null) => WindowHost.Open<ChallengeWnd>(parent)?.SetData(events);

    /// <summary>The list ends before a quest that has no reward to show.</summary>
    public void SetData(IEnumerable<BattleEventEx> events) => m_ChallengeOption.Show<ChallengeRow, BattleEventEx[]>(
        [.. events.GroupBy(battleEvent => battleEvent.data!.CompleteQuest).Take(MostRows).TakeWhile(quest => !LacksReward(quest.Key)).Select(quest => quest.ToArray())],
        (row, quest) => row.SetData(quest));

    protected override void OnCreated() => m_CancelBtn.Clicked = Close;

    private static bool LacksReward(uint questId) =>
        Settings.Quests.Find(questId) is { } quest && (quest.QuestGetItems is not [var reward, ..] || Settings.Items.Find(reward.XID) == null);
}
