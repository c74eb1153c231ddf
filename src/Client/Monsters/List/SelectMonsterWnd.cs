using Assets.Modules.Battle;
using Assets.Modules.Setting;
using GameCore;
using Vyr.Engine;
using static Vyr.Ui.OrderSetListBtns;

namespace MonsterSpace;

/// <summary>The list of the player's monsters. It sends nothing: its owner says what a click and the way back do.</summary>
[Window("GUI/Monster/SelectMonsterWnd", Stacks = true)]
public sealed partial class SelectMonsterWnd : SlidingWindow
{
    private const uint TitleString = 2326;
    private const uint FirstOrderString = 2702;
    private const uint OrderString = 2721;

    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject Nobody = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private SceneObject FilterMark = null!;
    [Wired] private SceneObject PowerUpDownArrow = null!;
    [Wired] private Button MonsterIllustratedBookBtn = null!;
    [Wired] private TweenPosition ViewTwnP = null!;

    private List<BHero> m_AllMonsters = [];

    /// <summary>Who may be listed. It outlasts sorting, so that nobody is offered later who was kept back at first.</summary>
    private Func<BHero, bool> _isOffered = _ => true;

    private bool pin;

    public Action<BHero>? OnLongPressMonsterObj { get; set; }

    /// <summary>Those that are listed, in their order.</summary>
    public IReadOnlyList<BHero> AllMonsters => m_AllMonsters;

    protected override string BarTitle => Settings.GetString(m_Mode == Mode.Selection ? ReleaseTitleString : TitleString);

    protected override UITweener[] Slides => [ViewTwnP];

    private void Offer(Func<BHero, bool> isOffered) => _isOffered = isOffered;

    /// <summary>Fills the list from its top.</summary>
    /// <param name="pinFirst">The first of the selection comes before all others.</param>
    public void UpdatePage(bool excludeLock = false, bool pinFirst = false, IReadOnlyCollection<Guid>? excludeGIDs = null)
    {
        _isOffered = monster => !(excludeLock && monster.IsLocked()) && excludeGIDs?.Contains(monster.Id) != true;
        pin = pinFirst;
        Fill(fromTop: true);
    }

    /// <summary>Reads the records again, and stays where the player has scrolled to.</summary>
    public void Refresh() => Fill(fromTop: false);

    /// <summary>Moves the list to a monster who may stand elsewhere now.</summary>
    public void Reveal(Guid? monster) => Scroller.Reveal(m_AllMonsters.FindIndex(listed => listed.Id == monster));

    /// <summary>The book of monsters takes the place of the list until the player comes back.</summary>
    public void OpenBook()
    {
        if (IsLeaving || WindowHost.Open<IllustratedBookMonsterWnd>(Object) is not { } book)
            return;
        ViewTwnP.Object.Active = false;
        book.BackAction = () => ViewTwnP.Object.Active = true;
    }

    public override void Close()
    {
        if (m_Mode == Mode.Selection)
            SetNormalMode();
        else if (OnClickReturn != null)
            OnClickReturn();
        else
            Leave(base.Close);
    }

    protected override void OnCreated()
    {
        SortBtn.Clicked = () => StartRoutine(OrderSet.Create(WindowHost.Popups, OrderSet.ForType.Monster, OwnedMonsters.Order, choices =>
        {
            OwnedMonsters.Order = choices;
            this.OrNone()?.Fill(fromTop: true);
        }));
        MonsterIllustratedBookBtn.Clicked = OpenBook;
        StartModes();
    }

    private static byte Chosen(ShowType about) => OwnedMonsters.Order.FindLast(choice => choice.cShowType == (byte)about)?.cValue ?? 0;

    private void Fill(bool fromTop)
    {
        var offered = OwnedMonsters.GetAll().Where(_isOffered).ToList();
        m_AllMonsters = OwnedMonsters.Arrange(offered);
        KeepSelectable();
        if (pin && OnSelectLists is [var first, ..])
            m_AllMonsters = [.. m_AllMonsters.OrderBy(monster => monster.Id != first.Id)];

        var (key, isAscending) = (Chosen(ShowType.MonsterOrder), Chosen(ShowType.OrderSc) != 0);
        FilterMark.Active = SortExtensions.IsFiltered(OwnedMonsters.Order);
        SortBtn.Caption = Settings.Strings.Format(OrderString, Settings.GetString(FirstOrderString + key), Settings.GetString(isAscending ? 26u : 27u));
        PowerUpDownArrow.LocalScale = new(1, isAscending ? -1 : 1, 1);
        Nobody.Active = m_AllMonsters.Count == 0;
        Scroller.Refresh<SelectMonsterObj>(m_AllMonsters.Count, (cell, i) =>
        {
            var monster = m_AllMonsters[i];
            cell.OnClickMonsterObj = () => ClickOnMonsterObj(monster);
            cell.OnLongPressMonsterObj = () => OnLongPressMonsterObj?.Invoke(monster);
            cell.SetData(monster, (OrderType)key, m_Mode, OnSelectLists.FindIndex(chosen => chosen.Id == monster.Id) + 1);
        });
        if (fromTop)
            Scroller.Reload();
        UpdateSlt();
    }
}
