/*
 * Answers a purchase with a result code and the player data that the purchase changed. The arrays
 * start empty and the single objects null, so a refusal can be sent with the result alone.
 */
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;
using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

public class M2C_BuyShopProduct : ProtocolBase
{
    public enum Result : byte
    {
        NoEnoughMoney = 0,
        NoEnoughPoint = 1,
        NoEnoughChargePoint = 2,
        NoEnouthGuildPoint = 3,
        NoEnoughBuyItems = 4,
        NoEnoughGuildCoin = 5,
        NoEnoughPvpCoin = 6,
        NoBuyTimes = 7,
        DataError = 8,
        BadgeCountMax = 9,
        SaveGetItemFaulted = 10,
        PvpPlayerError = 11,
        GuildNameCannotEmpty = 12,
        NotHaveGuild = 13,
        GuildNameIllegal = 14,
        GuildNameRepeat = 15,
        APFull = 16,
        MonsterCountMax = 17,
        BeforeStageNoPass = 18,
        EditGuildNameSuccess = 19,
        Success = 20,
    }

    /// <summary>
    /// Has to be set for a success too: the default value 0 reads as NoEnoughMoney, while Success
    /// is 20.
    /// </summary>
    public Result BuyResult;
    public CoinData? UpdateCoin;
    public ShopData[] UpdateShops = [];
    public ItemData[] UpdateItems = [];
    public QuestData[] UpdateQuests = [];
    public CharacterData? UpdateCharacter;
}
