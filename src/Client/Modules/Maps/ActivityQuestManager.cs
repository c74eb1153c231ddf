/*
 * Claims the rewards of activity quests and applies the answers. A send method changes no records;
 * the reply comes through a handler to Recv, which updates them on success and then raises the
 * matching signal.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace Assets.Modules.Maps;

/// <summary>The rewards claimed in the running event.</summary>
[AutoInject]
public class ActivityQuestManager(Network network, GameSettingContext settings) : ActivityQuestManagerBase(settings), ILoginDataWaitable
{
    public Signal<M2C_GetActivityQuestReward> recvGetActivityQuestReward { get; } = new();
    public Signal<M2C_GetAllActivityQuestReward> recvGetAllActivityQuestReward { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ActivityQuestData>? datas)
    {
        base.LoadData(datas);
        // Set after the base has loaded, so whoever sees the flag finds the records filled.
        LoginDataReady = true;
    }

    public void SendGetQuestReward(uint questId) => network.SendProtocol(new C2M_GetActivityQuestReward { QuestXid = questId });

    public void SendGetAllQuestReward(uint[] questIds) => network.SendProtocol(new C2M_GetAllActivityQuestReward { QuestXids = questIds });

    public void Recv(M2C_GetActivityQuestReward protocol)
    {
        if (protocol.Result == M2C_GetActivityQuestReward.ResultType.Success)
            UpdateData(protocol.UpdateQuest);
        // Raised after a failure too, so listeners must look at Result themselves.
        recvGetActivityQuestReward.Raise(protocol);
    }

    public void Recv(M2C_GetAllActivityQuestReward protocol)
    {
        if (protocol.Result == M2C_GetAllActivityQuestReward.ResultType.Success)
            UpdateData(protocol.UpdateQuests);
        // As with a single claim, a failure leaves the records alone but is still announced.
        recvGetAllActivityQuestReward.Raise(protocol);
    }
}
