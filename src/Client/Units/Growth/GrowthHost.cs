using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace HeroSpace;

/// <summary>Base of the pages that show one of the player's heroes or monsters, with a tab for each way in which it can grow.</summary>
public abstract partial class GrowthHost : GameComponent
{
    /// <summary>The tab of the levels, with which everybody begins.</summary>
    private const int FirstTab = 1;

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template TabBtnPrefab = null!;
    [Wired] private Atlas TabAtlas = null!;
    [Wired] private Button LastBtn = null!;
    [Wired] private Button NextBtn = null!;
    [Wired] private GrowthRing Ring = null!;

    private readonly Dictionary<int, GrowthPage> _pages = [];
    private readonly Dictionary<int, CommonPicTabBtn> _tabs = [];
    private IReadOnlyList<BHero> _units = [];
    private int _tab = FirstTab;

    /// <summary>The unit on show, without the experience items that are chosen for it.</summary>
    protected BHero? Shown { get; private set; }

    /// <summary>Draws who it is; also for what chosen items will make of it.</summary>
    protected abstract void ShowHeader(BHero unit);

    protected virtual void OnTabOpened(int tab)
    {
    }

    /// <summary>Comes before a neighbour is shown.</summary>
    /// <param name="next">The neighbour.</param>
    /// <param name="way">1 for the next one, -1 for the one before.</param>
    protected virtual void OnStep(BHero next, int way)
    {
    }

    protected override void OnCreated()
    {
        StartLevels();
        LastBtn.Clicked = () => Step(-1);
        NextBtn.Clicked = () => Step(1);
        TabBox.OnClickTab += tab => ClickTab(tab.m_nIndex);
    }

    /// <summary>However the player leaves, what was chosen is used.</summary>
    protected override void OnDisabled()
    {
        SendChosen();
        // The answer comes while nothing is on show, and whoever returns sees the records.
        _chosen.ForgetSent();
    }

    /// <param name="picture">The number of its pictures in the atlas of tabs.</param>
    protected void AddTab(int index, uint title, int picture, GrowthPage page)
    {
        _pages[index] = page;
        var tab = _tabs[index] = TabBtnPrefab.Copy<CommonPicTabBtn>(TabBox.m_BtnGrid.Object);
        tab.Box.Size = TabBox.CellSize;
        tab.Init(Settings.GetString(title), index, TabBox);
        tab.SetMonsterPagePic(TabAtlas, $"pagebutton_icona_{picture}", $"pagebutton_iconb_{picture}");
    }

    protected void MarkTab(int index, bool canGrow) => _tabs[index].AlertObj?.Active = canGrow;

    /// <param name="units">Those to step through, in the order of the list.</param>
    /// <param name="tab">One that there is not opens the first.</param>
    protected void Open(BHero unit, IReadOnlyList<BHero> units, int tab)
    {
        SendChosen();
        _units = units;
        Show(unit);
        OpenTab(tab);
    }

    /// <summary>Shows the unit as the player's records have it now, on the tab that is open.</summary>
    protected void Redraw(BHero unit, IReadOnlyList<BHero> units)
    {
        _units = units;
        _chosen.ForgetSent();
        Show(unit);
        if (_chosen.IsEmpty)
            _pages[_tab].SetData(unit);
        else
            ShowPreview();
    }

    /// <summary>The unit on show or, if it is not among the others any more, a neighbour.</summary>
    protected BHero? FindNearest(IReadOnlyList<BHero> units) => units.FindNearest(Shown, _units, unit => unit?.Id);

    private void Show(BHero unit)
    {
        Shown = unit;
        ShowHeader(unit);
        LastBtn.Object.Active = NextBtn.Object.Active = _units.Any(other => other.Id != unit.Id);
    }

    /// <summary>Choosing the same tab again uses the items that were chosen on it.</summary>
    private void ClickTab(int tab)
    {
        SendChosen();
        Ring.HideCycle();
        PanelSlide.Of(_pages[_tab].Object).Out(() => OpenTab(tab));
    }

    private void OpenTab(int tab)
    {
        SendChosen();
        _tab = _pages.ContainsKey(tab) ? tab : FirstTab;
        TabBox.SetSelect(_tab);
        foreach (var page in _pages.Values)
            page.Object.Active = false;
        if (Shown == null)
            return;
        _pages[_tab].Open(Shown);
        Ring.ShowCycle();
        OnTabOpened(_tab);
    }

    /// <summary>Goes to a neighbour in the list, which has no end.</summary>
    private void Step(int way)
    {
        if (!_units.Any(unit => unit.Id != Shown?.Id))
            return;
        // One that the list's filter hides stands before the first.
        var place = _units.ToList().FindIndex(unit => unit.Id == Shown?.Id);
        var target = place < 0 && way < 0 ? _units.Count - 1 : (place + way + _units.Count) % _units.Count;
        SendChosen();
        OnStep(_units[target], way);
        Open(_units[target], _units, TabBox.m_nSelect);
    }
}
