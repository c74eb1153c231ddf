/*
 * Shows the gifts of one event as a list of day cells, with the collected ones marked. Create is
 * the way in: it looks up the player's record, decides whether there is anything to show, opens
 * the layout and fills it through SetData. Nothing here changes the record; its count and login
 * date decide how each cell looks.
 */
using Assets.Modules.ActivityLoginGifts;
using GameCore;
using GameCore.ActivityLoginGiftGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Ui;

/// <summary>
/// The calendar of a login-gift event: a gift for each day on which the player comes by, with those that were collected.
/// The server has sent today's already; this only shows it.
/// </summary>
public sealed class ActivityLoginGiftWnd : Component
{
    private const string Layout = "GUI/LoginReward/ActivityLoginGiftWnd";

    [Wired] private Atlas ActivityLoginGiftSpriteAtlas = null!;
    [Wired] private Image BgPic = null!;
    [Wired] private Image TitlePic = null!;
    [Wired] private Image WindowTitlePic = null!;
    [Wired] private Text TitleText = null!;
    [Wired] private Text WindowTitleText = null!;
    [Wired] private ListView Days = null!;
    [Wired] private HeroSpineObj Host = null!;
    [Wired] private Button DefineBtn = null!;

    private readonly GameSettingContext Settings = GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>Opens the calendar, unless the player has collected all of it before today.</summary>
    public static ActivityLoginGiftWnd? Create(SceneObject parent, ActivityLoginGiftSetting gift)
    {
        // Returns null without a record, or when the last gift came on an earlier day. With 7 days
        // and a count of 7, the window still opens on the day of the seventh login, but not on the
        // next.
        if (!GData.Instance.GetRequiredService<ActivityLoginGiftManager>().TryGet(gift.Id, out var record)
            || (record.Count >= gift.Days && !IsFromToday(record)))
            return null;
        var window = Layouts.Open<ActivityLoginGiftWnd>(Layout, parent);
        window.SetData(gift, record);
        return window;
    }

    protected override void OnCreated() => DefineBtn.Clicked = () => Get<PopupFade>()!.Close();

    private void SetData(ActivityLoginGiftSetting gift, ActivityLoginGiftData record)
    {
        BgPic.Sprite = ActivityLoginGiftSpriteAtlas[gift.WindowBgPic];
        TitlePic.Sprite = ActivityLoginGiftSpriteAtlas[gift.TitlePic];
        WindowTitlePic.Sprite = ActivityLoginGiftSpriteAtlas[gift.WindowTitlePic];
        TitleText.Content = Colour(gift.TitleTextColorCode, gift.TitleText);
        WindowTitleText.Content = Colour(gift.WindowTitleTextColorCode, gift.WindowTitleText);
        // The list ends at the first null entry, so gifts after a gap are not shown; unknown
        // values give an empty list.
        var rewards = (Settings.SpecialValues.Find(gift.SpecialValueId)?.ValueGroups ?? []).TakeWhile(reward => reward != null).ToList();
        // Index counts from 0 and days from 1. With a count of 3 from today, indexes 0 to 2 are
        // collected and index 2 is today's; if the record is older, those three are collected and
        // none is today's.
        Days.Show<ActivityLoginGiftObj>(rewards.Count, (cell, index) => cell.SetData(
            rewards[index]!, ActivityLoginGiftSpriteAtlas[gift.CreateObjectBgPic],
            Colour(gift.CreateObjectTextColorCode, string.Format(gift.CreateObjectText, index + 1)),
            isCollected: index < record.Count, isToday: index + 1 == record.Count && IsFromToday(record)));
        Days.ScrollTo((int)record.Count);
        // A character id of 0 means no host, and hides it.
        Host.Object.Active = gift.CharacterId != 0;
        Host.SetData(gift.CharacterId, gift.CharacterDialogue, gift.CharacterExpression);
    }

    /// <summary>
    /// Measured by the server's time, not the device's clock. The type needs its full name because
    /// plain Settings is the field here.
    /// </summary>
    private static bool IsFromToday(ActivityLoginGiftData record) =>
        GameCore.Settings.IsSameDay(record.LoginDate, GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime);

    private static string Colour(string code, string text) => $"<color={code}>{text}</color>";
}
