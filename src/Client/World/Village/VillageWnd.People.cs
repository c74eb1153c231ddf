/*
 * Fills the village with its people and lets them walk. SetNPC removes the former figures, makes
 * one for each row that has a hero and passes IsPresent, and waits until they are loaded. FindNpc,
 * the talks and the quest marks all work on the list it fills. DriveNpcs goes through the same
 * list and moves whoever is due.
 */
using System.Collections;
using System.Numerics;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace MapSpace;

// Who is in the village, and when each of them does something new.
public sealed partial class VillageWnd
{
    [Wired] private SceneObject NpcArea = null!;
    [Wired] private Template VillageNpcPrefab = null!;

    private readonly List<VillageNpc> m_AllNPCs = [];

    public IReadOnlyList<VillageNpc> AllNPCs => m_AllNPCs;

    public VillageNpc? FindNpc(uint id) => m_AllNPCs.Find(npc => npc.npcObj.Id == id);

    private IEnumerator SetNPC()
    {
        m_AllNPCs.ForEach(npc => npc.Object.Destroy());
        m_AllNPCs.Clear();
        foreach (var row in m_VillageSetting.NpcObjs)
        {
            if (Settings.Heros.Find(row.HeroGroupId) is not { } hero || !IsPresent(row))
                continue;
            var npc = VillageNpcPrefab.Copy(NpcArea).Get<VillageNpc>()!;
            npc.Object.LocalPosition = new Vector3(row.Pos.ElementAtOrDefault(0), row.Pos.ElementAtOrDefault(1), 0);
            // A person with y above 0, or with no y at all, is put before the siblings; with y at
            // 0 or below the place in the order stays.
            if (row.Pos is not [_, <= 0, ..])
                npc.Object.SetFirstSibling();
            (npc.OnClickNpc, npc.OnDragNpc, npc.OnPress) = (ClickOnNpc, OnDragScreen, OnPress);
            // Has to come after the placing above, because SetData keeps the present position as
            // the home.
            npc.SetData(hero, row);
            m_AllNPCs.Add(npc);
        }

        // With nobody in the list this passes at once, as TrueForAll holds for an empty list.
        yield return Wait.Until(() => m_AllNPCs.TrueForAll(npc => npc.IsLoadEnd));
    }

    private bool IsPresent(NpcObj row)
    {
        // Who waits for a report is there in any case.
        if (Settings.FinishNpcGroups.GetValueOrDefault(row.Id)?.Exists(quest => _quests.GetQuestData(quest.Id) != null && !IsFinished(quest.Id)) == true)
            return true;
        // QuestFinishHide takes a person away once all the quests they give are finished. Someone
        // who gives none is hidden too, because the missing group yields null, which is not true.
        return row is { Show: true, CharaQuestUse: false }
            && (row.ShowPreQuest == 0 || IsFinished(row.ShowPreQuest))
            && (!row.QuestFinishHide || Settings.AcceptNpcGroups.GetValueOrDefault(row.Id)?.Exists(quest => !IsFinished(quest.Id)) == true);

        bool IsFinished(uint quest) => _quests.GetQuestData(quest) is { Step: QuestData.Status.FINISH };
    }

    private void DriveNpcs()
    {
        foreach (var npc in m_AllNPCs)
        {
            if (npc is { IsDriven: true, IsPointedAt: false } && npc.ActionTime <= Clock.Time && npc != m_DialogNpc)
                npc.NpcWalk(Road.Left, Road.Right, Speed);
        }
    }
}
