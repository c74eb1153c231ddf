/*
 * Works the dialog editor through its own buttons and boxes, then checks the step under edit, the
 * captions on screen and the files that export leaves. The tests begin with Begin or Load from
 * DialogEditorTest, open a page with Open or UseMap, and act through Press, Type, Click and Place,
 * which return once the editor has stopped loading. Edited is looked up at each use, so after a
 * button that adds, inserts or deletes steps it means whichever step is shown by then. What was
 * exported is read back from disk with Saved.
 */
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;
using Vyr.Tools;
using Vyr.Ui.Tabs;
using Vyr.Units;
using static Vyr.Tools.DialogEditor.DetailType;

namespace Client.Tests.Tools;

public sealed class DialogEditorPageTests : DialogEditorTest
{
    /// <summary>
    /// Built anew from Editor.Steps at each read, so it shows the steps as the last button left
    /// them.
    /// </summary>
    private static (uint Id, uint Line, uint Next)[] Strip => [.. Editor.Steps.Select(step => (step.uDialogInfoID, step.uTalkSettingId, step.uNextDialogId))];

    [Fact]
    public void Every_page_can_be_read_and_looking_changes_nothing()
    {
        Load(1101);
        Press("MoveToNextBtn");
        // The step is compared as written text, so a page that alters any written field merely by
        // being shown is caught.
        var before = DialogScript.WriteStep(Edited);
        // Skips the lowest value of the enum; the others are numbers of tabs in MainTabBox, as
        // Open uses them.
        foreach (var page in Enum.GetValues<DialogEditor.DetailType>().Skip(1))
        {
            Open(page);
            Assert.Empty(TextCheck.Run());
            foreach (var tab in Player.All<TabBox>().Skip(1).SelectMany(box => box.Object.GetAllBelow<TabBtn>()))
            {
                Player.Press(tab);
                Player.Pass(0.1f);
                Assert.Empty(TextCheck.Run());
            }
        }

        Assert.Equal(before, DialogScript.WriteStep(Edited));
    }

    [Fact]
    public void Steps_are_linked_inserted_pasted_and_deleted()
    {
        // Step ids are the dialog's id times 100 plus the place in the strip, so dialog 5 gets
        // 501, 502 and 503, with 503 shown last.
        Begin(5, steps: 3);
        Press("LinkDialogInfoBtn", "MoveToPrevBtn");
        // Still in the box when the button is pressed.
        Player.Type<DialogEditor>("TalkId", "100103");
        // Linking made each step point at the next. The insert puts an empty step before the shown
        // 502, which becomes 503. Ids follow the places, but links are left alone, so the old 502
        // still points at 503, now its own id.
        Press("CopyDialogInfoBtn", "InsertDialogInfoBtn");
        Assert.Equal([(501, 0, 502), (502, 0, 0), (503, 100103, 503), (504, 0, 0)], Strip);
        // The paste fills the empty 502 with the copied talk and link. Deleting the first step
        // moves the others up by one id, again without touching their links.
        Press("PasteDialogInfoBtn", "MoveToFirstBtn", "DeleteDialogInfoBtn");
        Assert.Equal([(501, 100103, 503), (502, 100103, 503), (503, 0, 0)], Strip);
        Assert.Equal("3", Read("NowDialogId"));
        // Deletes all three steps that are left. The paste then finds no step to fill, and the
        // export must not leave a file for the dialog.
        Press("DeleteDialogInfoBtn", "DeleteDialogInfoBtn", "DeleteDialogInfoBtn", "PasteDialogInfoBtn", "ExportDataBtn");
        Assert.False(ToolFolders.Talks.Has("5"));
    }

    [Fact]
    public void Heroes_and_expressions_are_checked()
    {
        Begin(5);
        Open(TalkDetail, "SubTalkTabBox", 5);
        // The cases run from no hero to an unknown one to a real one without the face. Each
        // refusal empties the box and leaves the face at 0. Rowan comes last because the checks
        // below need that hero to be set.
        foreach (var (hero, refusal) in new[] { (0u, "尚未填入英雄編號 (type the hero's id first)"), (9u, "無效的英雄編號 (no such hero)"), (Rowan, "該英雄編號無99表情模組 (this hero has no such face)") })
        {
            Type("SettingShowHeroID", hero);
            Type("ShowHeroExpression", 99);
            Assert.Equal((refusal, "", 0), (LogLine, Read("ShowHeroExpression"), (int)Edited.cShowHeroExpression));
        }

        // Text that is no number is not taken as an id, so Rowan from the last round must still be
        // set.
        Type("SettingShowHeroID", "x");
        Type("HeroDebutTalkId", 100108);
        Assert.Equal((Rowan, true), (Edited.uShowHeroId, Editor.DialogWnd.HeroShowArea.Active));
        // Counts distinct clips: faces 0, 5 and 7 must each put their own clip on the eye track. A
        // face that changed nothing would bring the count below 3.
        Assert.Equal(3, new[] { 0, 5, 7 }.Select(face =>
        {
            Type("ShowHeroExpression", face);
            return Editor.DialogWnd.HeroPicSet.Look.Figure?.ClipOn(HeroLook.EyeTrack);
        }).Distinct().Count());

        Open(PicDetail);
        // One press more than the ten distinct portraits that are counted below.
        Press([.. Enumerable.Repeat("AddDialogHeroBtn", 11)]);
        Type("HeroGroupId", 99999);
        Assert.Equal(("無此英雄編號：99999 (no such hero)", 0u), (LogLine, Edited.aDialogHeros[^1].uDialogHeroId));
        Assert.Equal(10, Edited.aDialogHeros.DistinctBy(portrait => portrait.uDialogHeroInfoId).Count());
        Player.PressTab(Spot.In<DialogEditor>("SubPicTabBox"), 1);
        Press("HeroDepthBtns/Choice1", "HeroDepthBtns/Choice2", "HeroDepthBtns/Choice4", "HeroPosTypeBtns/Choice5", "HeroPosTypeBtns/Choice5");
        Press("HeroReverseTypeBtns/Choice1", "HeroReverseTypeBtns/Choice1");
        Type("HeroOffsetX", -40);
        Assert.True(Edited.aDialogHeros[^1] is { nDepth: 9, cHeroPosType: 4, cHeroReverseType: 0, nOffsetX: -40 });
    }

