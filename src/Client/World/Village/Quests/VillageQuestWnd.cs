/*
 * Shows a quest with its condition and lets the player take or refuse it. Either answer closes the
 * popup first and then goes to VillageWnd, which plays the giver's words. The request to the
 * server is made there too, not here.
 */
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>Offers a quest that is no battle of its own.</summary>
[Window("GUI/Village/VillageQuestWnd")]
public sealed class VillageQuestWnd : Popup
{
    [Wired] private QuestOffer Offer = null!;
    [Wired] private CellGroup ConditionAnchor = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button AcceptBtn = null!;

    private QuestSetting _quest = null!;
    private VillageWnd m_VillageWnd = null!;

    /// <summary>
    /// Nothing opens if the giver is not among the village's people, since the offer shows that
    /// person.
    /// </summary>
    public static void Open(QuestSetting quest, VillageWnd village)
    {
        if (village.FindNpc(quest.AcceptNpc) is { } giver)
            WindowHost.Open<VillageQuestWnd>()?.SetData(quest, village, giver);
    }

    /// <summary>
    /// Goes the way of the return button, so the words for a refusal follow.
    /// </summary>
    public void VillageTutorial() => OnReturn();

    protected override void OnCreated()
    {
        BlockBtn!.Clicked = ReturnBtn.Clicked = OnReturn;
        AcceptBtn.Clicked = OnAccept;
    }

    private void SetData(QuestSetting quest, VillageWnd village, VillageNpc giver)
    {
        (_quest, m_VillageWnd) = (quest, village);
        Offer.Show(quest, giver, quest.QuestType == QuestType.ClearStageArea ? QuestMarks.Fight : QuestMarks.Of(quest.QuestType));
        ConditionAnchor.Show<FinObj, string>([quest.QuestConditionStr], (row, text) => row.SetData(text));
    }

    private void OnReturn()
    {
        Close();
        m_VillageWnd.OrNone()?.SetRejectDialog(_quest);
    }

    private void OnAccept()
    {
        Close();
        // No follow-up is passed, unlike in VillageLaunchWnd, where the battle starts after the
        // giver's words.
        m_VillageWnd.OrNone()?.SetAcceptDialog(_quest);
    }
}
