/*
 * Works the dialog editor through its buttons and inputs, then checks the saved talk files, the
 * log line, the warnings and the window that plays the talk. A test starts a talk with Begin or
 * opens one with Load, edits the current step and saves with ExportDataBtn. Step ids carry the
 * talk: 7702 is step 2 of talk 77. Several tests also check the opposite of saving, that a refused
 * or cancelled action leaves file and steps as they were.
 */
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;
using Vyr.Tools;
using Vyr.Ui;
using static Vyr.Tools.DialogEditor.DetailType;

namespace Client.Tests.Tools;

/// <summary>From the dialog editor into a file and into the play test.</summary>
public sealed class TalkMakingTests : DialogEditorTest
{
    [Fact]
    public void A_talk_is_written_saved_and_played()
    {
        Player.ReadsTalks = true;
        Begin(77);
        Type("TalkId", 100109);
        Assert.Equal("Marin", Read("TalkComtent/TalkName"));
        Open(TalkDetail, "SubTalkTabBox", 1);
        Type("OptionTalkId", 100110);
        // Step 7702 doesn't exist yet; AddDialogInfoBtn creates it below. The map, the figure and
        // its walk belong to that second step, so they show in play only after the option is
        // pressed.
        Type("OptionNextDialogId", 7702);
        Open(PicDetail);
        Press("AddDialogHeroBtn");
        Type("HeroGroupId", Marin);
        Press("HeroShadowBtn", "AddDialogInfoBtn");
        UseMap("10002");
        Place(Rowan, 3, 4);
        Press("MoveActionBtn");
        Click(3, 5);
        Click(3, 6);
        Assert.Equal("(3, 5)(3, 6)", Read("MoveSteps"));
        Press("MoveActionBtn");
        Open(TalkDetail);
        Type("TalkId", 100103);
        Press("ExportDataBtn");
        Assert.Equal("77 存檔完成 (saved)", LogLine);
        var text = Files.Read("DialogVyr/77.txt");

        Player.PressTwice<DialogEditor>("PlayDialogInfoBtn");
        var talk = Player.Await<DialogWnd>(talk => talk.m_CanClick);
        // The editor's object is inactive while the talk plays, and its return to active is what
        // ends the pressing further down.
        Assert.Equal((false, Marin), (Editor.Object.Active, Assert.Single(talk.Charas).HeroInfo.uDialogHeroId));
        Player.Press(Player.Await<DialogOption>());
        // The two waits follow the typed path in order, so a figure that jumped straight to (3, 6)
        // would fail here. The pattern also demands exactly one figure.
        Player.WaitFor(() => talk.m_SDCharaList is [{ m_Unit.m_Pos: { x: 3, y: 5 } }]);
        Player.WaitFor(() => talk.m_SDCharaList is [{ m_Unit.m_Pos: { x: 3, y: 6 } }]);
        Player.PressUntil(Spot.In(talk, "PlayNextDialog"), () => Editor.Object.Active);

        Player.WaitFor(() => !talk.Alive() && !Editor.m_bIsLoading);
        // Play moved the figure to (3, 6), yet the editor must show it at its starting place (3,
        // 4) again.
        Assert.Equal(new GridPos(3, 4), Assert.Single(Editor.m_AllMakingUnit).m_Unit.m_Pos);
        Player.Press<DialogEditor>("PlayThisDialogInfoBtn");
        talk = Player.Await<DialogWnd>(talk => talk.m_CanClick);
        // The editor still stands on step 2, so playing from this step hands the window that step
        // alone.
        Assert.Equal(7702u, Assert.Single(talk.DialogInfoDatas).uDialogInfoID);
        Assert.Equal(text, Files.Read("DialogVyr/77.txt"));
    }

    [Fact]
    public void Every_talk_of_the_sample_is_saved_as_it_was_loaded()
    {
        foreach (var name in ToolFolders.Talks.ListNames())
        {
            var before = Files.Read($"DialogVyr/{name}.txt");
            Load(name);
            Assert.Equal(("讀取成功 (loaded)", ""), (LogLine, Read("Warning")));
            // Walking to the last step shows each one in the editor before saving, so a step that
            // changes merely by being shown makes the texts differ.
            while (Edited != Editor.Steps[^1])
                Press("MoveToNextBtn");
            Press("ExportDataBtn");
            Assert.Equal(before, Files.Read($"DialogVyr/{name}.txt"));
        }
    }

