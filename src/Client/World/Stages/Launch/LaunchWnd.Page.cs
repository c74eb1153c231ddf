/*
 * Writes the page of the launch window from m_StageSetting and the player's record of that stage.
 * SetData calls UpdatePage once the stage is set, and Empty instead when it gets none. UpdatePage
 * loads m_StageData first, since the goals, the stars and the sweep button read it, and also
 * brings the cost and the challenges up to date. The name and the conditions are then fitted to
 * the room that the other parts leave.
 */
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

// What the window says about its stage.
public sealed partial class LaunchWnd
{
    private const uint AttemptsString = 2911;
    private const float Margin = 16;

    [Wired] private Atlas StageTipBGAtlas = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Box Record = null!;
    [Wired] private Text Attempts = null!;
    [Wired] private Image TipBG = null!;
    [Wired] private Image TipBG2 = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Image LaunchPic = null!;
    [Wired] private Box Conditions = null!;
    [Wired] private StageStars Stars = null!;
    [Wired] private CellGroup WinGrid = null!;
    [Wired] private CellGroup FaultGrid = null!;
    [Wired] private Text RecommendLv = null!;
    [Wired] private CellGroup MonsterInfoGrid = null!;
    [Wired] private CellGroup DropItemGrid = null!;
    [Wired] private CellGroup OpinionObjArea = null!;

    /// <summary>Holds the goals; without it the window has its simple form.</summary>
    [Wired] private SceneObject GoalArea = null!;
    [Wired] private Text WayBack = null!;

    private StageData? m_StageData;

    public void UpdatePage()
    {
        // Without a stage the page stays as it is, so calling this to refresh is harmless after
        // Empty.
        if (m_StageSetting is not { } stage)
            return;
        m_StageData = m_MapManager.GetStage(stage.Id);
        StageName.Content = stage.Name;
        // Null attempts, for a stage without a count, leave the text blank; 0 is still written.
        Attempts.Content = stage.GetAttemptsLeft(m_StageData) is { } left ? Settings.Strings.Format(AttemptsString, left, stage.LaunchTimeLimit) : "";
        // Only a story stage that names a picture gets one; null makes ShowPicture move the
        // conditions to the left edge.
        ShowPicture(stage is { StageType: StageType.Main_Simple, LaunchPic.Length: > 0 } ? $"GUI_Common/LaunchPic/{stage.LaunchPic}" : null);
        LaunchBtn.IsInteractable = true;
        WinGrid.ShowConditions(stage.WinTexts);
        FaultGrid.ShowConditions(stage.FaultTexts);
        RecommendLv.Content = stage.DescribeLevel();
        MonsterInfoGrid.ShowEnemies(stage.AlertMonsters);
        DropItemGrid.ShowDrops(stage);
        Stars.Show(stage, m_StageData);
        // Comes after the attempts and the stars are set, because they decide how much room is
        // left.
        LeaveRoomForName();
        GoalArea.Active = stage.Opinions.Length > 0;
        OpinionObjArea.ShowGoals(stage, m_StageData);
        WayBack.Content = stage.GetWayBack(m_StageData);
        ShowType(stage.StageType);
        ShowSkip(stage);
        UpdateCostAP();
        CheckChallenge();
    }

    public void Empty()
    {
        m_StageData = null;
        // Launch, the sweep and the challenges return early once the stage is forgotten.
        ForgetStage();
        StageName.Content = "";
        LaunchBtn.IsInteractable = false;
        MonsterInfoGrid.ShowEnemies(Array.Empty<uint>());
        DropItemGrid.ShowDrops(new StageSetting());
    }

    /// <summary>The name reaches to the attempts and stars, of which not every stage has any.</summary>
    private void LeaveRoomForName()
    {
        // Lays the window out at once; otherwise the next line could read the size that Record had
        // for the stage before.
        Arranging.Now();
        // Moves only the right edge of the name. With Record at X = -20 and 100 wide, it ends at
        // -20 - 100 - 16 = -136.
        StageName.Box.OffsetMax = StageName.Box.OffsetMax with { X = Record.AnchoredPosition.X - Record.Size.X - Margin };
    }

    private void ShowPicture(string? picture)
    {
        LaunchPic.Load(picture);
        // A picture 200 wide puts the conditions at 200 + 2 * 16 = 232, a margin on each side of
        // it; without one they start at 16.
        var left = picture == null ? Margin : LaunchPic.Box.Size.X + 2 * Margin;
        Conditions.OffsetMin = Conditions.OffsetMin with { X = left };
    }

    private void ShowType(StageType type)
    {
        // Story and _Difficult share a plate and differ in label and in TipBG2. Types not named
        // here, such as Daily, take the last case.
        var (label, plate) = type switch
        {
            StageType.Main_Simple => (2922u, "TipTable2SkillBG2"),
            StageType._Difficult => (2923u, "TipTable2SkillBG2"),
            StageType.Repeat => (2924u, "TipTable2SkillBG3"),
            _ => (2926u, "TipTable2SkillBG4"),
        };
        Tip.Content = Settings.GetString(label);
        TipBG.Sprite = StageTipBGAtlas[plate];
        TipBG2.Sprite = StageTipBGAtlas[type == StageType._Difficult ? "hero_table_2a" : "hero_table_2"];
    }
}
