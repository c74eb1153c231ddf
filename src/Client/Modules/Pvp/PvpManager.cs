using GameCore.PvpGameCore;
using GameCore.ShopGameCore;

namespace Assets.Modules.Pvp;

/// <summary>Asks about the monster arena and passes the answers on. The server keeps all of it.</summary>
[AutoInject]
public class PvpManager(Network network)
{
    public event Action<M2C_GetMonsterPvpInfo>? RecvGetMonsterPvpInfo;
    public event Action<M2C_EditMonsterPvpParty>? RecvEditMonsterPvpParty;
    public event Action<M2C_ReceiveAllKillReward>? RecvReceiveAllKillReward;
    public event Action<M2C_GetMonsterPvpRanking>? RecvGetMonsterPvpRanking;
    public event Action<M2C_GetMyMonsterPvpRanking>? RecvGetMyMonsterPvpRanking;
    public event Action<M2C_GetMonsterPvpResult>? RecvGetMonsterPvpResult;
    public event Action<M2C_RefreshPvpOpponent>? RecvRefreshPvpOpponent;
    public event Action<M2C_GetMonsterPvpTopThree>? RecvGetMonsterPvpTopThree;
    public event Action<M2C_UpdateMonsterPvp>? RecvUpdateMonsterPvp;

    public void SendGetPvpInfo() => network.SendProtocol(new C2M_GetMonsterPvpInfo());

    public void SendRefreshPvpOpponent() => network.SendProtocol(new C2M_RefreshPvpOpponent());

    /// <summary>The shop answers.</summary>
    public void SendBuyPvpTicket() => network.SendProtocol(new C2M_BuyShopProduct { ShopXid = PvpDefine.MonsterPvpTicketShopId, BuyNum = 1 });

    public void SendEditMonsterPvpParty(byte partyType, MonsterPvpPartyData[] party) =>
        network.SendProtocol(new C2M_EditMonsterPvpParty { PartyType = partyType, PvpPartyDatas = party });

    public void SendReceiveAllKillReward() => network.SendProtocol(new C2M_ReceiveAllKillReward());

    public void SendGetMonsterPvpRanking(int ranking) => network.SendProtocol(new C2M_GetMonsterPvpRanking { Ranking = ranking });

    public void SendGetMyMonsterPvpRanking() => network.SendProtocol(new C2M_GetMyMonsterPvpRanking());

    public void SendGetMonsterPvpResult(DateTime time) => network.SendProtocol(new C2M_GetMonsterPvpResult { time = time });

    public void SendGetMonsterPvpTopThree() => network.SendProtocol(new C2M_GetMonsterPvpTopThree());

    public void Recv(M2C_GetMonsterPvpInfo protocol) => RecvGetMonsterPvpInfo?.Invoke(protocol);

    public void Recv(M2C_EditMonsterPvpParty protocol) => RecvEditMonsterPvpParty?.Invoke(protocol);

    public void Recv(M2C_ReceiveAllKillReward protocol) => RecvReceiveAllKillReward?.Invoke(protocol);

    public void Recv(M2C_GetMonsterPvpRanking protocol) => RecvGetMonsterPvpRanking?.Invoke(protocol);

    public void Recv(M2C_GetMyMonsterPvpRanking protocol) => RecvGetMyMonsterPvpRanking?.Invoke(protocol);

    public void Recv(M2C_GetMonsterPvpResult protocol) => RecvGetMonsterPvpResult?.Invoke(protocol);

    public void Recv(M2C_RefreshPvpOpponent protocol) => RecvRefreshPvpOpponent?.Invoke(protocol);

    public void Recv(M2C_GetMonsterPvpTopThree protocol) => RecvGetMonsterPvpTopThree?.Invoke(protocol);

    public void Recv(M2C_UpdateMonsterPvp protocol) => RecvUpdateMonsterPvp?.Invoke(protocol);
}