    [Theory]
    [InlineData("""{"uDialogInfoID":7701}##;oops""", 2)]
    [InlineData("""{"uDialogInfoID":7701}#{"uDialogHeroId":}#""", 1)]
    public void A_damaged_file_is_reported_and_never_replaced(string text, int steps)
    {
        File.WriteAllText(Files.PathOf("DialogVyr/77.txt"), text);
        Type("LoadInfoInput", 77);
        Press("ImportDataBtn");
        Assert.Contains("can't be read", LogLine);
        // Fills up to the expected number of steps, so that there is something to save whatever
        // loading kept. Repeat throws on a negative count, so loading more than that number fails
        // the test as well.
        Press([.. Enumerable.Repeat("AddDialogInfoBtn", steps - Editor.Steps.Count)]);
        foreach (var saves in (string[])["ExportDataBtn", "PlayDialogInfoBtn", "NewDataBtn"])
        {
            Press(saves);
            Assert.StartsWith("77.txt was not saved", LogLine);
        }

        Assert.Equal((text, steps), (Files.Read("DialogVyr/77.txt"), Editor.Steps.Count));
    }

    [Fact]
    public void Another_id_takes_steps_and_links_along_and_only_a_number_is_one()
    {
        Load(1001);
        var names = ToolFolders.Talks.ListNames();
        // The last id is a number but too large: times 100 it gives 4294967200, and step 96 would
        // already pass the uint limit of 4294967295.
        foreach (var id in (string[])["../x", "-1", "42949672"])
        {
            Type("LoadInfoInput", id);
            Press("ExportDataBtn");
            Assert.StartsWith("Type the talk's id", LogLine);
        }

        Assert.Equal(names, ToolFolders.Talks.ListNames());
        // Leading zeros are dropped: the talk is read back as 77 below.
        Type("LoadInfoInput", "0077");
        Press("ExportDataBtn");
        // The last two digits are the step's number, so 100102 becomes 7702 and the remainder 2
        // stays. An id of 0 means no link and is left out of the check on the talk's part.
        Assert.Equal(Saved(1001).Select(Numbers), Saved(77).Select(Numbers));
        Assert.All(Saved(77).SelectMany(Links).Where(id => id != 0), id => Assert.Equal(77u, id / 100));

        static uint[] Links(DialogInfo step) => [step.uDialogInfoID, step.uNextDialogId, step.uOption1NextDialogId, step.uOption2NextDialogId];
        static uint[] Numbers(DialogInfo step) => [.. Links(step).Select(id => id % 100)];
    }

    [Fact]
    public void The_map_of_another_talk_does_not_stay_behind_the_steps_of_this_one()
    {
        Load(1010);
        Assert.NotNull(Editor.m_battleBase);
        Load(1009);
        Press("AddDialogInfoBtn");
        Assert.Null(Editor.m_battleBase);
    }

    [Fact]
    public void Figures_that_cannot_be_shown_stay_in_the_file()
    {
        // The attacker and the figure share the id "a", which is no Guid, and the map doesn't
        // exist, so the editor can't place the figure.
        DialogInfo lost = new() { uDialogInfoID = 7701, pBackgroundMapScene = "404", pAttacker = "a", aDialogSDList = [new() { pSDHeroInfoId = "a", uSDHeroId = Rowan }] };
        File.WriteAllText(Files.PathOf("DialogVyr/77.txt"), DialogScript.Write([lost]));
        Load(77);
        Assert.StartsWith("The map 404 is missing", LogLine);
        Press("AddDialogInfoBtn", "ExportDataBtn");
        // Guid.Parse throws on "a", so both ids must have been replaced, and by the same value, or
        // the attacker would no longer point to its figure.
        Assert.Equal(Guid.Parse(Saved(77)[0].pAttacker), Guid.Parse(Assert.Single(Saved(77)[0].aDialogSDList).pSDHeroInfoId));
    }

