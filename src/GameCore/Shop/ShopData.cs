using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

/// <summary>How many units of a product a player has bought.</summary>
public class ShopData : ProtocolBase
{
    public Guid CharacterId;
    public uint ShopXid;

    /// <summary>Bought in the limit window that <see cref="Updatetime"/> lies in.</summary>
    public int TotalNum;

    public DateTime Updatetime;

    public ShopData()
    {
    }

    public ShopData(Guid characterId, uint shopXid, int totalNum, DateTime updatetime)
    {
        CharacterId = characterId;
        ShopXid = shopXid;
        TotalNum = totalNum;
        Updatetime = updatetime;
    }

    /// <summary>The units bought that still count at the given time.</summary>
    public int GetBuyTimes(LimitTimeType limitType, DateTime now)
    {
        var counts = limitType switch
        {
            LimitTimeType.OneDay => Settings.IsSameDay(Updatetime, now),
            LimitTimeType.OneWeek => Settings.IsSameWeek(Updatetime, now),
            LimitTimeType.TwoWeeks => Settings.IsInTwoWeek(Updatetime, now),
            LimitTimeType.OneMonth => Settings.IsSameMonth(Updatetime, now),
            _ => true,
        };
        return counts ? TotalNum : 0;
    }
}
