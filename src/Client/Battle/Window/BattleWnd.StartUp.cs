using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// From the empty scene to the deployment, behind the loading overlay.
public sealed partial class BattleWnd
{
    private const uint DispersionTutorialStage1 = 100105;
    private const uint MonsterPVP_StartTutorialId = 10817;

    /// <summary>The board is built, the overlay is gone, and the party can be placed.</summary>
    public bool IsReady { get; private set; }

    /// <summary>There from the start step on.</summary>
    public BattleBase m_battleBase { get; set; } = null!;

    /// <inheritdoc cref="m_battleBase"/>
    public StageSetting m_StageSetting { get; private set; } = null!;

    /// <summary>The stage has never been won.</summary>
    public bool FirstTalkPlay { get; private set; }

    /// <summary>The group of the main tutorial that is next for the player.</summary>
    public byte NowTutorialStep { get; private set; }

    /// <summary>The main tutorial teaches this battle.</summary>
    private bool IsTutorialBattle => TutorialHosts.OfGroup(TutorialKind.Main, NowTutorialStep) == TutorialHost.Battle;

    /// <summary>Builds the battle. It ends early, with <see cref="IsReady"/> still false, if a file of the stage is broken.</summary>
    public IEnumerator SetData()
    {
        CreateController();
        AddScriptedEvents();
        SetUpMenu();
        m_battleBase.SetAutoMode(m_IsAutoMode);
        m_battleBase.SetRoundLimit(m_StageSetting.RoundLimit);
        yield return BuildBoard();
        if (m_battleBase.m_InfoData == null)
            yield break;
        yield return BringUnits();
        ShowRound(1);
        if (!HasBothSides())
        {
            EngineLog.Error($"The stage {m_StageSetting.Id} lacks a side: its layout '{m_StageSetting.StageInfo}' is missing or broken.");
            yield break;
        }

        NowTutorialStep = (byte)(Character.TStep + 1);
        ChangeState(CtrlState.PrepareToSetPlayerUnit);
        yield return Wait.While(() => IsEditPartyLoading);
        yield return PreLoadingAllRes();
        LoadingCanvas.SetLoad(90, 100);
        m_battleBase.ShowEditPartyCell(false, null, false, false);
        LookAtDefaultPos();
        m_ChatButton.Object.Active = false;
        yield return OpenTutorial();
        if (m_BattleType == BattleType.EditMonsterPvpDefParty)
            Buttons2TweenPosAnim(false);
        yield return Wait.Until(() => m_StageBigInfoArea.OptionIsLoadEnd);
        m_StageBigInfoArea.Object.Active = false;
        // Before anybody sees the buttons: who finds the speed dark presses it, and would switch it off.
        setAutoBtn();
        setSpeedUpBtn();
        yield return Unveil();

        if (m_battleBase.m_PlayerBirthPartys.Count == 0 && m_battleBase.MaxMonsterCount == 0)
            m_EditPartyInfoTwnA.Object.Active = m_EditPartyBG.Active = m_AutoSetPartyBtn.Object.Active = false;
        if (m_StageSetting.StageType == StageType.Dungeon)
            CarryTacticsOver();
        IsReady = true;
    }

    /// <summary>Makes each figure of the lists once, a frame apart, so that placing it later does not stutter.</summary>
    public IEnumerator PreLoadingAllRes()
    {
        foreach (var hero in SortHeros.Concat(SortMonsters.DistinctBy(monster => monster.uHeroID)).ToList())
        {
            m_battleBase.LoadTempUnit(hero);
            yield return Wait.EndOfFrame;
        }
        foreach (var unit in m_battleBase.m_DestoryUnit)
        {
            yield return Wait.EndOfFrame;
            unit.Object.Destroy();
        }
        m_battleBase.m_DestoryUnit.Clear();
    }

