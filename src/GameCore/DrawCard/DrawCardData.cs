using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

/// <summary>A running draw event.</summary>
public class DrawCardData : ProtocolBase
{
    public long UniqueId;
    public uint GroupId;
    public int Times;

    /// <summary>A second pool whose heroes can be drawn too.</summary>
    public uint AddGroupId;

    public int AddTimes;
    public DateTime StartTime;
    public DateTime EndTime;

    /// <summary>The shop row that pays for a special single draw.</summary>
    public uint SpOneDrawShops;

    public uint[] OneDrawShops = [];
    public uint[] TenDrawShops = [];
    public int Order;
    public string BigBanner = "";
    public string SmallBanner = "";
    public string Message = "";

    /// <summary>A date in year 1 sets no bound.</summary>
    public bool IsOpen(DateTime now) =>
        (StartTime.Year == 1 || now >= StartTime) && (EndTime.Year == 1 || now < EndTime);

    public bool CanDraw(DrawCardType type, uint shopId) => type switch
    {
        DrawCardType.SP_ONE_DRAW => shopId == SpOneDrawShops,
        DrawCardType.ONE_DRAW => OneDrawShops.Contains(shopId),
        DrawCardType.MULTI_DRAW => TenDrawShops.Contains(shopId),
        _ => false,
    };
}
