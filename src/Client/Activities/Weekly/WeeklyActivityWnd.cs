/*
 * Shows the front page of one event and leads on to its stages, rewards and shop. OnCreated wires
 * buttons and listeners before an event is known; Open then stores the back action and calls
 * SetData, which fills in pictures, texts and counts. Changes to items or the item log run
 * UpdateCoinText, and claim answers run MarkRewards, so the page stays current while other windows
 * are used. The help button sits on the shared top bar and is therefore taken on enable and given
 * back on disable.
 */
using Assets.Modules.Characters;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;
using Vyr.Units;

namespace Vyr.Activities;

/// <summary>The front page of an event: its host, what the player has collected, and the ways to its battles, rewards and shop.</summary>
[Window("GUI/WeeklyActivity/WeeklyActivityWnd")]
public sealed class WeeklyActivityWnd : MapWindow
{
    private const uint HelpTitleString = 9307;
    private const uint HelpString = 9308;
    private const uint TimeString = 9401;
    private const uint BattlesOverString = 9405;
    private const uint TitleString = 9501;

    [Wired] private Atlas ActivityAtlas = null!;
    [Wired] private Image BG = null!;
    [Wired] private Image TablePic = null!;
    [Wired] private Image ActionTimeBG = null!;
    [Wired] private Image AchievementAndShopLine = null!;
    [Wired] private Image CumulativeItemBG = null!;
    [Wired] private Image CumulativeItemIcon = null!;
    [Wired] private Image CumulativeAchievementPic = null!;
    [Wired] private Image ItemBG = null!;
    [Wired] private Image ItemIcon = null!;
    [Wired] private Image ShopPic = null!;
    [Wired] private Image RecommendedBG = null!;
    [Wired] private Image QuestBtnPic = null!;
    [Wired] private Image BannerPic = null!;
    [Wired] private Text ActivityName = null!;
    [Wired] private Text ActionTimeText = null!;
    [Wired] private Text CumulativeCount = null!;
    [Wired] private Text ItemCount = null!;
    [Wired] private Button QuestBtn = null!;
    [Wired] private Button CumulativeAchievementBtn = null!;
    [Wired] private SceneObject RewardsAlert = null!;
    [Wired] private Button ShopBtn = null!;
    [Wired] private WeeklyActivityHeroSpineObj SpineArea = null!;
    [Wired] private CellGroup RecommendedRoleField = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    /// <summary>
    /// Set by SetData, after OnCreated has run. The button lambdas read it when clicked, so they
    /// don't capture the missing value.
    /// </summary>
    private WeeklyActivitySetting WeeklyActivitySetting = null!;
    private Action? BackAction;

    protected override string BarTitle => Settings.GetString(TitleString);

    /// <param name="backAction">Runs when the player leaves, or at once if the window can't be shown.</param>
    public static void Open(WeeklyActivitySetting activity, Action? backAction = null)
    {
        // If no window is returned but one of this type already exists, backAction is neither run
        // nor stored, and the existing window keeps its own. It runs at once only when there is no
        // such window at all.
        if (WindowHost.Open<WeeklyActivityWnd>() is { } window)
        {
            window.BackAction = backAction;
            window.SetData(activity);
        }
        else if (WindowHost.Find<WeeklyActivityWnd>() == null)
        {
            backAction?.Invoke();
        }
    }

    public override void Close()
    {
        base.Close();
        BackAction?.Invoke();
    }

    protected override void OnCreated()
    {
        QuestBtn.Clicked = ClickQuest;
        CumulativeAchievementBtn.Clicked = () => WeeklyActivityQuestListWnd.Open(WeeklyActivitySetting);
        ShopBtn.Clicked = () => ActivityShopWnd.Open(WeeklyActivitySetting.ActivityShopSetId, UpdateCoinText);
        DescriptArea.CloseAction = ResetDescriptAreaAction;
        // Its rewards, or a mail, may bring the event's own item.
        Listen(Service<ItemManager>().UpdateItemAction, UpdateCoinText);
        // The log decides which rewards wait, so a change there must renew the alert as well as
        // the counts.
        Listen(Service<ItemLogManager>().UpdateItemLogAction, UpdateCoinText);
        // A claim changes which rewards wait but not the collected total, so the alert alone is
        // renewed here. Items gained arrive through the item listener.
        Listen(Service<ActivityQuestManager>().recvGetActivityQuestReward, _ => MarkRewards());
        Listen(Service<ActivityQuestManager>().recvGetAllActivityQuestReward, _ => MarkRewards());
    }

