/*
 * Answers a draw request with an outcome, the drawn results and the changed records.
 */
using GameCore.CoinsGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

public class M2C_DrawCard : ProtocolBase
{
    public enum DrawCardResultType : byte
    {
        SUCCESS = 0,
        DRAW_NOT_FOUND = 1,
        DATA_ERROR = 2,
        DRAWCARD_IS_LIMIT = 3,
        SHOP_IS_LIMIT = 4,
        COIN_NOT_ENOUGH = 5,
        PREVIEW_DATA_ERROR = 6,
        PREVIEW = 7,
        PREVIEW_ACCEPTED = 8,
    }

    /// <summary>
    /// Starts as SUCCESS, the zero value, so a failing path has to set it.
    /// </summary>
    public DrawCardResultType Result;
    public DrawCardType DrawType;
    public long DrawCardId;
    public uint ShopId;
    public uint GetSoulCoin;
    /// <summary>
    /// Null until set, as is UpdateShop; the arrays below start empty instead.
    /// </summary>
    public CoinData? UpdateCoin;
    public ShopData? UpdateShop;
    public DrawCardResultData[] ResultDatas = [];
    public QuestData[] UpdateQuests = [];
    public byte UpdateTStep;
}
