/*
 * Holds the sort key, the direction and the element filter of the lists, and applies them.
 * SetUpPartyOrder loads the stored values and wires the buttons. A click goes through Reorder,
 * which stores the new values by KeepOrder and then starts UpdateEditPartyObj; that in turn calls
 * ShowPartyOrder for the buttons and SortParty for the lists. Both read only the three fields, so
 * these must be set beforehand.
 */
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using static Vyr.Ui.SortExtensions;

namespace BattleSpace;

// The order and the filter of the party's lists. The arena keeps its own.
public sealed partial class BattleWnd
{
    /// <summary>This group of the tutorial points at places in the lists.</summary>
    private const int TutorialStepWithPlainOrder = 7;

    private readonly List<ElementFilterBtn> m_ElementFilterBtns = [];

    [Wired] private Button m_SortBtn = null!;
    [Wired] private Button m_PowerUpDownBtn = null!;
    [Wired] private SceneObject m_PowerUpDownArrow = null!;
    [Wired] private SceneObject ElementFilterGrid = null!;
    [Wired] private Template ElementFilterBtnPrefab = null!;

    private EditPartySort m_SortType = EditPartySort.Power;
    private PowerUpDown m_PowerUpDown = PowerUpDown.PowerDown;
    private HeroElement _elementFilter;

    /// <summary>
    /// The character's id is part of the key, so two characters on one device do not share an
    /// order.
    /// </summary>
    private static string ArenaSortTypeKey => $"{Character.Id}PvpEditPartyHeroSortType";

    private static string ArenaSortUpKey => $"{Character.Id}PvpEditPartyHeroSortUp";

    private static string ArenaElementKey => $"{Character.Id}PvpEditPartyElementFilter";

    /// <summary>
    /// The names of the keys lie in a row from 5701 in the order of the enum: the key with value 2
    /// reads string 5703. A new key needs its string at the matching place.
    /// </summary>
    public string GetSortStr() => Settings.Strings.GetString(5701u + (uint)m_SortType);

    /// <summary>
    /// A click on the selected element does nothing, so it does not lift the filter. IsSelect is
    /// kept up to date by ShowPartyOrder.
    /// </summary>
    public void onClickElementFilterBtn(ElementFilterBtn? button)
    {
        if (button is { IsSelect: false })
            Reorder(m_SortType, m_PowerUpDown, button.Element);
    }

    private void SetUpPartyOrder()
    {
        // Outside the arena the order comes from the common settings, or is 1, 1, 0 while there
        // are none. A stored element that the enum does not know becomes the default one.
        var (key, direction, element) =
            IsArena ? (Preferences.GetInt(ArenaSortTypeKey, 1), Preferences.GetInt(ArenaSortUpKey, 1), Preferences.GetInt(ArenaElementKey))
            : playerSetting.CommonSetting is { } kept ? (kept.EditPartyHeroSortType, kept.EditPartyHeroSortUp, kept.EditPartyElementFilter)
            : (1, 1, 0);
        (m_SortType, m_PowerUpDown, _elementFilter) = ((EditPartySort)key, (PowerUpDown)direction, Enum.IsDefined((HeroElement)element) ? (HeroElement)element : default);
        // TStep is the step before, so this holds at 6. KeepOrder also stores the plain order,
        // which therefore outlasts the tutorial; the element filter stays as it was.
        if (Character.TStep + 1 == TutorialStepWithPlainOrder && TutorialStepWithPlainOrder < TutorialSetting.LastTutorialGroup)
            KeepOrder(EditPartySort.Power, PowerUpDown.PowerDown, _elementFilter);

        foreach (var offered in HeroElements.Values)
        {
            var button = ElementFilterBtnPrefab.Copy<ElementFilterBtn>(ElementFilterGrid);
            button.SetData(offered);
            button.OnClick += onClickElementFilterBtn;
            m_ElementFilterBtns.Add(button);
        }
        // The arena has one more stretch of keys to step through, up to PvpBonus; elsewhere the
        // round ends at Attr.
        var lastKey = IsArena ? EditPartySort.PvpBonus : EditPartySort.Attr;
        // Steps by adding one, so the keys must have consecutive values. From the last key, or
        // from a stored one beyond it, it goes back to ID.
        m_SortBtn.Clicked = () => Reorder(m_SortType < lastKey ? m_SortType + 1 : EditPartySort.ID, m_PowerUpDown, _elementFilter);
        m_PowerUpDownBtn.Clicked = () => Reorder(m_SortType, m_PowerUpDown == PowerUpDown.PowerUp ? PowerUpDown.PowerDown : PowerUpDown.PowerUp, _elementFilter);
    }

    private void Reorder(EditPartySort key, PowerUpDown direction, HeroElement element)
    {
        // While the window is busy the click is dropped entirely: nothing is stored that the lists
        // do not show.
        if (m_bIsAniming)
            return;
        // Comes before the refresh, which reads the order from the fields.
        KeepOrder(key, direction, element);
        StartRoutine(Undisturbed(UpdateEditPartyObj(null)));
    }

    private void KeepOrder(EditPartySort key, PowerUpDown direction, HeroElement element)
    {
        (m_SortType, m_PowerUpDown, _elementFilter) = (key, direction, element);
        // Without common settings the order lives in the fields alone and lasts as long as the
        // window.
        if (IsArena)
        {
            Preferences.Set(ArenaSortTypeKey, (int)key);
            Preferences.Set(ArenaSortUpKey, (int)direction);
            Preferences.Set(ArenaElementKey, (int)element);
        }
        else if (playerSetting.CommonSetting is { } kept)
        {
            (kept.EditPartyHeroSortType, kept.EditPartyHeroSortUp, kept.EditPartyElementFilter) = ((int)key, (int)direction, (int)element);
        }
    }

    private void ShowPartyOrder()
    {
        var isAscending = m_PowerUpDown == PowerUpDown.PowerUp;
        m_SortBtn.Caption = GetSortStr();
        m_PowerUpDownBtn.Caption = Settings.Strings.GetString(isAscending ? 1541u : 1542u);
        // The same arrow serves both directions and is mirrored for the ascending one.
        m_PowerUpDownArrow.LocalScale = new Vector3(isAscending ? -1 : 1, 1, 1);
        foreach (var button in m_ElementFilterBtns)
            button.IsSelect = button.Element == _elementFilter;
    }

    private void SortParty()
    {
        var isAscending = m_PowerUpDown == PowerUpDown.PowerUp;
        // The sort gets a copy, so EditHeros keeps its order and all its members. PickParty needs
        // them to fill up with heroes whom the filter hides.
        SortEditPartyHero(m_BattleType, [.. EditHeros], EditHeros.FindAll(HasFought), SortHeros, m_SortType, isAscending, _elementFilter, Settings);
        SortEditPartyMonster(
            m_BattleType, [.. EditMonsters], [.. EditPartyObj.GetBonusMonsterIds()], EditMonsters.FindAll(HasFought), SortMonsters, m_SortType, isAscending, _elementFilter, Settings);

        bool HasFought(BHero member) => EditPartyObj.HasFought(m_BattleType, member);
    }
}
