/*
 * Describes one picture, its order and the time span in which it may show.
 */
using Norv.Network.Protocols;

namespace GameCore.ActivityAdGameCore;

/// <summary>A full-screen picture shown after login.</summary>
public class ActivityAdData : ProtocolBase
{
    public long UniqueId;
    public byte Order;
    public string AdPic = "";
    public DateTime StartDate;
    public DateTime EndDate;

    /// <summary>
    /// The start counts and the end does not, so of two spans that touch only one is valid at that
    /// moment.
    /// </summary>
    public bool Valid(DateTime now) => StartDate <= now && now < EndDate;
}
