/*
 * Brings a stage's birth points, events, monster count and finish conditions into the editor and
 * exports them again. Loading finds the stage's row, asks about unsaved work, reads a layout from
 * the stage's file or else from the row's string, and lets TakeStage replace what the editor held.
 * Exporting runs the other way: Gather collects the present state in a StageLayout, which is saved
 * as a file or copied as a string. SetUpStageFile has to run before anything uses _stageFile.
 */
using Assets.Modules.Battle;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>How a stage comes into the editor and leaves it: as a file, or as the short string of its row.</remarks>
public sealed partial class MapEditor
{
    private const int PlayersPerMonster = 3;
    private const string TooManyMonstersText = "可出擊魔獸數量超過玩家出擊數三分之一，請確認 (too many monsters to bring: one for three of the party's cells at most)";
    private const string NoBoardText = "Load a map first.";

    [Wired] private InputField m_StageSettingInput = null!, m_ExportStageInput = null!, m_MonsterCountInput = null!;
    [Wired] private Button m_LoadStageSetting = null!, m_ExportStageInfo = null!, CopyStageBtn = null!;

    private OpenFile _stageFile = null!;

    private string[] UnsavedStage => _stageFile.HasUnsaved ? ["stage"] : [];

    /// <summary>
    /// A field that holds no number counts as 0.
    /// </summary>
    private int MonsterCount => m_MonsterCountInput.ToInt() ?? 0;

    /// <summary>
    /// Whole-number division rounds down: 10 party cells allow 3 monsters, and 2 allow none.
    /// </summary>
    private int MostMonsters => PartyCells.Count() / PlayersPerMonster;

    private bool HasTooManyMonsters => MonsterCount > MostMonsters;

    private void SetUpStageFile()
    {
        // This text takes in entries that lie off the board too, unlike the exports, which leave
        // them out.
        _stageFile = new(ToolFolders.Stages, () => Gather(_ => true).ToFileText());
        (m_LoadStageSetting.Clicked, m_ExportStageInfo.Clicked, CopyStageBtn.Clicked) = (OnClickLoadStageSetting, onClickExportUnitInfoForFile, onClickExportUnitInfo);
        m_ExportStageInput.Changed = m_MonsterCountInput.Changed = _ => ShowWarnings();
    }

    private bool IsOnBoard(GridPos pos) => m_battleBase?.GetBattleCell(pos) != null;

    /// <summary>
    /// The checks run in order and the first to fail leaves its message. What is in the editor is
    /// replaced only by the action given to AskBeforeLosing.
    /// </summary>
    private void OnClickLoadStageSetting()
    {
        if (m_StageSettingInput.ToUInt() is not { } id)
            m_LogPrint.Content = BadIdText;
        else if (Settings.Stages.Find(id) is not { } stage)
            m_LogPrint.Content = $"無關卡資料 ID : {id} (stage.xml had no such row when the editor started)";
        else if (Board == null)
            m_LogPrint.Content = $"{NoBoardText} This stage is fought on {stage.BattleInfo}.";
        else
            AskBeforeLosing(UnsavedStage, "Load", () => LoadStage(stage));
    }

    private void LoadStage(StageSetting stage)
    {
        // A file named by StageInfo goes before the string; only without one is StageInfo itself
        // read as the layout.
        if (ToolFolders.Stages.Has(stage.StageInfo))
            LoadStageSettingInfoForNewFile(stage);
        else
            TakeStage(stage, StageLayout.FromStageString(stage.StageInfo), hasConditions: false, $"載入關卡字串，從關卡編號 {stage.Id} (loaded from its row)");
    }

    private void LoadStageSettingInfoForNewFile(StageSetting stage)
    {
        // Conditions count only if the text has exactly four parts between # signs and the last
        // isn't empty: "a#b#c#" has none. The file can still turn out unreadable here, hence the
        // message below.
        if (ToolFolders.Stages.Read(stage.StageInfo) is { } text)
            TakeStage(stage, StageLayout.FromFileText(text), hasConditions: text.Split('#') is [_, _, _, { Length: > 0 }], $"載入關卡檔案 : {stage.StageInfo}.txt (loaded)");
        else
            m_LogPrint.Content = $"無關卡資料檔案 : {ToolFolders.Stages.AssetOf(stage.StageInfo)} (no such file)";
    }

