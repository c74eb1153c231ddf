using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>Offers a quest that is a battle, and starts it. Stamina and limits are the server's to judge.</summary>
[Window("GUI/Village/VillageLaunchWnd")]
public sealed class VillageLaunchWnd : Popup
{
    [Wired] private QuestOffer Offer = null!;
    [Wired] private CellGroup WinFinAnchor = null!;
    [Wired] private CellGroup FailFinAnchor = null!;
    [Wired] private Text RecommendLv = null!;
    [Wired] private Text CostAp = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button AcceptBtn = null!;

    private QuestSetting _quest = null!;
    private VillageWnd m_VillageWnd = null!;
    private bool NPCQuest;

    /// <summary>False if the quest has no stage, or whoever gives it is not in this village.</summary>
    /// <param name="byNPC">A talk has led here, so a refusal gets an answer.</param>
    public static bool Open(QuestSetting quest, VillageWnd village, bool byNPC)
    {
        if (village.FindNpc(quest.AcceptNpc) is not { } giver || Settings.Stages.Find(quest.QuestStage) is not { } stage
            || WindowHost.Open<VillageLaunchWnd>() is not { } window)
            return false;
        (window._quest, window.m_VillageWnd, window.NPCQuest) = (quest, village, byNPC);
        window.Offer.Show(quest, giver, QuestMarks.Of(quest.QuestType));
        window.WinFinAnchor.Show<FinObj, string>(stage.WinTexts ?? [], (row, text) => row.SetData(text));
        window.FailFinAnchor.Show<FinObj, string>(stage.FaultTexts ?? [], (row, text) => row.SetData(text));
        window.RecommendLv.Content = stage.DescribeLevel();
        window.CostAp.Content = $"{stage.CostAp}";
        return true;
    }

    /// <summary>For the go buttons of quest lists: opens if a village is shown and the quest is one of its battles.</summary>
    public static bool OpenFromList(QuestSetting quest) =>
        quest.QuestType is QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit
        && WindowHost.Find<VillageWnd>() is { } village && Open(quest, village, byNPC: false);

    protected override void OnCreated()
    {
        BlockBtn!.Clicked = ReturnBtn.Clicked = OnReturn;
        AcceptBtn.Clicked = OnAccept;
    }

    private void OnReturn()
    {
        Close();
        if (NPCQuest)
            m_VillageWnd.OrNone()?.SetRejectDialog(_quest);
    }

    private void OnAccept()
    {
        Close();
        if (Service<QuestManager>().GetQuestData(_quest.Id) != null)
            StartBattle();
        else
            m_VillageWnd.OrNone()?.SetAcceptDialog(_quest, StartBattle);
    }

    private void StartBattle() =>
        AskAndGoOn<M2C_BattleStart>(() => Service<MapManager>().SendBattleStart(_quest.QuestStage, BattleType.Normal));
}
