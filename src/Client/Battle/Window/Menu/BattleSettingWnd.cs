/*
 * Runs the menu inside a battle: an info page and a quest page behind tabs, and an options window
 * that takes their place. The owner supplies the stage through SetStageInfo and its reactions
 * through four callbacks; retreating and leaving the menu are only passed on to it. The back
 * button has two meanings: it closes the options if they are open, and otherwise reports that the
 * player wants to leave the menu. Both it and the options button do nothing while the battle's
 * window is animating.
 */
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using SettingSpace;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.World;

namespace BattleSpace;

/// <summary>A battle's menu: what the stage asks and pays, its tasks, the options and the retreat. The battle's window decides what follows.</summary>
public sealed partial class BattleSettingWnd : GameComponent
{
    private const uint RetreatString = 5012;
    private const uint SaveAndLeaveString = 5092;
    /// <summary>
    /// The page's number is added to this: Info takes string 5063 and Quest 5064.
    /// </summary>
    private const uint TabStrings = 5062;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private Button m_ReturnBtn = null!;
    [Wired] private Button m_ReturnLoseButton = null!;
    [Wired] private Image m_ReturnLoseMask = null!;
    [Wired] private Button m_SettingButton = null!;
    [Wired] private SceneObject SettingArea = null!;
    [Wired] private SceneObject StageInfoArea = null!;
    [Wired] private Text StageName = null!;
    [Wired] private CellGroup WinGrid = null!;
    [Wired] private CellGroup FaultGrid = null!;
    [Wired] private CellGroup OpinionObjArea = null!;
    [Wired] private SceneObject NoOpinionTip = null!;

    /// <summary>
    /// Not set until SetStageInfo, so CheckQuestCondition must not be asked before.
    /// </summary>
    private StageSetting stageSetting = null!;
    private NewSettingWnd? settingWnd;
    private List<QuestSetting> QuestSettings = [];
    private List<BattleEventEx> BattleEventExList = [];

    public enum BattleSettingPageType : byte
    {
        Info = 1,
        Quest = 2,
    }

    /// <summary>Fades all but the way back.</summary>
    [Wired] public TweenAlpha StageInfoAreaTwnP { get; private set; } = null!;
    [Wired] public TweenPosition m_ReturnBtnTwnP { get; private set; } = null!;

    public Action? OnClickRetreatBtn { get; set; }
    public Action? OnClickStageInfoBack { get; set; }
    public Action? OnClickSettingBtn { get; set; }
    public Action? OnClickSettingBtnBack { get; set; }

    /// <summary>
    /// True also for a stage without goals, since there is then nothing to wait for.
    /// </summary>
    public bool OptionIsLoadEnd => OpinionObjArea.Object.GetAllBelow<OptionObj>().TrueForAll(goal => goal.DropItemObjIsLoadEnd);

    /// <summary>The battle's window would not follow a press meanwhile.</summary>
    private static bool IsSliding => BattleWnd.Instance is { m_bIsAniming: true };

    /// <summary>
    /// The stage and its events are stored first because CheckChallenge and IsRelated read them
    /// from the fields. The quest list is only picked here; ShowQuests draws it when the quest page
    /// is next shown.
    /// </summary>
    public void SetStageInfo(BattleType battleType, StageSetting stage, List<BattleEventEx> battleeventlist)
    {
        (stageSetting, BattleEventExList) = (stage, battleeventlist);
        CheckChallenge();
        // Under its lock the button still answers why.
        m_ReturnLoseMask.Object.Active = stage.CanRetreat != Solution.YES;
        m_ReturnLoseButton.Caption = Settings.GetString(battleType == BattleType.EditMonsterPvpDefParty ? SaveAndLeaveString : RetreatString);
        StageName.Content = stage.Name;
        SetFinObj(stage.WinTexts, WinGrid);
        SetFinObj(stage.FaultTexts, FaultGrid);
        var goals = stage.GetGoals(Settings, Service<MapManager>().GetStage(stage.Id));
        OpinionObjArea.Show<OptionObj, StageGoal>(goals, (cell, goal) => cell.SetData(goal.Setting, goal.IsPassed));
        NoOpinionTip.Active = goals.Count == 0;
        QuestSettings = [.. Settings.Quests.Where(IsRelated)];
    }

    public void ShowFirstPage()
    {
        // The selection comes first, as SetClickPage reads the page from the tab box.
        TabBox.SetSelect((int)BattleSettingPageType.Info);
        SetClickPage();
    }

    public void SetClickPage()
    {
        var page = (BattleSettingPageType)TabBox.m_nSelect;
        StageInfoArea.Active = page == BattleSettingPageType.Info;
        QuestArea.Active = page == BattleSettingPageType.Quest;
        if (QuestArea.Active)
            ShowQuests();
    }

    protected override void OnCreated()
    {
        // One tab for each value of the enum, so a new page also needs a string at its number and
        // an area in SetClickPage.
        foreach (var page in Enum.GetValues<BattleSettingPageType>())
            CommonTabBtnPrefab.Copy<CommonTabBtn>().Init(Settings.GetString(TabStrings + (uint)page), (int)page, TabBox);
        TabBox.OnClickTab += _ => SetClickPage();
        ShowFirstPage();
        // The callback is looked up at the press, so the owner may set it after the window has
        // been created.
        m_ReturnLoseButton.Clicked = () => OnClickRetreatBtn?.Invoke();
        m_ReturnBtn.Clicked = GoBack;
        m_SettingButton.Clicked = OpenSettings;
        m_ChallengeBtn.Clicked = OpenChallenge;
    }

    private static void SetFinObj(string[]? texts, CellGroup grid) => grid.Show<FinObj, string>(texts ?? [], (cell, text) => cell.SetData(text));

    public void OpenSettings()
    {
        // The slide is checked before anything is opened. If no options window comes, the pages
        // stay in use and the owner hears nothing.
        if (IsSliding || WindowHost.Open<NewSettingWnd>(SettingArea) is not { } options)
            return;
        settingWnd = options;
        options.Block.Active = false;
        SetPagesInUse(false);
        OnClickSettingBtn?.Invoke();
    }

    private void GoBack()
    {
        if (IsSliding)
            return;
        // The field is not cleared when the options are destroyed, so Alive, and not a test for
        // null alone, must tell whether they are open.
        if (!settingWnd.Alive())
        {
            OnClickStageInfoBack?.Invoke();
            return;
        }
        settingWnd.Object.Destroy();
        // The pages are usable again before the owner is told, so its callback finds the menu
        // restored.
        SetPagesInUse(true);
        OnClickSettingBtnBack?.Invoke();
        BattleWnd.Instance?.CheckSetting();
    }

    /// <summary>Behind the options the pages are only faded out; nobody must retreat by a press beside them.</summary>
    private void SetPagesInUse(bool isInUse)
    {
        // Tabs, options button and page presses are switched together, and the options' area the
        // opposite way. The back button is left out because it has to close the options.
        TabBox.Object.Active = m_SettingButton.Object.Active = StageInfoAreaTwnP.Object.Get<CanvasGroup>()!.BlocksPointer = isInUse;
        SettingArea.Active = !isInUse;
    }
}
