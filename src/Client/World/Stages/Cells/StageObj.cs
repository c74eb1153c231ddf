/*
 * Fills one card of a stage list and decides whether it can be pressed. SetData reads the player's
 * record, then sets the name, the way in and the costs, in that order, since the colours of the
 * costs depend on whether the way in is blocked. A press on an open card passes m_StageSetting to
 * OnClickStageObj, and a press on the block shows the reason instead. SetMainBlock shuts a card
 * from outside and Empty clears it; a later SetData works the whole state out anew.
 */
using System.Numerics;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>A stage in a list: what it costs, how far the player has got in it, and why it can't be entered, if it can't.</summary>
public sealed class StageObj : GameComponent
{
    private const uint AttemptsString = 2911;
    private const uint StoryString = 2936;
    private const uint DifficultString = 2937;
    private const uint NoAttemptsString = 3102;
    private const uint NeededLevelString = 1620;
    private const string PlainColorCode = "#FFFFFF";

    /// <summary>How much lower the name of a daily stage stands, below its attempts.</summary>
    private const float DailyNameDrop = 26;

    private static readonly TextGradient PlainName = new(Color.White, Color.White, Colors.NewColor(160, 160, 160, (byte)255));
    private static readonly TextGradient DifficultName = new(new Color(1, 0, 0), new Color(1, 0, 0), new Color(0.4f, 0, 0));

    [Wired] private Button Button = null!;
    [Wired] private SceneObject ContentArea = null!;
    [Wired] private Image StageIcon = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Text RecommondLv = null!;
    [Wired] private Text StageTypeVal = null!;
    [Wired] private SceneObject AtkCountArea = null!;
    [Wired] private Text AtkCount = null!;
    [Wired] private StageStars StarArea = null!;
    [Wired] private Text LimitLv = null!;
    [Wired] private Text CostAP = null!;
    [Wired] private SceneObject Clear = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private SceneObject MainFlagLockArea = null!;
    [Wired] private Text MainFlagLockText = null!;

    /// <summary>Covers a stage that can't be entered now; a press on it says why.</summary>
    [Wired] private Button Block = null!;

    private readonly MapManager m_MapManager = Service<MapManager>();
    private readonly Character m_Character = Service<Character>();
    /// <summary>
    /// Where the name stands by layout, the fixed point from which ShowName measures.
    /// </summary>
    private Vector2 _namePlace;

    public Action<StageSetting>? OnClickStageObj { get; set; }

    public StageSetting? m_StageSetting { get; private set; }

    public void SetData(StageSetting? stageSetting)
    {
        // Null is only logged, and the cell keeps the stage it showed before; to clear a cell,
        // call Empty.
        if (stageSetting == null)
        {
            EngineLog.Error("stage setting is null");
            return;
        }

        m_StageSetting = stageSetting;
        Object.Active = true;
        var record = m_MapManager.GetStage(stageSetting.Id);
        var attempts = stageSetting.GetAttemptsLeft(record);
        // No record and a record with a Rate of 0 both leave the mark off.
        Clear.Active = record is { Rate: not 0 };
        StageIcon.Load(stageSetting.IconPath());
        StarArea.Show(stageSetting, record);
        RecommondLv.Content = stageSetting.DescribeLevel();
        ShowName(stageSetting);
        // Running out of attempts blocks only the _Difficult type here. Null attempts are not
        // equal to 0, so a stage without a count is not used up.
        ShowWayIn(stageSetting, isUsedUp: stageSetting.StageType == StageType._Difficult && attempts == 0);
        ShowCosts(stageSetting, attempts);
    }

    /// <summary>
    /// An index outside the list gives null, which SetData logs without changing the cell.
    /// </summary>
    public void SetStageObj(IReadOnlyList<StageSetting> stageSettings, int startingIndex) => SetData(stageSettings.ElementAtOrDefault(startingIndex));

    /// <summary>Shuts a filled cell, and says what opens it.</summary>
    public void SetMainBlock(string lockText)
    {
        // Call this after SetData, which sets the same switches from the stage's own state. Block
        // goes off too, so a press gives no reason; the text on the card has to tell it.
        Button.IsInteractable = ContentArea.Active = Block.Object.Active = false;
        MainFlagLockArea.Active = true;
        MainFlagLockText.Content = lockText;
    }

