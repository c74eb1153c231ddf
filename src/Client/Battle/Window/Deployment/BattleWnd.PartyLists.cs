/*
 * Fills the two lists of the deployment and swaps them on screen. SetUpPartyLists gathers the
 * candidates once and hooks up the slots' pointer events. From then on UpdateEditPartyObj sorts
 * them anew, fills the slots and lets UpdateEditHero compare these with the board. SwitchListAni
 * exchanges the places of the lists without touching their contents, while ShowOnlyMonsterList
 * does away with the heroes' list altogether.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// Who the two lists offer, and which of them lies in front.
public sealed partial class BattleWnd
{
    /// <summary>The enemies that the stage lends. They lead the monsters' list.</summary>
    private readonly List<BHero> _helpers = [];

    [Wired] private PartyList HeroList = null!;
    [Wired] private PartyList MonsterList = null!;
    [Wired] private Button m_ChangeBtn = null!;
    [Wired] private SceneObject m_ChangeBtnBlock = null!;
    [Wired] private Text ChangeCaption = null!;
    [Wired] private TweenRotation m_ChangeTwnRot = null!;

    /// <summary>
    /// Flipped at the start of a switch, so it already names the coming front list while the old
    /// one is still seen there.
    /// </summary>
    private bool _areMonstersInFront;

    // All who can be offered; those whom the filter leaves, in their order; and the slots.
    public List<BHero> EditHeros { get; } = [];
    /// <summary>
    /// Holds the player's own monsters only. Those lent by the stage stay in _helpers, so neither
    /// the sorting nor the filter touches them.
    /// </summary>
    public List<BHero> EditMonsters { get; } = [];
    public List<BHero> SortHeros { get; } = [];
    public List<BHero> SortMonsters { get; } = [];
    public IReadOnlyList<EditPartyObj> EditHeroObjs => HeroList.Slots;
    public IReadOnlyList<EditPartyObj> EditMonsterObjs => MonsterList.Slots;

    /// <summary>The lists are trading places.</summary>
    public bool IsOnSwitch { get; private set; }

    private IEnumerable<EditPartyObj> PartySlots => EditHeroObjs.Concat(EditMonsterObjs);

    /// <summary>
    /// An unfinished slot in the covered list counts as well.
    /// </summary>
    private bool IsEditPartyLoading => PartySlots.Any(slot => !slot.IsLoadFinish);

    public IEnumerator UpdateEditPartyObj(Action? onEnd)
    {
        m_EditPartyArea.Active = true;
        ShowPartyOrder();
        // The choice goes before the slots are refilled: TryPlace reads the member from the chosen
        // slot, so a slot with new contents would place somebody else.
        DropChoice();
        SortParty();
        if (!IsArena)
            HeroList.Show(SortHeros, FillSlot, isPadded: true);
        MonsterList.Show([.. _helpers, .. SortMonsters], (EditPartyObj slot, BHero member) => FillSlot(slot, member), isPadded: !IsDungeonStage);
        // Comes after both Show calls, because the ticks go by the member that each slot holds
        // now.
        UpdateEditHero();
        yield return Wait.EndOfFrame;
        onEnd?.Invoke();
    }

    /// <summary>Ticks off in the lists who stands on the board.</summary>
    public void UpdateEditHero()
    {
        // The tick is read from the board each time and not carried along, so this must run after
        // every change of the party.
        foreach (var slot in PartySlots)
            slot.IsLaunch = m_battleBase.GetPlayerBirthCellByBHero(slot.Hero) != null;
    }

    public IEnumerator SwitchListAni()
    {
        // A click during a running switch is dropped. Otherwise the places read below would be
        // those of lists halfway along.
        if (IsOnSwitch)
            yield break;
        IsOnSwitch = true;
        _areMonstersInFront = !_areMonstersInFront;
        var (rising, sinking) = _areMonstersInFront ? (MonsterList, HeroList) : (HeroList, MonsterList);
        // Both places are read before either list moves, since each is the other's goal.
        var (upper, lower) = (sinking.Object.LocalPosition, rising.Object.LocalPosition);
        rising.MoveTo(upper);
        sinking.MoveTo(lower);
        (m_ChangeTwnRot.from, m_ChangeTwnRot.to) = (m_ChangeTwnRot.to, m_ChangeTwnRot.to + new Vector3(0, 0, 180));
        // The turn begins where the last one ended and goes 180 degrees on: after a turn from 0 to
        // 180 comes one from 180 to 360.
        m_ChangeTwnRot.ResetToPlay();
        // The front changes at half time, when the lists pass each other, and not at either end of
        // the move.
        var half = Wait.Seconds(PartyList.SwitchTime / 2);
        yield return half;
        rising.ShowInFront(true);
        sinking.ShowInFront(false);
        // The button names the list that now lies behind, which is where the next click leads.
        ChangeCaption.Content = sinking.Title;
        yield return half;
        rising.Uncover();
        IsOnSwitch = false;
    }

    /// <summary>
    /// To be called once, as it appends to the lists and a second call would double their members.
    /// </summary>
    private void SetUpPartyLists()
    {
        // Set before the lists are first filled, so that no slot is made without its handlers.
        HeroList.SlotMade = MonsterList.SlotMade = slot =>
        {
            slot.OnDraging += DragingOnEditPartyObj;
            slot.OnDrag += DragOnEditPartyObj;
            slot.OnClickEditPartyObj += ClickOnEditPartyObj;
        };
        m_ChangeBtn.Clicked = () => StartRoutine(SwitchListAni());
        MonsterList.ShowInFront(false);
        ChangeCaption.Content = MonsterList.Title;
        HeroList.Uncover();

        // The heroes come first, because the helpers further down are checked against EditHeros.
        if (!IsArena)
            EditHeros.AddRange(Service<HeroManager>().GetAll().OrderBy(record => record.SettingId).Select(OwnedHeroes.Build).Where(IsFit));
        if (!IsDungeonStage)
        {
            EditMonsters.AddRange(Service<MonsterManager>().GetAll().Where(record => record.CanShow()).OrderBy(record => record.SettingId)
                .Select(record => new BHero(Settings, record, false)).Where(IsFit));
        }
        // Who has joined the player by now does not come a second time.
        _helpers.AddRange(m_StageSetting.helping_hero.Select(id => Settings.Enemys.Find(id))
            .Where(row => row != null && !EditHeros.Exists(hero => hero.uPicID == row.picId)).Select(row => new BHero(Settings, row)).Where(IsFit));

        // Without a record a member is fit. With one, HpLost of 99 still passes and 100 does not.
        bool IsFit(BHero member) => member.bExist && GetUnitDungeonData(member) is not { HpLost: > 99 };
    }

    private void FillSlot(EditPartyObj slot, BHero member)
    {
        slot.SetData(m_BattleType, member, member.dataType == BHero.DataType.Enemy);
        slot.IsLock = IsLocked(member);
        if (GetUnitDungeonData(member) is { } record)
            slot.ShowCarried(record);
    }

    private void ShowOnlyMonsterList()
    {
        // Takes over the heroes' place at once, without the animation. It has to run while the
        // heroes' list still lies in front.
        MonsterList.Object.LocalPosition = HeroList.Object.LocalPosition;
        MonsterList.ShowInFront(_areMonstersInFront = true);
        MonsterList.Uncover();
        HeroList.Object.Active = false;
    }
}