    /// <summary>Nothing of the stage before stays, or the next export would mix the two.</summary>
    private void TakeStage(StageSetting stage, StageLayout layout, bool hasConditions, string logLine)
    {
        m_LogPrint.Content = logLine;
        m_MapUnitBirthPosList.Clear();
        m_MapUnitBirthPosList.AddRange(layout.BirthPoints);
        m_EventList.Clear();
        m_EventList.AddRange(layout.Events);
        CountOn();
        (m_MonsterCountInput.Text, m_ExportStageInput.Text) = ($"{layout.MonsterMaxCount}", stage.StageInfo);
        ShowBattleResultData(hasConditions ? layout.FinishCondition : null);
        // Comes after the lists and fields are filled, since the function given to _stageFile
        // reads them. A stage of another map is opened without a name, so it isn't tied to its
        // file.
        _stageFile.Open(stage.BattleInfo == _mapId ? stage.StageInfo : null);
        // Damage is told before a wrong map, as there is room for one notice. An empty text clears
        // the notice of an earlier load or export.
        Warn(layout.IsDamaged ? $"Some of {stage.StageInfo}.txt can't be read and is missing here. The file is left as it is."
            : stage.BattleInfo != _mapId ? $"This stage is fought on map {stage.BattleInfo}, not on {_mapId}." : "");
        // The selection outlives the load, so the panel and the marks must be renewed from the new
        // lists.
        ShowLastCell();
        UpdateCellState();
    }

    /// <summary>What lies on cells that the board has.</summary>
    private StageLayout Gather() => Gather(IsOnBoard);

    private StageLayout Gather(Func<GridPos, bool> isWanted) => new()
    {
        BirthPoints = m_MapUnitBirthPosList.FindAll(birth => isWanted(birth.vPos)),
        Events = m_EventList.FindAll(boardEvent => isWanted(boardEvent.vPos)),
        MonsterMaxCount = MonsterCount,
        FinishCondition = Conditions,
    };

    private void WarnOfLeftOut(int births, int events) =>
        Warn(births + events == 0 ? "" : $"Left out, as this map has no cell for them: birth points {births}, events {events}.");

    private void onClickExportUnitInfoForFile()
    {
        // As it is typed: zeros before it are part of the name.
        var name = m_ExportStageInput.Text;
        // All is true of an empty text as well, so a number has to be read too. A name such as 007
        // finds row 7 but is saved as 007. A number without a row is still saved, with a notice,
        // and arena stages are free of the monster limit.
        if (!name.All(char.IsAsciiDigit) || m_ExportStageInput.ToUInt() is not { } id)
            m_LogPrint.Content = "匯出按鈕旁的檔案編號格式錯誤 (the name beside Export must be a number)";
        else if (Board == null)
            m_LogPrint.Content = NoBoardText;
        else if (Settings.Stages.Find(id) is not { } stage)
            SaveStage(name, $"注意 : {id}目前沒有對應的關卡表編號 (stage.xml had no such row when the editor started)\n");
        else if (stage.StageType != StageType.PVP && HasTooManyMonsters)
            m_LogPrint.Content = TooManyMonstersText;
        else
            SaveStage(name, "");
    }

    private void SaveStage(string name, string notice)
    {
        if (!AreConditionsNumbers())
            return;
        // Gathered once, so that the counts in the message are those of the layout handed to Save.
        var layout = Gather();
        _stageFile.Save(name, layout.ToFileText, Saved, failure => m_LogPrint.Content = failure);

        void Saved()
        {
            m_LogPrint.Content = $"{notice}戰場訊息 {name}.txt 已產生, 出生點:{layout.BirthPoints.Count},事件:{layout.Events.Count},魔獸數量:{layout.MonsterMaxCount} (saved: places, events, monsters)";
            WarnOfLeftOut(m_MapUnitBirthPosList.Count - layout.BirthPoints.Count, m_EventList.Count - layout.Events.Count);
            BattleInfoLoader.ReloadAndBuildOptions(_mapId);
        }
    }

    private void onClickExportUnitInfo()
    {
        // No row is looked up here, so the monster limit holds for arena stages as well.
        if (Board == null || HasTooManyMonsters)
        {
            m_LogPrint.Content = Board == null ? NoBoardText : TooManyMonstersText;
            return;
        }

        var layout = Gather();
        Clipboard.Text = layout.ToStageString();
        m_LogPrint.Content = $"戰場訊息已複製, 總筆數:{layout.BirthPoints.Count} (copied)";
        // The short string carries no events, so none are reported as left out.
        WarnOfLeftOut(m_MapUnitBirthPosList.Count - layout.BirthPoints.Count, 0);
    }
}