    [Fact]
    public void Backgrounds_and_music_are_listed_and_what_is_none_of_them_is_named()
    {
        Begin(77);
        Open(BgDetail);
        Type("BackgroundPic", "Lawn");
        // A name that is unknown is answered with the list of those that exist; a known one, as
        // below, drops the complaint.
        Assert.StartsWith("There is no Lawn. There are: ", Read("PictureNames"));
        Type("BackgroundPic", "Meadow");
        Type("BackgroundBGM", "vyr05");
        Assert.All([Read("PictureNames"), Read("MusicNames1")], names => Assert.DoesNotContain("There is no", names));
        Assert.Contains("vyr05", Read("MusicNames1"));
        Forgive("TalkBackground/Lawn");
    }

    [Fact]
    public void Fades_run_through_their_speeds_and_sizes_are_kept_in_bounds()
    {
        Begin(5);
        Open(EffectDetail);
        // Button 8 goes through three speeds, then off, then back to the first: effect and mode
        // run 8/1, 8/2, 8/3, 0/0, 8/1. Button 1 has no speeds and only goes on and off. The
        // caption is read from button 8 throughout, so pressing button 1 must also set it back to
        // the first speed.
        foreach (var (button, effect, mode, caption) in new[] { (8, 8, 1, "快"), (8, 8, 2, "中"), (8, 8, 3, "慢"), (8, 0, 0, "快"), (8, 8, 1, "快"), (1, 1, 0, "快"), (1, 0, 0, "快") })
        {
            Press($"StageEffectTypeBtns/Choice{button}");
            Assert.Equal((effect, mode, $"白{caption}淡入"), (Edited.cStageEffectType, Edited.cStageModeType, Read("StageEffectTypeBtns/Choice8")));
        }

        Open(CameraDetail);
        Type("CameraSizeInputStart", 7);
        Assert.Equal(7, Edited.aCameraSizeChange);
        Type("CameraSizeInputFinal", 0);
        // Both sizes share one number, the start in the tens and the end in the units. Once both
        // are typed, 7 is brought down to 5 and 0 up to 1, which gives 5 * 10 + 1 = 51. With the
        // start alone, the 7 above was kept as typed.
        Assert.Equal((51, "5", "1"), (Edited.aCameraSizeChange, Read("CameraSizeInputStart"), Read("CameraSizeInputFinal")));
    }

    [Fact]
    public void Figures_keep_their_identity_their_cell_and_their_removal()
    {
        Begin(5);
        UseMap("10002");
        Place(Marin, 3, 4);
        // The same cell again: Rowan takes Marin's place, so the list holds one figure, not two.
        Place(Rowan, 3, 4);
        var first = Assert.Single(Edited.aDialogSDList).pSDHeroInfoId;
        Press("AddDialogInfoBtn");
        // Same hero on the same cell in the following step counts as the same figure, so it keeps
        // the id from the step before.
        Place(Rowan, 3, 4);
        Press("JumpActionBtn");
        Click(5, 4);
        Press("JumpActionBtn");
        Assert.Equal((first, 2, "10002"), (Edited.aDialogSDList[0].pSDHeroInfoId, Edited.aDialogSDList[0].cMovingMode, Edited.pBackgroundMapScene));
        Press("MoveSDToMovePosBtn");
        // The first Rowan has moved on to (5, 4), so this one is a second figure of the same hero
        // and needs an id of its own.
        Place(Rowan, 3, 4);
        Assert.Equal([new(5, 4), new GridPos(3, 4)], Editor.m_AllMakingUnit.Select(figure => figure.m_Unit.m_Pos));
        Assert.NotEqual(first, Edited.aDialogSDList[1].pSDHeroInfoId);

        Click(5, 4);
        // Going to the first step and back shows the last one anew, so the removed figure would
        // return here if it were gone only from the board.
        Press("RemoveSDSettingBtn", "MoveToFirstBtn", "MoveToLastBtn", "ExportDataBtn");
        Assert.Equal(new GridPos(3, 4), Assert.Single(Saved(5)[1].aDialogSDList).vPos);
        Assert.Single(Editor.m_battleBase!.AllUnitList);
    }

