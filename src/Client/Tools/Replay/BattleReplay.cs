/*
 * Rebuilds the start of a battle from a pasted log, or shows a bare map picked in the loader.
 * Either runs as a routine kept in _loading, and no second one starts while it runs. A log goes
 * through Load, SetBattleInfoData and LoadUnitDatas, which read m_aBattleAllChessData, so that
 * field is filled before the routine starts. The play area appears only at the end; a routine that
 * stops early leaves the input area up.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>Rebuilds the start of a battle from its pasted log.</summary>
public sealed class BattleReplay : ToolScene
{
    [Wired] private SceneObject BadLogNote = null!;
    [Wired] private SceneObject m_InputArea = null!, m_PlayArea = null!;
    [Wired] private InputField m_LoadReplayText = null!;
    [Wired] private Button m_LoadReplayBtn = null!, BackBtn = null!;
    [Wired] private Text StageName = null!;
    [Wired] private BattleInfoLoader BattleInfoLoader = null!;

    private BattleAllChessData m_aBattleAllChessData = new();
    private Routine? _loading;

    private bool IsLoading => _loading is { IsRunning: true };

    /// <summary>
    /// Looks for the step's own nIndex, not its place in the array, and takes the first that
    /// matches.
    /// </summary>
    public BattleChessStep? PlayReplay(int index) => Array.Find(m_aBattleAllChessData.steps, step => step.nIndex == index);

    protected override void SetUp()
    {
        (m_LoadReplayBtn.Clicked, BackBtn.Clicked) = (onClickLoadReplayText, () => ChangeArea(true));
        BattleInfoLoader.OnClickLoad += OnClickLoadMap;
        ChangeArea(true);
    }

    protected override void OnUpdate() => ShowLabelsByKeys();

    private void ChangeArea(bool showsInput) => (m_InputArea.Active, m_PlayArea.Active) = (showsInput, !showsInput);

    private void onClickLoadReplayText()
    {
        if (IsLoading)
            return;
        if (RecordText.TryRead<ReplayLog>(m_LoadReplayText.Text, out var log, out _))
        {
            m_aBattleAllChessData = new BattleAllChessData(log.BattleData);
            if (Settings.Stages.Find(m_aBattleAllChessData.stageID) is { } stage)
                _loading = StartRoutine(Load(stage));
        }

        // Shown unless a load is under way by now, so text that can't be read and a stage id
        // without a row both bring it up.
        BadLogNote.Active = !IsLoading;
    }

    private void OnClickLoadMap(string id)
    {
        // A click during a load, or on a map without a file, is ignored.
        if (!IsLoading && ToolFolders.Maps.Has(id))
            _loading = StartRoutine(ShowBareMap(id));
    }

    private IEnumerator ShowBareMap(string id)
    {
        // Yielding waits for the board, so m_battleBase may be used only after this line.
        yield return LoadBoard(id);
        if (!ReadMap(m_battleBase!, id))
            yield break;
        yield return BuildBoard(m_battleBase!);
        LookAtBoard(m_battleBase!);
        StageName.Content = $"Map {id}";
        ChangeArea(false);
    }

    private IEnumerator Load(StageSetting stage)
    {
        EngineLog.Info($"onClickLoadReplayTextCon = {m_aBattleAllChessData}");
        EngineLog.Info($"stageData = {stage}");
        // The map id is parsed and written out again, so leading zeros are lost: 007 loads map 7.
        // A row whose BattleInfo isn't a number ends the load here.
        if (!uint.TryParse(stage.BattleInfo, out var mapId))
            yield break;
        yield return LoadBoard($"{mapId}");
        // The argument is read only when the routine gets here, so it is the board that LoadBoard
        // has just made ready.
        yield return SetBattleInfoData(m_battleBase!, stage, mapId);
    }

    private IEnumerator SetBattleInfoData(BattleBase board, StageSetting stage, uint mapId)
    {
        EngineLog.Info($"SetBattleInfoData = {m_aBattleAllChessData}");
        // Comes before BuildBoard, so a map that can't be read is neither built nor given units.
        if (!ReadMap(board, $"{mapId}"))
        {
            EngineLog.Info($"bIsEmpty = {true}");
            yield break;
        }

        yield return BuildBoard(board);
        LookAtBoard(board);
        yield return LoadUnitDatas(board, stage);
        StageName.Content = $"{stage.Id}  {stage.Name}";
        ChangeArea(false);
    }

    private IEnumerator LoadUnitDatas(BattleBase board, StageSetting stage)
    {
        var log = m_aBattleAllChessData;
        EngineLog.Info($"LoadUnitDatas = {log}");
        // A stage whose row holds its layout has no events.
        var events = StageLayout.FromFileText(ToolFolders.Stages.Read(stage.StageInfo) ?? "").Events;
        // The flags in useEPs go by an event's place in the stage file: true, false, true keeps
        // the first and the third. Events past the end of the flags are left out. The match holds
        // only while the file keeps the order it had when the battle was logged.
        yield return board.InitBattleUnit([.. log.heroDatas, .. log.enemyDatas], [.. events.Where((_, index) => log.useEPs.ElementAtOrDefault(index))]);
        foreach (var unit in board.AllUnitList)
            unit.ShowEnemyID(true);
    }
}
