/*
 * Lets the player pick one owned hero and hands it to the callback given to Open. UpdatePage
 * builds the sorted and filtered rows, and a click on a row goes to Select, which stores the hero,
 * switches the OK button and redraws the marks. The order is taken from the player's settings and
 * saved there when changed, after which the rows are built again. OK closes the window and then
 * calls the callback.
 */
using Assets.Modules.Battle;
using Assets.Modules.Setting;
using GameCore.HerosGameCore;
using HeroSpace;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>The player's heroes, to pick the one whose fragments to ask for. Its order is that of all lists of heroes.</summary>
[Window("GUI/Guild/GuildRequesSelecttHeroWnd")]
public sealed class GuildRequesSelecttHeroWnd : Popup
{
    [Wired] private ListView Scroller = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private SceneObject PowerUpDownArrow = null!;
    [Wired] private SceneObject FilterMark = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private Button CloseBtn = null!;

    private readonly CommonSettingInfo? _options = Service<PlayerSetting>().CommonSetting;
    private List<OrderSetData> m_OrderSetDataList = [];
    private BHero? m_OnSelectedBHero;

    public Action<BHero>? onSelectHero { get; set; }

    public static void Open(Action<BHero> selected)
    {
        if (WindowHost.Open<GuildRequesSelecttHeroWnd>() is not { } window)
            return;
        window.onSelectHero = selected;
        window.UpdatePage();
    }

    public void UpdatePage()
    {
        // Keyed by hero id, which has to be unique among the owned heroes, as ToDictionary throws
        // on a duplicate.
        var owned = OwnedHeroes.GetAll().ToDictionary(hero => hero.uHeroID);
        List<HeroSetting> rows = [.. Settings.Heros.Where(row => owned.ContainsKey(row.Id))];
        // The result is taken from the rows list itself, so this has to run before the rows are
        // counted and shown.
        SortExtensions.SortHero(rows, owned.Values, m_OrderSetDataList, Settings);
        SortBtn.Caption = SortExtensions.GetHeroSortStr(m_OrderSetDataList, Settings);
        FilterMark.Active = SortExtensions.IsFiltered(m_OrderSetDataList);
        PowerUpDownArrow.LocalScale = new(SortExtensions.IsAscending(m_OrderSetDataList) ? -1 : 1, 1, 1);
        Scroller.Show<GuildRequestHeroObj>(rows.Count, (slot, i) =>
        {
            // The mark is worked out when a row is filled, which is why Select has to refresh the
            // list after changing the choice.
            slot.SetData(rows[i], owned[rows[i].Id].nStar, isSelected: rows[i].Id == m_OnSelectedBHero?.uHeroID);
            slot.OnClickHeroListObj = () => Select(owned[rows[i].Id]);
        });
        // A filter may have hidden the one who was chosen.
        Select(rows.Exists(row => row.Id == m_OnSelectedBHero?.uHeroID) ? m_OnSelectedBHero : null);
    }

    protected override void OnCreated()
    {
        // A copy, so the window has a list of its own until the player confirms another order.
        // Missing settings give an empty list.
        m_OrderSetDataList = [.. _options?.HeroOrderSetDatas ?? []];
        CancelBtn.Clicked = CloseBtn.Clicked = Close;
        SortBtn.Clicked = () => StartRoutine(OrderSet.Create(WindowHost.Popups, OrderSet.ForType.Hero, m_OrderSetDataList, choices =>
        {
            m_OrderSetDataList = choices;
            _options?.HeroOrderSetDatas = choices;
            UpdatePage();
        }));
        OKBtn.Clicked = () =>
        {
            Close();
            // The hero can't be null here as long as the button is clickable only with a choice,
            // which Select sees to.
            onSelectHero?.Invoke(m_OnSelectedBHero!);
        };
    }

    private void Select(BHero? hero)
    {
        // Null means that nobody is chosen, which also locks the OK button.
        m_OnSelectedBHero = hero;
        OKBtn.IsInteractable = hero != null;
        Scroller.Refresh();
    }
}
