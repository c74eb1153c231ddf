/*
 * Sits between the arena screens and the network. A Send method wraps its arguments in a request
 * and returns nothing; the answer arrives later in a protocol handler, which calls the Recv
 * overload for that message type, and this raises the signal of the same type. No answer is kept
 * here, so a listener has to subscribe before it asks and must hold on to what it needs.
 */
using GameCore.PvpGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;

namespace Assets.Modules.Pvp;

/// <summary>Asks about the monster arena and passes the answers on. The server keeps all of it.</summary>
[AutoInject]
public class PvpManager(Network network)
{
    public Signal<M2C_GetMonsterPvpInfo> RecvGetMonsterPvpInfo { get; } = new();
    public Signal<M2C_EditMonsterPvpParty> RecvEditMonsterPvpParty { get; } = new();
    public Signal<M2C_ReceiveAllKillReward> RecvReceiveAllKillReward { get; } = new();
    public Signal<M2C_GetMonsterPvpRanking> RecvGetMonsterPvpRanking { get; } = new();
    public Signal<M2C_GetMyMonsterPvpRanking> RecvGetMyMonsterPvpRanking { get; } = new();
    public Signal<M2C_GetMonsterPvpResult> RecvGetMonsterPvpResult { get; } = new();
    public Signal<M2C_RefreshPvpOpponent> RecvRefreshPvpOpponent { get; } = new();
    public Signal<M2C_GetMonsterPvpTopThree> RecvGetMonsterPvpTopThree { get; } = new();
    /// <summary>
    /// No Send method here asks for this message; it reaches listeners through the same path as the
    /// answers.
    /// </summary>
    public Signal<M2C_UpdateMonsterPvp> RecvUpdateMonsterPvp { get; } = new();

    public void SendGetPvpInfo() => network.SendProtocol(new C2M_GetMonsterPvpInfo());

    public void SendRefreshPvpOpponent() => network.SendProtocol(new C2M_RefreshPvpOpponent());

    /// <summary>The shop answers.</summary>
    public void SendBuyPvpTicket() => network.SendProtocol(new C2M_BuyShopProduct { ShopXid = PvpDefine.MonsterPvpTicketShopId, BuyNum = 1 });

    /// <summary>
    /// The party type and the array go into the request as given, without a check here; the outcome
    /// comes through RecvEditMonsterPvpParty.
    /// </summary>
    public void SendEditMonsterPvpParty(byte partyType, MonsterPvpPartyData[] party) =>
        network.SendProtocol(new C2M_EditMonsterPvpParty { PartyType = partyType, PvpPartyDatas = party });

    public void SendReceiveAllKillReward() => network.SendProtocol(new C2M_ReceiveAllKillReward());

    public void SendGetMonsterPvpRanking(int ranking) => network.SendProtocol(new C2M_GetMonsterPvpRanking { Ranking = ranking });

    public void SendGetMyMonsterPvpRanking() => network.SendProtocol(new C2M_GetMyMonsterPvpRanking());

    public void SendGetMonsterPvpResult(DateTime time) => network.SendProtocol(new C2M_GetMonsterPvpResult { time = time });

    public void SendGetMonsterPvpTopThree() => network.SendProtocol(new C2M_GetMonsterPvpTopThree());

    /// <summary>
    /// The compiler picks the overload by the message's type, so a new message needs its own
    /// signal, overload and handler. Refusals are not filtered out here: listeners get the whole
    /// message and have to look at its result themselves.
    /// </summary>
    public void Recv(M2C_GetMonsterPvpInfo protocol) => RecvGetMonsterPvpInfo.Raise(protocol);

    public void Recv(M2C_EditMonsterPvpParty protocol) => RecvEditMonsterPvpParty.Raise(protocol);

    public void Recv(M2C_ReceiveAllKillReward protocol) => RecvReceiveAllKillReward.Raise(protocol);

    public void Recv(M2C_GetMonsterPvpRanking protocol) => RecvGetMonsterPvpRanking.Raise(protocol);

    public void Recv(M2C_GetMyMonsterPvpRanking protocol) => RecvGetMyMonsterPvpRanking.Raise(protocol);

    public void Recv(M2C_GetMonsterPvpResult protocol) => RecvGetMonsterPvpResult.Raise(protocol);

    public void Recv(M2C_RefreshPvpOpponent protocol) => RecvRefreshPvpOpponent.Raise(protocol);

    public void Recv(M2C_GetMonsterPvpTopThree protocol) => RecvGetMonsterPvpTopThree.Raise(protocol);

    public void Recv(M2C_UpdateMonsterPvp protocol) => RecvUpdateMonsterPvp.Raise(protocol);
}