    private IEnumerator StartUp()
    {
        BattleCanvasTweenAlpha(1, 0, 0);
        if (Settings.Stages.Find(BattleManager.StageID) is { } stage)
        {
            m_StageSetting = stage;
            FirstTalkPlay = !Service<MapManager>().StageIsPass(stage.Id);
            // A routine of its own, so that this one goes on whatever it throws.
            yield return StartRoutine(SetUpAll());
        }
        else
        {
            EngineLog.Error("StageData null");
        }

        if (!IsReady)
            GiveUp(Settings.GetString(BrokenStageString));
    }

    private IEnumerator SetUpAll()
    {
        SetUpBars();
        SetUpCommands();
        SetUpDeployment();
        yield return SetData();
        if (!IsReady)
            yield break;
        SoundManager?.PlayBgm(m_StageSetting.BattleBGM);
        BattlePerformance.TryIPhone7PlusOptimize();
    }

    private void CreateController()
    {
        var battle = m_battleBase = Layouts.Open<BattleBase>(TemplatePath);
        battle.m_NowTurn = battle.PlayersTurn;
        battle.m_BattleEventExList = m_AllBattleEventExList;
        battle.m_SetObjAlphaList = m_SetObjAlphaList;
        battle.OnCtrlStateChange += CheckCtrlState;
        battle.onAddCaptured += AddCaptrueList;
        ConnectCommands(battle);
        ConnectDeployment(battle);
        ConnectEvents(battle);
        OpenTurnCameraBtn(!IsArena);
    }

    /// <summary>A stage that names no place shows where the party will stand, and against whom.</summary>
    private void LookAtDefaultPos()
    {
        if (m_StageSetting.DefaultPos.Split(',') is [var first, var second] && int.TryParse(first, out var x) && int.TryParse(second, out var y)
            && x <= m_battleBase.MapSize.x && y <= m_battleBase.MapSize.y)
        {
            m_battleBase.CameraToFocusCell(new GridPos(x, y));
        }
        else
        {
            m_battleBase.CameraToBothSides();
        }
    }

    private IEnumerator OpenTutorial()
    {
        if (!Character.IsSkipTutorial && IsTutorialBattle)
            yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Main, NowTutorialStep, FirstStepOfLesson, null);
        if (m_StageSetting.Id == DispersionTutorialStage1 && !Character.HaveTFlag((int)DispersionTutorialGroup.Battle1))
            yield return OpenSideTutorial(DispersionTutorialGroup.Battle1, 0);
        if (m_BattleType == BattleType.EditMonsterPvpDefParty && !Character.HaveTFlag((int)DispersionTutorialGroup.MonsterPVP))
            yield return OpenSideTutorial(DispersionTutorialGroup.MonsterPVP, MonsterPVP_StartTutorialId);

        IEnumerator OpenSideTutorial(DispersionTutorialGroup group, uint firstStep) =>
            TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, NowDispersionTutorialFlag = (uint)group, firstStep, null);
    }

    /// <summary>The window fades in as the overlay goes.</summary>
    private IEnumerator Unveil()
    {
        LoadingCanvas.SetLoad(100, 100);
        if (LoadingCanvas.m_LoadingShowObj.Active)
            LoadingCanvas.OnRunEnd = FadeIn;
        else
            FadeIn();
        yield return Wait.While(() => LoadingCanvas.m_LoadingShowObj.Active);

        void FadeIn() => BattleCanvasTweenAlpha(0, 1, FadeTime);
    }

    /// <summary>In the dungeon, the party begins with the tactics that its survivors have gathered.</summary>
    private void CarryTacticsOver()
    {
        m_battleBase.m_TeamTactics = BattleManager.DungeonDatas
            .Where(data => data is { Type: (byte)DungeonData.UnitType.Hero, HpLost: < 100 }).Select(data => data.Tactic).DefaultIfEmpty().Max();
        m_FakeTacticsArea.Active = true;
        m_FakeTacticsBar.FillAmount = TacticsShare;
        UpdateTactics();
    }
}
