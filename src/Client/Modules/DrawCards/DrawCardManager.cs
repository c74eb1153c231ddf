/*
 * Holds the draw events, lists those that are open and sends the player's draws. LoadData replaces
 * the whole set and marks it as arrived. Answers to a draw come in through one of three receive
 * methods, which raise their signal and leave the events untouched.
 */
using Assets.Modules.Characters;
using GameCore.DrawCardGameCore;
using Vyr.Engine;

namespace Assets.Modules.DrawCards;

/// <summary>The running draw events. They change only with the next login.</summary>
[AutoInject]
public class DrawCardManager(Network network, ServerTimeManager serverTime) : ILoginDataWaitable
{
    /// <summary>
    /// Keeps the order of arrival, which decides between events of equal Order in GetDrawCards.
    /// </summary>
    private readonly OrderedDictionary<long, DrawCardData> DrawCardDatas = [];

    public Signal<M2C_DrawCard> AfterDrawCardSucceed { get; } = new();
    public Signal<M2C_DrawCard> AfterDrawCardPreview { get; } = new();
    public Signal<M2C_DrawCard> AfterDrawCardAcceptReroll { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public void LoadData(IEnumerable<DrawCardData?>? datas)
    {
        DrawCardDatas.Clear();
        foreach (var data in datas ?? [])
            if (data != null)
                DrawCardDatas[data.UniqueId] = data;
        // A missing list leaves no events but still counts as arrived, so the login does not wait
        // for it.
        LoginDataReady = true;
    }

    public IEnumerable<DrawCardData> GetDrawCards()
    {
        var now = serverTime.ServerTime;
        // Evaluated when the caller enumerates it, yet against the time read at the call.
        return DrawCardDatas.Values.Where(data => data.IsOpen(now)).OrderBy(data => data.Order);
    }

    public void SendDrawCard(DrawCardType type, long drawCardId, uint shopId, bool acceptResult)
    {
        network.SendProtocol(new C2M_DrawCard { DrawType = type, DrawCardId = drawCardId, ShopId = shopId, AcceptResult = acceptResult });
    }

    public void ReceiveSucceed(M2C_DrawCard protocol) => AfterDrawCardSucceed.Raise(protocol);

    public void ReceivePreview(M2C_DrawCard protocol) => AfterDrawCardPreview.Raise(protocol);

    public void ReceiveAcceptReroll(M2C_DrawCard protocol) => AfterDrawCardAcceptReroll.Raise(protocol);
}
