using Assets.Modules.Characters;
using GameCore;
using GameCore.ActivityLoginGiftGameCore;

namespace Assets.Modules.ActivityLoginGifts;

[AutoInject]
public class ActivityLoginGiftManager(GameSettingContext settings) : ActivityLoginGiftManageBase, ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ActivityLoginGiftData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    /// <summary>The events whose window is due, in the order of the table.</summary>
    public IEnumerable<ActivityLoginGiftSetting> GetShowLoginGiftSettings(DateTime nowTime) =>
        settings.ActivityLoginGift.Where(setting => setting.IsOpen(nowTime) && IsTodayFirstLogin(setting.Id));

    public bool IsTodayFirstLogin(uint id) => TryGet(id, out var data) && data.FirsLoginTodayFlag;

    /// <summary>The event's window has been shown; it is due again with the next record that says so.</summary>
    public void SetFirsLoginTodayFlag(uint id)
    {
        if (TryGet(id, out var data))
            data.FirsLoginTodayFlag = false;
    }
}
