using Assets.Modules.Explores;
using Assets.Modules.SecretChat;
using GameCore.MailsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Quests;

namespace Vyr.Hub;

// What waits for the player, in numbers on the buttons.
public sealed partial class TopStatusBar
{
    [Wired] private SceneObject MailAlert = null!;
    [Wired] private Text MailNum = null!;
    [Wired] private SceneObject ChatAlert = null!;
    [Wired] private SceneObject QuestConformArea = null!;
    [Wired] private Text QuestConformText = null!;
    [Wired] private SceneObject FirstDaysAlert = null!;
    [Wired] private SceneObject FestivalAlert = null!;
    [Wired] private SceneObject GrowthAlert = null!;
    [Wired] private SceneObject ActivityAlert = null!;
    [Wired] private SceneObject ExploreAlert = null!;

    private bool _marksAreOld = true;
    private DateTime _marksLastUntil;

    /// <summary>Counts the quest rewards that wait.</summary>
    public void UpdateQuestConform()
    {
        ShowCount(QuestConformArea, QuestConformText, QuestExtensions.GetTotalConform(Settings, Character, QuestManager, ServerTimeManager));
        var events = Service<EventJudge>();
        FirstDaysAlert.Active = events.CountWaiting(fromCreation: true) > 0;
        // Jobs count only from the choice of a side on.
        FestivalAlert.Active = events.CountWaiting(fromCreation: false) > 0 || SelectMultiQuestGroupWnd.GetNotSelect() != null;
    }

    /// <summary>Counts the mails whose gifts wait.</summary>
    public void CheckMailBtn() => ShowCount(MailAlert, MailNum, MailManager.GetAll(mail => !mail.IsGet).Count());

    public void ShowChatAlert(bool show) => ChatAlert.Active = show;

    /// <summary>Marks what comes by itself: somebody writes, explorations end, levels rise, and quests are done by the clock or by growing.</summary>
    private void RefreshMarks()
    {
        if (_marksAreOld || ServerTimeManager.ServerTime >= _marksLastUntil)
            ShowMarks(ServerTimeManager.ServerTime);
    }

    private void ShowMarks(DateTime now)
    {
        _marksAreOld = false;
        var explorations = Service<ExploreManager>().GetAll().Select(explore => explore.FinishTime).ToArray();
        // By itself, the clock changes them only when somebody comes home or an hour is full.
        _marksLastUntil = explorations.Where(end => end >= now).Append(now.Date.AddHours(now.Hour + 1)).Min();
        UpdateSomeBtnShow();
        SetWeeklyActivityBanner();
        UpdateQuestConform();
        ShowChatAlert(Service<SecretChatManager>().CountUnread(Character.Id) > 0);
        ExploreAlert.Active = explorations.Any(end => end < now);
        GrowthAlert.Active = LvUpAwardWnd.CheckHaveGet(Character, Settings);
        ActivityAlert.Active = FindOpenActivity() is { } activity && WeeklyActivityQuestObj.FindClaimable(activity).Length > 0;
    }

    private void StartBadges()
    {
        Listen(MailManager.UpdateMailAction, OnMailUpdated);
        Listen(Character.GetLvUpAwardRecv, OnLvUpAward);
        Listen(Service<Network>().Handled, _ => _marksAreOld = true);
        UpdateQuestConform();
        UpdateSomeBtnShow();
    }

    private void OnMailUpdated(M2C_UpdateMail update) => CheckMailBtn();

    private void OnLvUpAward(M2C_GetLvUpAward reply) => UpdateSomeBtnShow();

    /// <summary>Shows the buttons of events only while there is one.</summary>
    private void UpdateSomeBtnShow()
    {
        var now = ServerTimeManager.ServerTime;
        // The first days have a button of their own.
        m_MultiQuestGroupBtn.Object.Active = Settings.MultiQuestGroups.Any(group => group.IsOpen && !group.IsFromCreation() && group.IsShow(now));
        m_LvUpAwardBtn.Object.Active = LvUpAwardWnd.GetEndTime(Character, Settings) > now;
        EventBtn.Object.Active = EventWnd.FindRunning().Any();
        var events = Service<EventJudge>();
        m_MultiQuestGroupForCreateRoleBtn.Object.Active = events.FindFirstDays() is { } offer && events.Lasts(offer);
    }

    private static void ShowCount(SceneObject badge, Text number, int count)
    {
        badge.Active = count > 0;
        number.Content = count.ToString();
    }
}
