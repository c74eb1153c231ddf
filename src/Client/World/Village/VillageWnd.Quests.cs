/*
 * Takes a quest from its offer to its reward. ShowQuestDialog chooses the words and what follows
 * them by the step of the record, and Discuss plays the words and leaves the rest to the end of
 * the talk. Accept and Claim ask the server, and the two methods that take the answers refresh the
 * marks and the alert. Two fields link these steps: _discussed is the quest that the talk is
 * about, and _asked the one whose acceptance has been requested.
 */
using System.Collections;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.Story;

namespace MapSpace;

// Quests from the offer to the reward.
public sealed partial class VillageWnd
{
    [Wired] private SceneObject QuestAlert = null!;
    [Wired] private Text FinishNum = null!;

    private readonly QuestGains rewards = new();
    /// <summary>
    /// Set by Discuss and cleared when a new talk is begun by a click. ShowNpcDialog reads it to
    /// know what an accepting line accepts, and CloseDialog to know whether a quest was talked
    /// about.
    /// </summary>
    private QuestSetting? _discussed;

    /// <summary>Several lines of one talk may accept a quest; the server is asked once.</summary>
    private QuestSetting? _asked;

    /// <summary>The player takes the quest: whoever gives it has a last word.</summary>
    /// <param name="then">Runs after that word.</param>
    public void SetAcceptDialog(QuestSetting quest, Action? then = null)
    {
        // If the giver is not here, nothing happens: no request is made and the follow-up does not
        // run.
        if (FindNpc(quest.AcceptNpc) is { } npc)
        {
            Discuss(npc, quest, quest.AcceptDialog, () =>
            {
                // Asked before the follow-up, so that the acceptance goes ahead of the battle that
                // VillageLaunchWnd starts there.
                Accept(quest);
                then?.Invoke();
            });
        }
    }

    public void SetRejectDialog(QuestSetting quest)
    {
        if (FindNpc(quest.AcceptNpc) is { } npc)
            Discuss(npc, quest, quest.RejectDialog, null);
    }

    public void QuestReport(VillageQuestData quest) => ShowQuestDialog(quest.Npc, quest.Setting);

    public void RecvUpdateQuest()
    {
        foreach (var npc in m_AllNPCs)
        {
            npc.UpdateQuestWithoutSetIcon();
            npc.ShowMark(!IsTalking);
        }

        var now = Service<ServerTimeManager>().ServerTime;
        // Several people may list the same quest, so it is counted once by its setting.
        var ready = m_AllNPCs.Where(npc => npc.npcObj.Show).SelectMany(npc => npc.FinishQuests).DistinctBy(entry => entry.Key)
            .Count(entry => entry.Key.IsOpen(now) && entry.Value.Step == QuestData.Status.COMPLETE);
        QuestAlert.Active = ready > 0;
        FinishNum.Content = $"{ready}";
    }

    private void ShowQuestDialog(VillageNpc npc, QuestSetting quest)
    {
        // Forgotten at the start of a quest talk, so that the quest can be asked for again even if
        // no answer came to the last request.
        _asked = null;
        // No record means an offer, RECEIVE a reminder that can lead back to the battle, and
        // COMPLETE the way to the reward. At FINISH nothing is said.
        switch (_quests.GetQuestData(quest.Id)?.Step)
        {
            case null:
                Discuss(npc, quest, quest.QuestDialog, IsFought(quest) ? OpenLaunch : () => VillageQuestWnd.Open(quest, this));
                break;
            case QuestData.Status.RECEIVE:
                Discuss(npc, quest, quest.ScheduleDialog, IsFought(quest) ? OpenLaunch : null);
                break;
            case QuestData.Status.COMPLETE:
                Discuss(npc, quest, quest.FinishDialog, () => StartRoutine(ShowCOMPLETEDialogCon(quest)));
                break;
        }

        void OpenLaunch() => VillageLaunchWnd.Open(quest, this, byNPC: true);
    }

    /// <summary>
    /// ClearOrderStage counts as a battle if it names a stage; ClearOrderStageMulit counts whatever
    /// its stage is.
    /// </summary>
    private static bool IsFought(QuestSetting quest) =>
        quest is { QuestType: QuestType.ClearOrderStage, QuestStage: not 0 } or { QuestType: QuestType.ClearOrderStageMulit };

    private void ForgetQuest() => _discussed = null;

    /// <summary>Without the line, what follows it happens at once.</summary>
    private void Discuss(VillageNpc npc, QuestSetting quest, uint lineId, Action? then)
    {
        // Set before the line is shown, because that line may itself accept the quest and reads
        // this field.
        _discussed = quest;
        if (Settings.VillageDialogs.Find(lineId) is { } line)
        {
            // Replaces any follow-up left from before, also when the new one is null.
            FollowTalkWith(then);
            ShowNpcDialog(npc, line);
        }
        else
        {
            then?.Invoke();
        }
    }

    private void Accept(QuestSetting quest)
    {
        // An accepting line and the end of the talk can both lead here. While the request is out
        // _asked stops the second, and after the answer has cleared it an existing record does.
        if (_asked == quest || _quests.GetQuestData(quest.Id) != null)
            return;
        _asked = quest;
        AskAndGoOn<M2C_AcceptQuest>(() => _quests.SendAcceptQuest(quest.Id));
    }

    private IEnumerator ShowCOMPLETEDialogCon(QuestSetting quest)
    {
        // An EndDialog of 0 means that there is no closing story, so the reward is claimed at
        // once.
        if (quest.EndDialog == 0)
        {
            Claim();
            yield break;
        }

        yield return Loading.Cover();
        yield return DialogWnd.Create(quest.EndDialog, SetDialog, Finish, finishToVillage: true, villageId: m_VillageSetting.Id, RunAfterToVillage: Claim);

        // Reached directly, from Finish, or through RunAfterToVillage when the village has been
        // away.
        void Claim()
        {
            // After a talk on a battle map, it is a new window that hears the answer.
            WindowHost.Find<VillageWnd>()?.rewards.Begin();
            AskAndGoOn<M2C_GetQuestReward>(() => _quests.SendGetQuestReward(quest.Id));
        }

        void Finish()
        {
            ExitDialog();
            // A talk on a battle map has taken the village away; the reward waits until it is back.
            if (this.Alive())
                Claim();
        }
    }

    private void RecvAcceptQuest(M2C_AcceptQuest answer)
    {
        // Cleared whatever the result, so a quest that was refused can be asked for again.
        _asked = null;
        if (answer.result != M2C_AcceptQuest.Result.Success)
            EngineLog.Info($"{answer.result}");
        RecvUpdateQuest();
    }

    private void RecvGetQuestReward(M2C_GetQuestReward answer)
    {
        // After a failure the result is logged and nothing else changes: no gains, no animation,
        // no refresh.
        if (answer.Result != M2C_GetQuestReward.ResultType.Success)
        {
            EngineLog.Info($"{answer.Result}");
            return;
        }

        // Added before the animation starts, since PrintQuestTip, which is handed to it, shows
        // these gains.
        rewards.Add(answer.GetItems);
        QuestCompleteAnim.Play(PrintQuestTip);
        RecvUpdateQuest();
    }

    /// <summary>
    /// A talk that is still open moves on by a line once the gains have been shown. Alive is
    /// checked first, as the window may have gone by then.
    /// </summary>
    private void PrintQuestTip() => rewards.Show(() =>
    {
        if (this.Alive() && IsTalking)
            ShowNextDialog();
    });
}