    [Fact]
    public void A_figure_is_directed()
    {
        Begin(5);
        UseMap("10002");
        Place(Rowan, 3, 4);
        Place(Marin, 4, 4);
        // Placing Marin left her cell chosen; the buttons below act on the chosen figure, so Rowan
        // has to be clicked again.
        Click(3, 4);
        Press("AttackActionBtn");
        Assert.Equal("攻擊 一次", Read("AttackActionBtn"));
        // The second press of AttackActionBtn turns the single attack into a repeated one, hence
        // bOnce is false below. FaceToEastBtn is stored as MoveDirect.LEFT.
        Press("AttackActionBtn", "FaceToEastBtn", "SDFadeInBtn", "SDFadeOutBtn", "MoodBtn", "MoodTypeBtnS/Choice3", "MoodInBtn", "TimeLineBtn");
        // Rowan was placed first but stands at index 1 by now, so don't take the list's order for
        // the order of placing.
        var rowan = Edited.aDialogSDList[1];
        Assert.True(rowan is { uSDHeroId: Rowan, xSDState: BattleUnit.State.Atk, bOnce: false, aMove: MoveDirect.LEFT, cShowAction: 2, cMoodType: 3, cShowMood: 1 });

        Type("ActionTimeLineInput", 1000505);
        // There is no such timeline, so 1000505 must stay, as checked below.
        Type("ActionTimeLineInput", 7654321);
        Press("TargetPosSetBtn");
        Click(4, 4);
        Press("DefenderSetBtn");
        InputFeed.Press(Key.LeftControl);
        // Cell (4, 4) is clicked twice but listed once. The cancel below then takes away (3, 4),
        // which was added last.
        Array.ForEach([4, 4, 3], x => Click(x, 4));
        InputFeed.Release(Key.LeftControl);
        Assert.Equal("(4,4)(3,4)", Read("DefenderListText"));
        Press("DefenderCancelBtn");
        Assert.Equal((1000505u, rowan.pSDHeroInfoId, new GridPos(4, 4), new GridPos(4, 4)), (Edited.uTimeLime, Edited.pAttacker, Edited.pPos, Assert.Single(Edited.pDefandersPos)));
        Assert.Equal([(true, false), (false, true)], Editor.m_AllMakingUnit.Select(figure => (figure.m_ATKmark.Active, figure.m_DEFmark.Active)));

        Open(CameraDetail);
        // The second button takes over the wait for a cell, so the click sets the focus while
        // CameraMoveBtn still shows its prompt.
        Press("CameraMoveBtn", "CameraFocusBtn");
        Click(5, 4);
        Assert.Equal(("(5,4)", "點擊地圖格子", new GridPos(5, 4)), (Read("CameraFocusBtn"), Read("CameraMoveBtn"), Edited.aCameraFocusPos));
        Press("CameraFocusCancelBtn");
        Assert.Equal(GridPos.None, Edited.aCameraFocusPos);
    }

    [Fact]
    public void What_was_set_in_a_step_can_be_taken_back()
    {
        Begin(5);
        UseMap("10002");
        Place(Rowan, 3, 4);
        Press("TimeLineBtn");
        Type("ActionTimeLineInput", 1000505);
        Type("ActionTimeLineInput", 7654321);
        Assert.Equal(("There is no timeline 7654321.", "1000505"), (LogLine, Read("ActionTimeLineInput")));
        // Emptying the box takes back the timeline together with its attacker; removing the
        // attacking figure, further down, must do the same.
        Type("ActionTimeLineInput", "");
        Assert.Equal((0u, ""), (Edited.uTimeLime, Edited.pAttacker));
        Type("ActionTimeLineInput", 1000505);
        Press("RemoveSDSettingBtn");
        Assert.Equal((0u, ""), (Edited.uTimeLime, Edited.pAttacker));

        Open(CameraDetail);
        // An empty box and a zero both mean that no size is set, and both must clear the 3 typed
        // before.
        foreach (var nothing in (string[])["", "0"])
        {
            Type("CameraSizeInputStart", 3);
            Type("CameraSizeInputStart", nothing);
            Assert.Equal((0, ""), (Edited.aCameraSizeChange, Read("CameraSizeInputStart")));
        }
    }

    [Fact]
    public void The_next_steps_figure_stays_where_it_is_placed()
    {
        Begin(5);
        UseMap("10002");
        Place(Rowan, 3, 4);
        Press("MoveActionBtn");
        Click(3, 5);
        // Added while MoveActionBtn is still on. The waiting move must end with the old step, or
        // the click on (5, 4) would become a target for Marin.
        Press("AddDialogInfoBtn");
        Place(Marin, 4, 4);
        Click(5, 4);
        Assert.Empty(Assert.Single(Edited.aDialogSDList).vTargetPosList);
    }
}
