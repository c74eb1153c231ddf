/*
 * Keeps the player's multi quest groups in step with the server. The Send methods only post a
 * request; the answer comes back later through a protocol handler into Receive, which updates the
 * stored groups and then raises the matching signal. LoadData fills the store and marks the login
 * data as ready.
 */
using Assets.Modules.Characters;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using Vyr.Engine;

namespace Assets.Modules.MultiQuestGroups;

/// <summary>The events of several days that the player takes part in.</summary>
[AutoInject]
public class MultiQuestGroupManager(Network network) : MultiQuestGroupManagerBase, ILoginDataWaitable
{
    public Signal<M2C_SelectMultiQuestGroup> ReceiveSelectMultiQuestGroup { get; } = new();
    public Signal<M2C_GetMultiQuestGroupAward> ReceiveGetMultiQuestGroupAward { get; } = new();

    /// <summary>
    /// LoadData only turns this on; turning it off takes SetLoginDataReady.
    /// </summary>
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<MultiQuestGroupData>? datas)
    {
        base.LoadData(datas);
        // Set last, so that whoever waits for the flag finds the groups already stored.
        LoginDataReady = true;
    }

    public void SendSelectMultiQuestGroup(uint selectId) => network.SendProtocol(new C2M_SelectMultiQuestGroup { SelectId = selectId });

    public void SendGetMultiQuestGroupAward(uint multiQuestGroupId) =>
        network.SendProtocol(new C2M_GetMultiQuestGroupAward { MultiQuestGroupId = multiQuestGroupId });

    public void Receive(M2C_SelectMultiQuestGroup protocol)
    {
        // Stored before the signal is raised, so that listeners read the new state.
        UpdateData(protocol.UpdateDatas);
        ReceiveSelectMultiQuestGroup.Raise(protocol);
    }

    public void Receive(M2C_GetMultiQuestGroupAward protocol)
    {
        UpdateData(protocol.UpdateDatas);
        ReceiveGetMultiQuestGroupAward.Raise(protocol);
    }
}
