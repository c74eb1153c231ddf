using Norv.Network.Protocols;

namespace GameCore.ActivityLoginGiftGameCore;

/// <summary>A player's progress in a login-gift event.</summary>
public class ActivityLoginGiftData : ProtocolBase
{
    public Guid CharacterId;
    public uint ActivityLoginGiftId;

    /// <summary>Days collected so far.</summary>
    public uint Count;

    public DateTime LoginDate;

    /// <summary>This login is the first of the day.</summary>
    public bool FirsLoginTodayFlag;

    public ActivityLoginGiftData()
    {
    }

    public ActivityLoginGiftData(Guid characterId, uint activityLoginGiftId, uint count, DateTime loginDate, bool firsLoginTodayFlag)
    {
        CharacterId = characterId;
        ActivityLoginGiftId = activityLoginGiftId;
        Count = count;
        LoginDate = loginDate;
        FirsLoginTodayFlag = firsLoginTodayFlag;
    }
}
