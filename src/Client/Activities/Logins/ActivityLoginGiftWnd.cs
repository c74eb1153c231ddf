/*
 * Shows one event's calendar with its pictures, texts, hero and a cell for each gift. Initialize
 * fills it from the settings and the player's record and only displays what that record says. The
 * button removes the calendar and runs CloseAction, through which ActivityLoginGiftManageWnd
 * brings up the next one.
 */
using GameCore.ActivityLoginGiftGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Activities;

/// <summary>The gift calendar of one event: a gift for each day on which the player comes by. Gifts arrive by themselves.</summary>
public sealed class ActivityLoginGiftWnd : GameComponent
{
    [Wired] private Atlas ActivityLoginGiftSpriteAtlas = null!;
    [Wired] private Image BgPic = null!;
    [Wired] private Image TitlePic = null!;
    [Wired] private Text TitleText = null!;
    [Wired] private Image WindowBgPic = null!;
    [Wired] private Image WindowTitlePic = null!;
    [Wired] private Text WindowTitleText = null!;
    [Wired] private Image ReceiveBtnPic = null!;
    [Wired] private Button DefineBtn = null!;
    [Wired] private ListView CreatObjFlied = null!;
    [Wired] private WeeklyActivityHeroSpineObj SpineArea = null!;

    public Action? CloseAction { get; set; }

    public void Initialize(ActivityLoginGiftSetting calendar, ActivityLoginGiftData record, bool isCollectedToday)
    {
        Show(BgPic, calendar.BgPic);
        Show(TitlePic, calendar.TitlePic);
        Show(WindowBgPic, calendar.WindowBgPic);
        Show(WindowTitlePic, calendar.WindowTitlePic);
        Show(ReceiveBtnPic, calendar.ReceiveBtnPic);
        TitleText.Content = calendar.TitleText;
        TitleText.SetHexColor(calendar.TitleTextColorCode);
        WindowTitleText.Content = calendar.WindowTitleText;
        WindowTitleText.SetHexColor(calendar.WindowTitleTextColorCode);
        SetHeroData(calendar.CharacterId, calendar.CharacterDialogue, calendar.CharacterExpression);

        // The gifts end at the first empty group, and later ones are ignored. Unknown settings
        // give an empty list.
        var gifts = Settings.SpecialValues.Find(calendar.SpecialValueId)?.ValueGroups.TakeWhile(gift => gift != null).ToArray() ?? [];
        // The count doubles as the number of the latest day: with 4 gifts of which one came today,
        // today is 4. Otherwise it is 0, which matches no cell, since days start at 1.
        var today = isCollectedToday ? (int)record.Count : 0;
        CreatObjFlied.Show<ActivityLoginGiftObj>(
            gifts.Length, (day, index) => day.SetData(calendar, gifts[index]!, index + 1, (int)record.Count, today, ActivityLoginGiftSpriteAtlas));
        // Cells count from 0, so after 4 gifts this goes to cell 3, the latest gift.
        CreatObjFlied.ScrollTo((int)record.Count - 1);
    }

    protected override void OnCreated() => DefineBtn.Clicked = () =>
    {
        // The calendar goes first, since CloseAction may show the next one in its place.
        Object.Destroy();
        CloseAction?.Invoke();
    };

    private void Show(Image image, string picture) => image.SetImage(ActivityLoginGiftSpriteAtlas[picture], isResize: false);

    private void SetHeroData(uint heroId, uint dialogId, ExpressionType expression)
    {
        SpineArea.SetData(heroId);
        SpineArea.SetDialog(dialogId, expression);
    }
}
