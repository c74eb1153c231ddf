/*
 * Fills the panels that describe a unit. SetBottomInfo is the centre of it: it marks the unit's
 * cell, remembers the unit in m_BottomUnit and writes its values to the bottom panel, and
 * UpdateBattleWndInfo repeats this for the remembered unit when the battle reports a change.
 * SetLeftInfo fills the sheet on the left. The click handlers lead through ShowDetails to the full
 * window, and SetUpUnitPanels must have connected them before.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// What is told about a unit: in short at the bottom, at length on the left, and all of it in a window.
public sealed partial class BattleWnd
{
    private const uint ActsAloneString = 5087;

    [Wired] private SceneObject m_BottomInfo = null!;
    [Wired] private TweenPosition m_BottomInfoTweenPosiition = null!;
    [Wired] private Image m_BottomInfoBG = null!;
    [Wired] private Image m_BottomInfoBG2 = null!;
    [Wired] private UnitPortrait m_BottomInfoHeroPic = null!;
    [Wired] private Button m_BottomInfoClickRange1 = null!;
    [Wired] private Button m_BottomInfoClickRange2 = null!;
    [Wired] private Image m_BottomInfoAttrIcon = null!;
    [Wired] private Text m_BottomInfoName = null!;
    [Wired] private Text m_BottomInfoLevel = null!;
    [Wired] private Image m_BottomInfoHPBar = null!;
    [Wired] private Text m_BottomInfoHP = null!;
    [Wired] private Text m_BottomInfoShield = null!;
    [Wired] private Text m_BottomInfoRAP = null!;
    [Wired] private RapCrystals m_BottomRAPCrystal = null!;
    [Wired] private Button m_BottomInfoStatusBtn = null!;
    [Wired] private CellGroup m_BottomInfoBuffGrid = null!;
    [Wired("BottomInfoNote")] private SceneObject _bottomNote = null!;
    [Wired("BottomInfoNoteText")] private Text _bottomNoteText = null!;
    [Wired] private Button m_NextUnitBtn = null!;
    [Wired] private SceneObject m_LeftInfo = null!;
    [Wired("LeftInfo")] private UnitSheet m_LeftSheet = null!;
    [Wired] private Button m_LeftInfoBtn = null!;
    [Wired] private SceneObject m_LeftInfoAoyiSkillLock = null!;

    /// <summary>
    /// The cell that MarkOnly marked last, kept so that its mark can be taken off when the panel
    /// turns to another one. Null while none is marked.
    /// </summary>
    private BattleCell? _markedCell;

    public Atlas BattleHeroTableAtlas { get; set; } = null!;

    public Atlas IconBuffAtlas { get; set; } = null!;

    public BattleUnit? m_BottomUnit { get; set; }

    /// <summary>
    /// Read from the sheet itself, so the details that a click opens belong to the hero that is
    /// shown there.
    /// </summary>
    public BHero? m_LeftInfoHero => m_LeftSheet.Hero;

    public void SetBottomInfo(BattleUnit? unit)
    {
        // The negation applies to both battle types: in Normal and MonsterPvp the panel keeps its
        // content while the turn is not controllable. Other types are updated at any time.
        if (m_BattleType is BattleType.Normal or BattleType.MonsterPvp && !IsControllableTurn)
            return;
        if (unit?.m_BHero is not { } hero)
        {
            EngineLog.Error("SetBottomInfo with param 'unit' is null.");
            return;
        }

        var battle = m_battleBase;
        MarkOnly(battle.GetBattleCell(unit.m_Pos));
        m_BottomUnit = unit;
        // This can open the panel but not close it. In auto mode an open panel stays open and a
        // closed one stays closed.
        m_BottomInfo.Active |= !m_IsAutoMode;
        ShowLooksAtBottom(unit.UnitType, hero);
        m_BottomInfoName.Content = hero.pName;
        m_BottomInfoLevel.Content = $"{hero.Level}";
        m_BottomInfoHP.Content = $"{hero.m_HP}/{hero.TotalHPMax}";
        // The cast comes before the division to keep the fraction: 30 of 120 fills 0.25 of the
        // bar, where whole numbers would give 0.
        m_BottomInfoHPBar.FillAmount = (float)hero.m_HP / hero.TotalHPMax;
        m_BottomInfoShield.Object.Active = hero.Shield >= 1;
        m_BottomInfoShield.Content = $"{hero.Shield}";
        m_BottomInfoRAP.Content = $"{hero.m_RAP}/{hero.TotalMaxRAP}";
        m_BottomRAPCrystal.Show(hero.m_RAP);
        // The filter lets through just those buffs that have XmlData and are meant to be shown,
        // which is what makes XmlData! valid in the icon's callback. That callback also tells the
        // icon whether the buff's DurTime is exactly 1.
        m_BottomInfoBuffGrid.Show<BuffIcon, BBuff>(
            [.. hero.GetAliveBuffS().Where(buff => buff.XmlData is { IsBattleShow: true })], (icon, buff) => icon.Show(IconBuffAtlas[buff.XmlData!.Icon], buff.DurTime == 1));
        // The note appears for a unit of the player's side that the player doesn't command, and
        // just while the turn is controllable.
        _bottomNote.Active = IsControllableTurn && unit.UnitType == UnitType.Player && !IsCommanded(unit);
        _bottomNoteText.Content = Settings.GetString(ActsAloneString);
        battle.ResetAllCellFocus();
        // The button is worth showing if the side has a further unit to go to. With the shown unit
        // alone in the list it is hidden. For other sides it stays as it was.
        if (unit.UnitType is UnitType.Player or UnitType.Enemy)
            m_NextUnitBtn.Object.Active = NextUnits(unit.UnitType).Any(other => other != unit);
    }

    public void UpdateBattleWndInfo()
    {
        if (m_BottomUnit != null)
            SetBottomInfo(m_BottomUnit);
    }

    /// <summary>
    /// The unit is stored before SetBottomInfo runs. If that returns early because the turn is not
    /// controllable, the next UpdateBattleWndInfo that gets through still shows this unit.
    /// </summary>
    public void SetRightUnitFromBase(BattleUnit unit) => SetBottomInfo(m_BottomUnit = unit);

    /// <summary>The crystals that a walk will cost begin to blink.</summary>
    public IEnumerator UpdateBottomRAPCtrstal(int nRemainRAP)
    {
        // The limit is first set beyond any real number of crystals and a moment later to what the
        // walk leaves over, so the blinking starts anew for a changed goal.
        m_BottomRAPCrystal.BlinkFrom(int.MaxValue);
        yield return Wait.Seconds(0.1f);
        m_BottomRAPCrystal.BlinkFrom(nRemainRAP);
    }

    public void SetLeftInfo(BHero hero)
    {
        m_LeftInfo.Active = true;
        m_LeftSheet.Show(hero);
    }

    public void onClickBottomDetailBtn()
    {
        // The hero comes from the board's focused unit, not from m_BottomUnit. Without a focused
        // unit ShowDetails gets null and opens nothing.
        if (!m_bIsAniming)
            ShowDetails(m_battleBase.m_NowFocusUnit?.m_BHero, UnitInfoWnd.PageType.Info, true);
    }

    public void onClickBottomStatusBtn()
    {
        // The status page needs at least one living buff; without any the click does nothing.
        if (!m_bIsAniming && m_battleBase.m_NowFocusUnit?.m_BHero is { } hero && hero.GetAliveBuffS().Any())
            ShowDetails(hero, UnitInfoWnd.PageType.Status, true);
    }

    public void onClickLeftInfo() => ShowDetails(m_LeftInfoHero, UnitInfoWnd.PageType.Info, false);

    private static void ShowDetails(BHero? hero, UnitInfoWnd.PageType page, bool showTabBox)
    {
        // Null and heroes whose bExist is false are turned away here, so callers may pass on
        // whatever they have.
        if (hero is { bExist: true })
            WindowHost.Open<UnitInfoWnd>()?.SetData(hero, page, showTabBox);
    }

    private void SetUpUnitPanels()
    {
        m_BottomInfoClickRange1.Clicked = m_BottomInfoClickRange2.Clicked = onClickBottomDetailBtn;
        m_BottomInfoStatusBtn.Clicked = onClickBottomStatusBtn;
        m_NextUnitBtn.Clicked = onClickNextUnit;
        m_LeftInfoBtn.Clicked = onClickLeftInfo;
        m_LeftInfoAoyiSkillLock.Active = false;
    }

    /// <summary>Where the unit of the panel stands. Choosing somebody clears the board of all markers, also if it is the same one again.</summary>
    private void MarkOnly(BattleCell? cell)
    {
        // The old mark goes off only if the cell changes, and the new one goes on only if it isn't
        // lit yet. From cell A to B: A goes dark, B lights up and is remembered. A null cell just
        // removes the old mark.
        if (_markedCell != cell)
            _markedCell?.ShowFocusCell(false);
        if (cell is { IsFocusedWhite: false })
            cell.ShowFocusCell(true);
        _markedCell = cell;
    }

    private void ShowLooksAtBottom(UnitType side, BHero hero)
    {
        // Whoever is not on the player's side gets the second set of backgrounds and a framed
        // portrait.
        var isOwn = side == UnitType.Player;
        m_BottomInfoBG.Sprite = BattleHeroTableAtlas[isOwn ? "BattleHeroInfoTableBG1" : "BattleHeroInfoTableBG2"];
        m_BottomInfoBG2.Sprite = BattleHeroTableAtlas[isOwn ? "BattleBtnSkBg" : "BattleBtnSkBg2"];
        m_BottomInfoHeroPic.Show(hero, isFramed: !isOwn);
        m_BottomInfoAttrIcon.ShowAttrPic(hero.Element, m_LeftSheet.ElementAtlas);
        // A boss is tested among enemies alone. An ordinary enemy fails that condition and falls
        // to the last case, together with the remaining sides.
        m_BottomInfoHPBar.Sprite = BattleHeroTableAtlas[side switch
        {
            UnitType.Enemy when hero.IsBoss => "BattleHeroTableHP6",
            UnitType.Player => hero.bIsCanControl ? "BattleHeroTableHP4" : "BattleHeroTableHP5",
            _ => "BattleHeroTableHP3",
        }];
    }
}
