/*
 * Opens the deployment and fills the board with a first party. SetUpDeployment and
 * ConnectDeployment prepare the controls and the drag events. OnPrepareToSetPlayerUnitEnd then
 * places members from the saved arena party or from the remembered one, and has a party picked if
 * the board is still empty and the setting asks for it. The rest decides who may fight and
 * switches between the panels and the request to choose a place.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// How the deployment opens, and who stands on the board then.
public sealed partial class BattleWnd
{
    /// <summary>Earlier groups of the tutorial bring parties of their own.</summary>
    private const int FirstStepWithMemory = 4;

    [Wired] private SceneObject m_EditPartyArea = null!;
    [Wired] private SceneObject m_EditPartyBG = null!;
    [Wired] private TweenPosition m_EditPartyRightTwnP = null!;
    [Wired] private TweenAlpha m_EditPartyInfoTwnA = null!;
    [Wired] private Button m_AutoSetPartyBtn = null!;
    [Wired] private Button m_LaunchBtn = null!;
    [Wired] private SceneObject m_FakeTacticsArea = null!;
    [Wired] private Image m_FakeTacticsBar = null!;

    /// <summary>
    /// The arena party as it was right after it was restored. The way back compares it with the
    /// present one to find unsaved changes.
    /// </summary>
    private (BHero Member, GridPos Place, int Turn)[] _savedArenaParty = [];

    /// <summary>
    /// An arena party consists of monsters alone, so no remembered hero gets a place there.
    /// </summary>
    private int HeroAllowance => IsArena ? 0 : m_battleBase.MaxHeroCount;

    private bool IsDungeonStage => m_StageSetting.StageType == StageType.Dungeon;

    private bool IsEditingDefence => m_BattleType == BattleType.EditMonsterPvpDefParty;

    /// <summary>Who is placed, in the order of the birth cells.</summary>
    private List<BHero> Party => [.. m_battleBase.PlayerBirthUnits.Select(unit => unit.m_BHero!)];

    public void ShowWnd_Init()
    {
        EditPartyRightTweenPosAnim(true);
        EditPartyInfoTweenAlpha(true);
    }

    /// <summary>Shows the deployment's panels, or a request to choose a place in their stead.</summary>
    public void ShowEditPartyAndHideSelectDirectTip(bool bOpen)
    {
        // A call during a running animation is dropped, not queued.
        if (!m_bIsAniming)
            StartRoutine(ShowEditPartyAndHideSelectDirectTipAnim(bOpen));
    }

    /// <summary>What the member brings from earlier floors; none outside a dungeon.</summary>
    public DungeonData? GetUnitDungeonData(BHero hero) => !IsDungeonStage
        ? null
        : Array.Find(BattleManager.DungeonDatas, data => data != null && (hero.dataType, (DungeonData.UnitType)data.Type) switch
        {
            (BHero.DataType.Hero, DungeonData.UnitType.Hero) or (BHero.DataType.Monster, DungeonData.UnitType.Monster) => data.UnitId == hero.Id,
            (BHero.DataType.Enemy, DungeonData.UnitType.Enemy) => data.EnemyId == hero.uHeroID,
            _ => false,
        }) ?? new DungeonData();

    private void SetUpDeployment()
    {
        m_LaunchBtn.Caption = Settings.Strings.GetString(IsEditingDefence ? 1569u : 5005u);
        m_LaunchBtn.Clicked = onClickLaunchBtn;
        m_AutoSetPartyBtn.Clicked = onClickAutoSetPartyBtn;
        DragImageHeroAni.IsShowShadow = false;
        SetUpPartyLists();
        SetUpPartyOrder();
        SetUpActionOrder();
    }

    /// <summary>
    /// These handlers are added to those of ConnectCommands. Connecting the same battle twice would
    /// answer each drag twice.
    /// </summary>
    private void ConnectDeployment(BattleBase battle)
    {
        battle.OnBattleUnitDraging += BattleUnitDraging;
        battle.OnBattleUnitDragEnd += BattleUnitDragEnd;
        battle.OnBattleUnitClickForPrepare += BattleUnitClick;
        battle.OnClickLowerBox += DropChoice;
    }

    private void AddDefaultReinforce() =>
        m_battleBase.StartOpeningReinforcements(m_AllBattleEventList.Where(due => due.cEventType == BattleEventPos.EventType.Player_Reinforce));

    private void OnPrepareToSetPlayerUnitEnd()
    {
        if (IsArena)
            ShowOnlyMonsterList();
        m_ChangeBtn.Object.Active = !IsArena && !IsDungeonStage;
        ShowWnd_Init();
        MenuBarPosAnim(true);
        if (IsArena)
        {
            RestoreArenaParty(IsEditingDefence ? BattleManager.EditMonsterPvpPlayerData?.DefPartyDatas : BattleManager.AtkerMonsterPvpPlayerData?.AtkPartyDatas);
            // Taken after the restoring and before the player can change anything. Taken earlier,
            // it would make an untouched defence look edited.
            _savedArenaParty = ArenaParty;
        }
        // A defence is restored from its saved data alone, and the memory stays out of it.
        if (!IsEditingDefence && NowTutorialStep >= FirstStepWithMemory)
            RestoreRememberedParty();
        // The automatic choice is the last resort: if the steps above placed even one member, it
        // is left out.
        if (AutoSetParty && !IsTutorialBattle && Party.Count == 0)
        {
            PickParty(isShown: false);
            // The party was picked straight onto the board, so the slots take their order from
            // there.
            UpdateEditActionArea();
        }
        m_battleBase.SetAllBirthMD();
        UpdateEditHero();
        UpdateEditInfoArea();
    }

    /// <summary>Who chooses somebody, or presses the eye, gets to see the party's side again. True if it was out of sight.</summary>
    private bool FindAgain(IEnumerable<BattleCell> cells)
    {
        // Asked before the camera moves, because the caller wants to know how it was at the time
        // of the click.
        var isLost = !m_battleBase.IsInTheOpen(cells);
        if (isLost)
            m_battleBase.CameraToBothSides();
        return isLost;
    }

    private void RestoreArenaParty(MonsterPvpPartyData[]? saved)
    {
        // No saved party counts as an empty one. Entries whose monster is no longer found are
        // dropped before the limit is applied, so they use up no place.
        var owned = (saved ?? [])
            .Select(entry => (Entry: entry, Monster: EditMonsters.Find(monster => monster.Id == entry.MonsterId)))
            .Where(place => place.Monster != null).Take(m_battleBase.MaxMonsterCount).ToList();
        // Units of a defence start with order 0, while an attack passes on the saved order. The
        // slots are filled for both below.
        foreach (var (entry, monster) in owned)
            m_battleBase.SetPlayerUnit(m_battleBase.GetBattleCell(entry.PosX, entry.PosY), monster, IsEditingDefence ? 0 : entry.ActionOrder);
        // Intersect keeps the saved sequence but leaves out whoever didn't get onto the board.
        // Saved turns 1, 2, 3 without the second monster become 1 and 2.
        ShowActionOrder(owned.OrderBy(place => place.Entry.ActionOrder).Select(place => place.Monster!).Intersect(Party));
    }

    private void RestoreRememberedParty()
    {
        // Take counts after the filtering in Known, so a locked or missing hero doesn't cost a
        // place.
        var heroes = Known(PartyMemory.GetPlayerPrefDataPlayer(m_StageSetting), EditHeros).Take(HeroAllowance);
        var monsters = Known(PartyMemory.GetPlayerPrefDataMonster(m_StageSetting), EditMonsters).Take(m_battleBase.MaxMonsterCount);
        // Heroes fill the first cells and monsters the following ones. Zip ends with the shorter
        // side: with 3 cells, 2 heroes and 2 monsters, the last monster is left out. ToList
        // completes the choice before the first placement changes the board.
        foreach (var (cell, member) in m_battleBase.m_PlayerCells.Zip(heroes.Concat(monsters)).ToList())
            m_battleBase.SetPlayerUnit(cell, member, 0, GetUnitDungeonData(member));

        // Ids that can't be read or belong to nobody owned become null and are dropped by OfType.
        // Who is already placed is skipped, so nobody is placed twice.
        IEnumerable<BHero> Known(string[] ids, List<BHero> owned) =>
            ids.Select(text => Guid.TryParse(text, out var id) ? owned.Find(member => member.Id == id) : null).OfType<BHero>().Except(Party).Where(MayFight);
    }

    /// <summary>
    /// A lock is set for the kind of hero, by uHeroID, and not for a single member by Id. Monsters
    /// can't be locked.
    /// </summary>
    private bool IsLocked(BHero member) => member.dataType == BHero.DataType.Hero && m_StageSetting.uLockHeros.Contains(member.uHeroID);

    /// <summary>
    /// Used when a party is restored, and also at the launch to find members who could still join.
    /// </summary>
    private bool MayFight(BHero member) => !IsLocked(member) && !EditPartyObj.HasFought(m_BattleType, member);

    private IEnumerator ShowEditPartyAndHideSelectDirectTipAnim(bool bOpen)
    {
        var half = Wait.Seconds(SlideTime / 2);
        if (bOpen)
        {
            // The wait is needed only if the request really fades out; otherwise the panels come
            // at once.
            if (BottomTipAlertTweenAlpha(false))
                yield return half;
            ShowWnd_Init();
            yield break;
        }
        EditPartyInfoTweenAlpha(false);
        EditPartyRightTweenPosAnim(false);
        yield return half;
        // The new text is set while the panels are already gone and before the fade begins, so the
        // request appears with its final words.
        SetBottomTipAlert(false, Settings.Strings.GetString(5047), -1, -1);
        BottomTipAlertTweenAlpha(true);
    }
}
