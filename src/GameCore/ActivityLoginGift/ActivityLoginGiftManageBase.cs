namespace GameCore.ActivityLoginGiftGameCore;

/// <summary>A player's progress in the login-gift events.</summary>
public class ActivityLoginGiftManageBase : UintDataManagerBase<ActivityLoginGiftData>
{
    protected override uint GetUintKey(ActivityLoginGiftData data) => data.ActivityLoginGiftId;

    public void UpdateData(ActivityLoginGiftData? data) => Set(data);

    public void UpdateData(IEnumerable<ActivityLoginGiftData?>? datas) => Set(datas);

    /// <summary>
    /// Counts a day on which the player comes, as the server does it, and returns the position of the reward that it pays;
    /// null when the event is closed or complete.
    /// </summary>
    public int? CountLogin(ActivityLoginGiftSetting setting, Guid characterId, DateTime now)
    {
        TryGet(setting.Id, out var data);
        if (data != null)
            data.FirsLoginTodayFlag = false;
        if (!setting.IsOpen(now) || data?.Count >= setting.Days)
            return null;
        var count = data?.Count ?? 0;
        UpdateData(new ActivityLoginGiftData(characterId, setting.Id, count + 1, now, true));
        return (int)count;
    }
}
