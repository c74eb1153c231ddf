/*
 * Keeps the birth points of a stage in one list and ties them to the focused cells. The set
 * buttons replace or remove the record of each focused cell through SetBirths, while the facing
 * and angle controls edit existing records through Change. The input boxes supply ids and chances
 * for new records, and ShowBirth writes a record back into the same boxes. Handlers that set,
 * remove or turn points change the list first and then call UpdateCellState, so what is drawn
 * follows the list. UpdateBirthPosData marks the cells of a board from that list and counts both
 * sides.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Vyr.Tools;

/// <remarks>Where the units of a stage begin.</remarks>
public sealed partial class MapEditor
{
    [Wired] private InputField[] m_EnemyIDInputs = null!, m_EnemyProbInputs = null!;
    [Wired] private InputField m_ThisPosEnemyShowProb = null!, m_UnitMDAngleInput = null!;
    [Wired] private Button m_EnemySetBtn = null!, m_WildUnitSetBtn = null!, m_PlayerSetBtn = null!, m_ResetSetBtn = null!, m_UnitMDType = null!;
    [Wired] private DirectionButtons m_UnitDefaultMD = null!;
    [Wired] private Text m_EnemyCountText = null!, m_PlayerCountText = null!;
    [Wired] private Image m_EnemyPic = null!;

    private readonly List<MapUnitBirthPos> m_MapUnitBirthPosList = [];
    /// <summary>
    /// Kept so that ChangeEnemyID can stop a load that is still running; otherwise a slow older
    /// picture could arrive last and cover the newer one.
    /// </summary>
    private Routine? _portrait;

    /// <summary>What is changed goes to the end of its list, and of the file.</summary>
    private static void Change<T>(List<T> records, T? record, Action<T> change)
        where T : class
    {
        // Callers pass the result of a lookup straight in, so a cell without a record arrives as
        // null and leaves the list untouched.
        if (record == null)
            return;
        records.Remove(record);
        change(record);
        records.Add(record);
    }

    private void SetUpBirths()
    {
        m_EnemySetBtn.Clicked = () => SetBirths(cell => NewUnitBirth(BirthType.Enemy, cell), "onClickEnemySet");
        m_WildUnitSetBtn.Clicked = () => SetBirths(cell => NewUnitBirth(BirthType.Other, cell), null);
        // A player point takes nothing from the enemy boxes.
        m_PlayerSetBtn.Clicked = () => SetBirths(cell => new MapUnitBirthPos(BirthType.Player, cell.m_Pos, 0, 0), "onClickPlayerSet");
        // A maker that returns null turns SetBirths into a plain removal.
        m_ResetSetBtn.Clicked = () => SetBirths(_ => null, "onClickResetSet");
        (m_UnitDefaultMD.Clicked, m_UnitMDType.Clicked, m_UnitMDAngleInput.Ended) = (onClickBirthDirect, OnClickChangeMDType, _ => OnChangeMDAngleInput());
        foreach (var input in m_EnemyIDInputs.Concat(m_EnemyProbInputs))
            input.Changed = _ => ChangeEnemyID();
        ShowBirthFacing(null);
    }

    /// <summary>
    /// Without a cell there is no position to match, so the result is null; callers can pass the
    /// first or last of an empty selection.
    /// </summary>
    private MapUnitBirthPos? BirthAt(BattleCell? cell) => m_MapUnitBirthPosList.Find(birth => birth.vPos == cell?.m_Pos);

    private IEnumerable<GridPos> PartyCells => m_MapUnitBirthPosList.Where(birth => birth.cBirthType == BirthType.Player).Select(birth => birth.vPos);

    /// <summary>
    /// A box that gives no number counts as 0 instead of being left out, so the ids stay in step
    /// with the chances by position.
    /// </summary>
    private uint[] GetSetEnemyIDs() => [.. m_EnemyIDInputs.Select(input => input.ToUInt() ?? 0)];

    private int[] GetSetEnemyProbs() => [.. m_EnemyProbInputs.Select(input => input.ToInt() ?? 0)];

    private MapUnitBirthPos NewUnitBirth(BirthType type, BattleCell cell) =>
        new(type, cell.m_Pos, GetSetEnemyIDs(), GetSetEnemyProbs(), m_ThisPosEnemyShowProb.ToInt() ?? 0);

    /// <summary>
    /// The make function decides what each focused cell gets; null means nothing.
    /// </summary>
    private void SetBirths(Func<BattleCell, MapUnitBirthPos?> make, string? logLine)
    {
        if (logLine != null)
            EngineLog.Info(logLine);
        AskForCells();
        foreach (var cell in m_FocusCells)
        {
            // The old record goes before the new one is added, whatever its type: an enemy point
            // set on a player's cell replaces the player point.
            if (BirthAt(cell) is { } old)
                m_MapUnitBirthPosList.Remove(old);
            if (make(cell) is { } birth)
                m_MapUnitBirthPosList.Add(birth);
        }

        ShowBirthFacing(BirthAt(m_FocusCells.LastOrDefault()));
        UpdateCellState();
    }

    private void onClickBirthDirect(MoveDirect direct)
    {
        // Each record moves to the end of the list in turn, so the turned ones end up there in the
        // order of selection.
        m_FocusCells.ForEach(cell => Change(m_MapUnitBirthPosList, BirthAt(cell), birth => birth.aDefaultMD = direct));
        ShowLastCell();
        UpdateCellState();
    }

    /// <summary>
    /// Only the first focused cell is changed, unlike the facing buttons, which turn them all.
    /// </summary>
    private void OnClickChangeMDType() => Change(m_MapUnitBirthPosList, BirthAt(m_FocusCells.FirstOrDefault()), birth =>
    {
        // Steps to the next type and, from Custom3D on, back to Default.
        birth.aDefaultAT = birth.aDefaultAT < AngleType.Custom3D ? birth.aDefaultAT + 1 : AngleType.Default;
        // Change has taken the record out of the list at this moment, so BirthAt would not find
        // it; it is handed over directly.
        ShowAngle(birth);
    });

    // Leaving the field without a change must not reorder the stage.
    private void OnChangeMDAngleInput()
    {
        if (m_UnitMDAngleInput.ToInt() is { } angle && BirthAt(m_FocusCells.FirstOrDefault()) is { } first && first.nAngleTypeParam != angle)
            Change(m_MapUnitBirthPosList, first, birth => birth.nAngleTypeParam = angle);
    }

    private void ChangeEnemyID()
    {
        EngineLog.Info("ChangeEnemyID Refresh");
        // The first id box alone picks the portrait. An id without a row leaves the present
        // picture, and a load under way, as they are.
        if (Settings.Enemys.Find(GetSetEnemyIDs()[0]) is not { } row)
            return;
        _portrait?.Stop();
        _portrait = StartRoutine(LoadEnemyPic(row.picId));
    }

    private IEnumerator LoadEnemyPic(uint picId)
    {
        var load = Asset.LoadAllAsync<Sprite>(string.Format(null, Constants.SPRITE_HERO_SOURCE_PATH, picId));
        yield return load;
        m_EnemyPic.SetImage(load.Result?.FirstOrDefault(sprite => sprite.Name.Contains("wf-1", StringComparison.Ordinal)), isResize: false);
    }

    private void ShowBirth(MapUnitBirthPos? birth)
    {
        var shown = birth ?? new MapUnitBirthPos();
        // This order must match the boxes as they are joined below: three ids, then three chances.
        long[] numbers = [shown.uHeroID, shown.uHero2ID, shown.uHero3ID, shown.nHero1Prob, shown.nHero2Prob, shown.nHero3Prob];
        // Zero is shown as an empty box, which GetSetEnemyIDs and GetSetEnemyProbs read back as 0.
        foreach (var (input, number) in m_EnemyIDInputs.Concat(m_EnemyProbInputs).Zip(numbers))
            input.Text = number == 0 ? "" : $"{number}";
        ShowBirthFacing(birth);
    }

    private void ShowBirthFacing(MapUnitBirthPos? birth)
    {
        m_UnitDefaultMD.Show(birth?.aDefaultMD);
        // The angle controls edit the first focused cell, so they show that one, even when the
        // facing comes from another.
        ShowAngle(BirthAt(m_FocusCells.FirstOrDefault()));
    }

    private void ShowAngle(MapUnitBirthPos? birth)
    {
        m_UnitMDType.Caption = birth?.aDefaultAT switch { AngleType.Random => "隨機面向", AngleType.Custom3D => "指定3D面向", _ => "指定四面向" };
        m_UnitMDAngleInput.IsInteractable = birth?.aDefaultAT == AngleType.Custom3D;
        // The box is interactable only for a birth of type Custom3D, so birth can't be null where
        // its angle is read.
        m_UnitMDAngleInput.Text = m_UnitMDAngleInput.IsInteractable ? $"{birth!.nAngleTypeParam}" : "";
    }

    private void UpdateBirthPosData(BattleBase board)
    {
        var (players, enemies) = (0, 0);
        foreach (var birth in m_MapUnitBirthPosList)
        {
            // A point outside the grid is reported and not counted, but it stays in the list.
            if (board.GetBattleCell(birth.vPos) is not { } cell)
            {
                EngineLog.Info(m_LogPrint.Content = $"出生點格子載入錯誤 字段 : {birth} (this map has no such cell)");
            }
            else if (birth.cBirthType == BirthType.Player)
            {
                cell.SetPlayerBirth();
                players++;
            }
            else if (birth.cBirthType == BirthType.Enemy)
            {
                cell.SetEnemyBirth();
                enemies++;
            }
            else if (birth.cBirthType == BirthType.Other)
            {
                // Marked like the others, but in neither count.
                cell.SetOtherBirth();
            }
        }

        (m_PlayerCountText.Content, m_EnemyCountText.Content) = ($"{players}", $"{enemies}");
    }
}