    [Fact]
    public void A_talk_that_is_not_open_is_replaced_only_if_the_designer_says_so()
    {
        Begin(77);
        Type("LoadInfoInput", 1001);
        Assert.StartsWith("1001.txt exists", Read("Warning"));
        var before = Files.Read("DialogVyr/1001.txt");
        foreach (var saves in (string[])["ExportDataBtn", "PlayDialogInfoBtn", "NewDataBtn"])
        {
            Press(saves);
            Player.Press<AlertYesNo>("CancelClickBtn");
            Assert.Equal((before, 1), (Files.Read("DialogVyr/1001.txt"), Editor.Steps.Count));
        }

        Press("ExportDataBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        // The single step of the talk begun as 77 has taken the place of the sample's steps.
        Assert.Single(Saved(1001));
    }

    [Fact]
    public void A_look_at_a_figure_on_its_way_leaves_nothing_to_save()
    {
        Load(1006);
        Open(DialogEditor.DetailType.SDDetail);
        Click(3, 4);
        Assert.Equal("(5, 4)", Read("MoveSteps"));
        Loop.Close();
        // Quitting without a question shows that the editor sees no unsaved change.
        Assert.True(Loop.IsQuitting);
        Loop.StayOpen();
    }

    [Fact]
    public void A_talk_that_others_changed_or_nobody_saved_is_lost_only_if_the_designer_says_so()
    {
        Load(1001);
        Press("MoveToNextBtn");
        Loop.Close();
        Assert.True(Loop.IsQuitting);
        // Takes the quitting back; the later check that IsQuitting is false depends on it.
        Loop.StayOpen();
        var theirs = Files.Read("DialogVyr/1002.txt");
        // The file changes behind the open editor, so even a talk without edits of its own must
        // ask before it overwrites.
        File.WriteAllText(Files.PathOf("DialogVyr/1001.txt"), theirs);
        Press("ExportDataBtn");
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal(theirs, Files.Read("DialogVyr/1001.txt"));
        Player.Type<DialogEditor>("TalkId", "100109");
        Loop.Close();
        Assert.Equal(("You have not saved the talk.", false), (Player.Read<AlertYesNo>("Message"), Loop.IsQuitting));
        Player.Press<AlertYesNo>("CancelClickBtn");

        Press("ImportDataBtn");
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal(100109u, Edited.uTalkSettingId);
        Press("ImportDataBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        // OK drops the typed 100109 and takes what the file holds now, which is the text copied
        // from 1002.
        Assert.Equal(Saved(1001)[0].uTalkSettingId, Edited.uTalkSettingId);
    }

    [Fact]
    public void A_line_that_nobody_has_written_is_named_where_it_was_typed_until_it_is_mended()
    {
        Begin(77);
        Type("TalkId", 999999);
        Assert.Contains("there is no line 999999", Read("TalkComtent/TalkText"));
        Press("AddDialogInfoBtn");
        Assert.StartsWith("Step 1: there is no line 999999.", Read("Warning"));
        // The warning speaks of step 1 while step 2 is open, so the test must go back to mend the
        // line.
        Press("MoveToFirstBtn");
        Type("TalkId", 100109);
        Assert.Equal("", Read("Warning"));
        Assert.DoesNotContain("no line", Read("TalkComtent/TalkText"));
    }

    [Fact]
    public void A_link_that_leads_nowhere_or_in_a_circle_is_named_until_it_is_mended()
    {
        Begin(77);
        Open(TalkDetail, "SubTalkTabBox", 1);
        Type("OptionTalkId", 100110);
        Type("OptionNextDialogId", 7702);
        Assert.Equal("Step 1, answer 1, leads to 7702, which doesn't exist.", Read("Warning"));
        // Adding step 2 creates 7702 and clears the warning. Pasting step 1's answers into it then
        // makes 7702 lead to 7702.
        Press("CopyDialogInfoBtn", "AddDialogInfoBtn");
        Assert.Equal("", Read("Warning"));
        Press("PasteDialogInfoBtn");
        Assert.StartsWith("The answers were pasted too", LogLine);
        Assert.Equal("Step 2, answer 1, leads back to itself.", Read("Warning"));
    }

    [Fact]
    public void New_saves_and_starts_afresh()
    {
        Begin(77);
        UseMap("10002");
        var old = Editor;
        Player.Press<DialogEditor>("NewDataBtn");
        // The button brings a new editor object, so the old one is kept for comparison; without
        // this wait the checks could still read the old steps.
        Player.WaitFor(() => Editor != old && Player.CanPress<DialogEditor>("ImportDataBtn"));
        Assert.Equal((0, "10002"), (Editor.Steps.Count, Saved(77)[0].pBackgroundMapScene));
        Load(77);
        Assert.NotNull(Editor.m_battleBase);
    }
}
