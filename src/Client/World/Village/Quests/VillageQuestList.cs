/*
 * Lists the quests that can be reported to the given people, and hands the chosen one back to the
 * caller. Open has SetData build the list once, filtered and sorted. A quest update then swaps in
 * the new records and refreshes the rows, without filtering or sorting again.
 */
using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Quests;

namespace MapSpace;

/// <summary>The player's quests that are reported in this village.</summary>
[Window("GUI/Village/VillageQuestList")]
public sealed class VillageQuestList : Popup
{
    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject NoQuest = null!;
    [Wired] private Button BackBtn = null!;

    private readonly QuestManager _quests = Service<QuestManager>();
    private List<VillageQuestData> Quests = [];

    public static void Open(IReadOnlyList<VillageNpc> npcs, Action<VillageQuestData> report) =>
        WindowHost.Open<VillageQuestList>()?.SetData(npcs, report);

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        Listen(_quests.recvUpdateQuest, _ => UpdateQuest());
    }

    private void SetData(IReadOnlyList<VillageNpc> npcs, Action<VillageQuestData> report)
    {
        var now = Service<ServerTimeManager>().ServerTime;
        // False sorts before true, so the negated IsComplete puts complete quests first; the step
        // and then the id settle the rest.
        Quests =
        [
            .. npcs.SelectMany(npc => npc.FinishQuests.Select(entry => new VillageQuestData(entry.Key, entry.Value, npc)))
                .Where(quest => quest.Setting.QuestPlace is QuestPlace.BranchLine or QuestPlace.Character
                    && quest.Setting.IsOpen(now) && _quests.MeetsPreConditions(Service<Character>(), quest.Setting))
                .OrderBy(quest => !quest.Data.IsComplete(Settings, now)).ThenBy(quest => quest.Data.Step).ThenBy(quest => quest.Setting.Id),
        ];
        NoQuest.Active = Quests.Count == 0;
        Scroller.Show<VilliageQuestObj>(Quests.Count, (cell, index) =>
        {
            // Read through the field and not from a captured list, so a row filled after
            // UpdateQuest gets the new record.
            var quest = Quests[index];
            cell.SetData(quest, () =>
            {
                // The window closes before the report starts, as that opens a talk or a window of
                // its own.
                Close();
                report(quest);
            });
        });
    }

    /// <summary>The order stays, so that nothing moves under the pointer.</summary>
    private void UpdateQuest()
    {
        // A quest without a record keeps its last one, so the count stays what the scroller was
        // given and its indexes stay valid.
        Quests = Quests.ConvertAll(quest => quest with { Data = _quests.GetQuestData(quest.Setting.Id) ?? quest.Data });
        Scroller.Refresh();
    }
}
