/*
 * Keeps the player's quests in step with the server and serves the screens that show them.
 * Requests go out through the Send methods; answers come in through protocol handlers to the Recv
 * overloads, which update the stored quests first and raise a signal afterwards. LoadData fills
 * the store at login and marks it as ready. The other managers supply the player's state for
 * progress and preconditions, and coins and items also take in the rewards of a joint claim.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.Tips;
using GameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Assets.Modules.Quests;

/// <summary>The player's quests.</summary>
[AutoInject]
public partial class QuestManager(
    Network network, GameSettingContext settings, HeroManager heros, MapManager maps, ItemManager items, CoinManager coins,
    ServerTimeManager serverTime, RunClock clock) : QuestManagerBase(settings), ILoginDataWaitable
{
    public Signal<M2C_UpdateQuest> recvUpdateQuest { get; } = new();
    public Signal<M2C_AcceptQuest> recvAcceptQuest { get; } = new();
    public Signal<M2C_GetQuestReward> recvGetQuestReward { get; } = new();
    public Signal<M2C_GetAllQuestReward> recvGetAllQuestReward { get; } = new();

    public bool LoginDataReady { get; private set; }

    /// <summary>
    /// Gives the base class the local time of the run clock; the checks for open quests and
    /// preconditions in this class use the server's time instead.
    /// </summary>
    protected override DateTime LocalNow => clock.LocalTime;

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<QuestData>? datas)
    {
        base.LoadData(datas);
        // Set after the base class has taken the quests, so that ready means loaded.
        LoginDataReady = true;
    }

    public void SendAcceptQuest(uint questId) => network.SendProtocol(new C2M_AcceptQuest { QuestId = questId });

    public void SendGetQuestReward(uint questId) => network.SendProtocol(new C2M_GetQuestReward { QuestXid = questId });

    public void SendGetAllQuestReward(uint[] questIds) => network.SendProtocol(new C2M_GetAllQuestReward { QuestXids = questIds });

    public void SendCheckTalkWithNpc(uint NpcXid) => network.SendProtocol(new C2M_CheckTalkWithNpcQuest { NpcXid = NpcXid });

    /// <param name="character">Decides with its level which quests are worth a tip.</param>
    public void Recv(M2C_UpdateQuest protocol, Character character, TipManager tips)
    {
        // The whole batch is stored before any tip or signal, so that both meet the new state.
        UpdateQuest(protocol.UpdateQuests);
        // A missing list counts as empty: no tip is added, but the signal is still raised.
        foreach (var quest in protocol.UpdateQuests ?? [])
        {
            if (quest != null && MeetsPreConditions(character, quest.GetSetting(Settings)))
                tips.AddQuest(quest, false);
        }
        recvUpdateQuest.Raise(protocol);
    }

    // The window that asked shows a refusal; a record that comes with one is the server's state all the same.
    public void Recv(M2C_AcceptQuest protocol)
    {
        UpdateQuest(protocol.UpdateQuest);
        recvAcceptQuest.Raise(protocol);
    }

    public void Recv(M2C_GetQuestReward protocol)
    {
        UpdateQuest(protocol.UpdateQuests);
        recvGetQuestReward.Raise(protocol);
        // Does nothing while there is no status bar.
        TopStatusBar.Instance?.UpdateQuestConform();
    }

    public void Recv(M2C_GetAllQuestReward protocol)
    {
        // A refusal stops here: quests, coins and items stay as they are, and the signal is not
        // raised.
        if (protocol.Result != M2C_GetAllQuestReward.ResultType.Success)
        {
            EngineLog.Warning($"Quest rewards refused: {protocol.Result}");
            return;
        }
        UpdateQuest(protocol.UpdateQuests);
        coins.UpdateCoinData(protocol.CoinData);
        items.UpdateItem(protocol.UpdateItems);
        items.DeleteItem(protocol.DeleteItems);
        // Raised only after quests, coins and items are updated, so that a listener sees the
        // complete result of the claim.
        recvGetAllQuestReward.Raise(protocol);
        TopStatusBar.Instance?.UpdateQuestConform();
    }
}