    protected override void OnEnabled()
    {
        MainScreen.Instance.OrNone()?.SetInterfaceAction(false);
        base.OnEnabled();
        // Needed on every enable, because OnDisabled clears the help action from the bar.
        ResetDescriptAreaAction();
    }

    protected override void OnDisabled()
    {
        // The bar is shared, so the action is cleared lest it go on calling into this window once
        // it is hidden.
        TopStatusBar.Instance.OrNone()?.ClearHelpAction();
        base.OnDisabled();
    }

    private void SetData(WeeklyActivitySetting activity)
    {
        // Must come first, since UpdateCoinText and MarkRewards below read the field and not the
        // parameter.
        WeeklyActivitySetting = activity;
        ShowPictures(activity);
        SpineArea.Host(activity.CharacterSdPic, activity.CharacterDialogue, activity.CharacterExpression);
        ActivityName.Content = activity.Name;
        ActionTimeText.Content = Settings.Format(TimeString, activity.CloseTime);
        // An event without a closing time shows neither the text nor its background.
        if (activity.CloseTime == "")
            ActionTimeText.Object.Active = ActionTimeBG.Object.Active = false;
        if (Settings.Items.Find(activity.ItemId) is { } item)
            ItemIcon.Load(item.IconPath());
        else
            ItemIcon.CloseImage();
        // Roles are parted by '/', and what follows '#' within a role is dropped: "12#3/15#1"
        // shows the heads of 12 and 15.
        RecommendedRoleField.Show<HeroHeadObj, string>(activity.RecommendedRole.Split('/'), (head, role) => head.SetData(role.Split('#')[0]));
        UpdateCoinText();
        // The key joins the character's id and the event's, so the story is remembered for each
        // pair. Character 7 and event 3 give "7ActivityStory3".
        DialogWnd.TellOnce(activity.LeadingPlotId, $"{Service<Character>().Id}ActivityStory{activity.Id}");
    }

    /// <summary>
    /// Pairs images with sprite names from the one atlas. ItemIcon is absent because SetData loads
    /// it from the item's own icon path.
    /// </summary>
    private void ShowPictures(WeeklyActivitySetting activity)
    {
        (Image Image, string Name)[] pictures =
        [
            (BG, activity.BackGround), (TablePic, activity.TablePic), (ActionTimeBG, activity.TimeBGPic),
            (AchievementAndShopLine, activity.AchievementAndShopLine), (CumulativeItemBG, activity.ItemBGPic), (ItemBG, activity.ItemBGPic),
            (CumulativeItemIcon, activity.CumulativeItemPic), (CumulativeAchievementPic, activity.CumulativeAchievementBtnPic),
            (ShopPic, activity.ShopBtnPic), (RecommendedBG, activity.RecommendedBGPic), (QuestBtnPic, activity.LevelBtnPic),
            (BannerPic, activity.BannerBigPic),
        ];
        foreach (var (image, name) in pictures)
            image.SetImage(ActivityAtlas[name], isResize: false);
    }

    private void UpdateCoinText()
    {
        // The first count comes from the item log, which rewards are measured against; the second
        // is what the player holds now.
        CumulativeCount.Content = $"{Service<ItemLogManager>().GetItemLogCount(WeeklyActivitySetting.ItemId)}";
        ItemCount.Content = $"{Service<ItemManager>().GetItemCount(WeeklyActivitySetting.ItemId)}";
        MarkRewards();
    }

    private void MarkRewards() => RewardsAlert.Active = WeeklyActivityQuestObj.FindClaimable(WeeklyActivitySetting).Length > 0;

    private void ClickQuest()
    {
        // Asks the server's time at the click, so a page left open past the end of the battles
        // leads to the alert.
        if (WeeklyActivitySetting.StageIsOpen(Service<ServerTimeManager>().ServerTime))
            WeeklyActivityStageListWnd.Open(WeeklyActivitySetting, UpdateCoinText);
        else
            AlertMessage.Create(BattlesOverString);
    }

    /// <summary>
    /// Runs on enable and again when the help text closes, so the button is back for another look.
    /// Without a bar it does nothing.
    /// </summary>
    private void ResetDescriptAreaAction()
    {
        if (TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        bar.ShowHelpBtn();
        bar.SetHelpBtnAction(ClickHelp);
    }

    private void ClickHelp()
    {
        DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
        DescriptArea.Object.Active = true;
    }
}
