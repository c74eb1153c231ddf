using Norv.Network.Protocols;

namespace GameCore.BannerGameCore;

/// <summary>An announcement of the main screen.</summary>
public class BannerData : ProtocolBase
{
    public long UniqueId;
    public string Title = "";
    public string SubTitle = "";
    public string Content = "";
    public string BannerPic = "";
    public string MainPic = "";
    public DateTime StartDate;
    public DateTime EndDate;
    public BannerConnect BannerType;
    public uint Parameter;

    /// <summary>Banners with a higher value are listed first.</summary>
    public int Toppint;

    public int Pic;

    public bool Valid(DateTime now) => StartDate <= now && now < EndDate;
}
