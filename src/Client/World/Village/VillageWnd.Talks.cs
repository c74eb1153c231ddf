/*
 * Leads the talks with the people. A click takes the first that applies: the line of an errand,
 * the first open quest, or a plain line drawn by chance. ShowNpcDialog puts a line on the panel,
 * ShowNextDialog follows the chain, and CloseDialog ends it and runs what was left for afterwards.
 * A talk is open as long as m_Dialog is set; m_DialogNpc is the person it is held with.
 */
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace MapSpace;

// Talks with the people, line by line.
public sealed partial class VillageWnd
{
    /// <summary>After so many plain talks people have something else to say.</summary>
    private const int FirstTalks = 3;

    [Wired] private SceneObject NpcDialogArea = null!;
    [Wired] private NpcPortrait DialogNpcPic = null!;
    [Wired] private Text NpcDialogTalkName = null!;
    [Wired] private Text NpcDialogTalkVal = null!;

    private VillageDialogSetting? m_Dialog;
    private VillageNpc? m_DialogNpc;

    /// <summary>Runs once, when the talk closes.</summary>
    private Action? OnCloseDialog;

    /// <summary>
    /// Kept in unscaled time, so that a change of the game's speed does not alter what counts as a
    /// double click.
    /// </summary>
    private double _addressedAt;

    public bool IsTalking => m_Dialog != null;

    public void ClickOnNpc(VillageNpc npc)
    {
        if (IsTalking)
        {
            // A double click would close the line that it has opened.
            if (Clock.UnscaledTime - _addressedAt > Pointer.DoubleClickTime)
                ShowNextDialog();
            return;
        }

        _addressedAt = Clock.UnscaledTime;
        // Cleared before the choice, or a plain talk would still count as one about the last
        // quest.
        ForgetQuest();
        if (Settings.VillageDialogs.Find(npc.GetSomeOneTalkNpcQuestVillageDialog()) is { } errand)
        {
            ShowNpcDialog(npc, errand);
        }
        else if (npc.FirstOpenQuest is { } quest)
        {
            ShowQuestDialog(npc, quest);
            CheckNextTutorial();
        }
        else if (DrawPlainLine(npc) is { } line)
        {
            npc.nTalkTimes++;
            ShowNpcDialog(npc, line);
        }
    }

    public void ShowNextDialog()
    {
        // The first of NextDialogs is followed. The talk closes if there is none, if its id is not
        // found, or if the present line is of the type ReportQuest, even when that names a next
        // one.
        if (m_Dialog is { dialogType: not DialogType.ReportQuest, NextDialogs: [var id, ..] } && Settings.VillageDialogs.Find(id) is { } next)
            ShowNpcDialog(m_DialogNpc!, next);
        else
            CloseDialog();
    }

    private void FollowTalkWith(Action? then) => OnCloseDialog = then;

    public void CloseDialog()
    {
        // Copied and cleared before anything else runs, because the follow-up may open a new talk,
        // which clearing afterwards would wipe out. It also keeps the follow-up from running
        // twice.
        var (npc, then) = (m_DialogNpc, OnCloseDialog);
        (m_Dialog, m_DialogNpc, OnCloseDialog) = (null, null, null);
        ShowTalkPanel();
        if (npc == null)
            return;
        // A talk about another quest leaves an errand for its own words, if it has any.
        if (npc.TalkQuests.Count > 0 && (_discussed == null || Settings.VillageDialogs.Find(npc.GetSomeOneTalkNpcQuestVillageDialog()) == null))
            TellOfTalk(npc);
        // Makes the person due now, so that DriveNpcs can set them walking again.
        npc.ActionTime = Clock.Time;
        CheckNextTutorial();
        then?.Invoke();
    }

    private void TellOfTalk(VillageNpc npc)
    {
        // Otherwise nothing comes of the talk, and no answer.
        if (npc.IsTalkAwaited)
            AskAndGoOn<M2C_UpdateQuest>(Send);
        else
            Send();

        void Send() => _quests.SendCheckTalkWithNpc(npc.npcObj.Id);
    }

    private VillageDialogSetting? DrawPlainLine(VillageNpc npc)
    {
        var row = npc.npcObj;
        // The count is raised after the draw, so the first three talks see 0, 1 and 2 and use
        // NormalDialogs. The fourth sees 3 and uses MoreDialogs, unless that is empty.
        var own = npc.nTalkTimes >= FirstTalks && row.MoreDialogs.Length > 0 ? row.MoreDialogs : row.NormalDialogs;
        var thanks = npc.FinishQuests.Where(entry => entry.Value.Step == QuestData.Status.FINISH).Select(entry => entry.Key.NpcEndDialog);
        uint[] pool = [.. own, .. thanks.Where(id => id != 0).Except(own)];
        if (pool.Length == 0)
            return null;
        var drawn = pool[LookChance.Below(pool.Length)];
        // For somebody with a job the story's line is tried first, wrapped so that the panel can
        // show it like any other; if it is not found, the same id is looked up among the village
        // dialogs.
        if (npc.bIsUseDialog && Settings.Dialog.Find(drawn) is { } story)
            return new VillageDialogSetting { Talk = story.Content, TalkName = story.TalkName };
        var line = Settings.VillageDialogs.Find(drawn);
        if (line == null)
            EngineLog.Error("dialog is null");
        return line;
    }

    private void ShowNpcDialog(VillageNpc npc, VillageDialogSetting line)
    {
        // Compared before the field is set, so a person is stopped when the talk turns to them and
        // not again at every line.
        if (npc != m_DialogNpc)
            npc.StandStill();
        (m_DialogNpc, m_Dialog) = (npc, line);
        StandStill();
        // Accepts when the line appears, not when the talk closes.
        if (line.dialogType == DialogType.AcceptQuest && _discussed != null)
            Accept(_discussed);
        NpcDialogTalkName.Content = line.TalkName;
        NpcDialogTalkVal.Content = line.Talk;
        // The portrait can be of another villager whom the line names. If it names nobody, or
        // somebody who is not here, the person addressed is shown.
        DialogNpcPic.Show((line.HeroId == 0 ? null : FindNpc(line.HeroId)) ?? npc);
        ShowTalkPanel();
    }

    /// <summary>
    /// Panel and marks both follow IsTalking, so m_Dialog has to be set or cleared before this is
    /// called.
    /// </summary>
    private void ShowTalkPanel()
    {
        NpcDialogArea.Active = IsTalking;
        foreach (var npc in m_AllNPCs)
            npc.ShowMark(!IsTalking);
    }
}