    /// <param name="NotHideBG">Leaves the bare card.</param>
    public void Empty(bool NotHideBG)
    {
        // Without a setting, the button's handler does nothing, even if the bare card stays
        // visible.
        m_StageSetting = null;
        StageIcon.Show(null);
        ContentArea.Active = MainFlagLockArea.Active = Block.Object.Active = false;
        if (!NotHideBG)
            Object.Active = false;
    }

    protected override void OnCreated()
    {
        // Taken before any stage moves the name. If it were read again on a filled cell, the drop
        // for daily stages would add up with each reuse.
        _namePlace = StageName.Box.AnchoredPosition;
        Button.Clicked = () =>
        {
            if (m_StageSetting != null)
                OnClickStageObj?.Invoke(m_StageSetting);
        };
    }

    private static string Format(uint text, params object[] values) => Settings.Format(text, values);

    private void ShowName(StageSetting stage)
    {
        var (isStory, isDifficult) = (stage.StageType == StageType.Main_Simple, stage.StageType == StageType._Difficult);
        StageName.Content = stage.Name;
        StageName.Gradient = isDifficult ? DifficultName : PlainName;
        // The gradient shades the text's own colour: ink stays ink, and white lets the red through.
        StageName.Color = isDifficult ? Color.White : StyleSheet.Current.ColorOf("ink");
        // Set for each stage, so that a cell that goes from a daily stage to another type gets its
        // name back up.
        StageName.Box.AnchoredPosition = _namePlace - new Vector2(0, stage.StageType == StageType.Daily ? DailyNameDrop : 0);
        StageTypeVal.Object.Active = isStory || isDifficult;
        StageTypeVal.Content = Settings.GetString(isDifficult ? DifficultString : StoryString);
    }

    private void ShowWayIn(StageSetting stage, bool isUsedUp)
    {
        var isOpen = m_MapManager.StageIsOpen(stage.Id, m_Character, IgnoreLevel: false);
        var (isStory, lacksLevel) = (stage.StageType == StageType.Main_Simple, m_Character.Level < stage.LimitLv);
        // A story stage never shows this line; when closed, it tells its reason in
        // MainFlagLockText. For another type, a player of level 12 sees it at a limit of 15, but
        // not at 12.
        LimitLv.Object.Active = !isStory && lacksLevel;
        LimitLv.Content = Format(NeededLevelString, stage.LimitLv);
        Button.IsInteractable = isOpen && !isUsedUp;
        // A closed story stage hides its content and shows the lock area. Other types keep their
        // content when closed and get the block over it.
        ContentArea.Active = isOpen || !isStory;
        MainFlagLockArea.Active = !ContentArea.Active;
        MainFlagLockText.Content = stage.WhyClosed();
        Lock.Active = !isOpen;
        // Has to follow the two lines that set the button and the content. A closed daily stage
        // gets the block; a closed story stage doesn't, as its content is hidden.
        Block.Object.Active = ContentArea.Active && !Button.IsInteractable;
        // Used-up attempts are named before any other reason, since the stage may well be open
        // otherwise.
        Block.Clicked = () => SimpleTipObj.Create(isUsedUp ? Settings.GetString(NoAttemptsString) : stage.WhyClosed());
    }

    private void ShowCosts(StageSetting stage, uint? attempts)
    {
        // Block was set by ShowWayIn just before, and stands here for "can't be entered now".
        var (cost, isCovered) = (stage.GetCostAp(), Block.Object.Active);
        CostAP.Content = $"{cost}";
        // The block's colour goes before the one for a reduced cost. On an open stage, a cost of 8
        // where CostAp is 10 gets the bonus colour, and 10 stays white.
        CostAP.SetHexColor(isCovered ? BaseValue.ResMinusColorCode : cost < stage.CostAp ? BaseValue.BounsColorCode : PlainColorCode);
        // Null means that the stage has no count of attempts. The area is then hidden, and the 0
        // put into the text below isn't seen.
        AtkCountArea.Active = attempts != null;
        AtkCount.Content = Format(AttemptsString, attempts ?? 0, stage.LaunchTimeLimit);
        AtkCount.SetHexColor(isCovered ? BaseValue.ResMinusColorCode : PlainColorCode);
    }
}
