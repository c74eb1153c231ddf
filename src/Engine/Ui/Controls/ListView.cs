using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Shows entries of a list in cells, of which it makes only as many as are seen. It needs a <see cref="ScrollView"/> on
/// the same object and moves the way that one does. Cells that left the view are filled anew for others.
/// </summary>
/// <example><c>list.Show&lt;MailObj&gt;(mails.Count, (cell, i) =&gt; cell.SetData(mails[i]));</c></example>
public sealed partial class ListView : Component
{
    private readonly CellPool _pool = new();
    private readonly List<(int Index, SceneObject Cell)> _shown = [];
    private IListSource? _source;
    private ScrollView? _view;

    /// <summary>What cells are copied from.</summary>
    public Template? Cell { get; set; }

    /// <summary>Cells side by side; 0 for as many as fit.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>Whether a last row that is not full stands in the middle, not at the beginning.</summary>
    public bool CentersRest { get; set; }

    /// <summary>How many entries it shows, seen or not.</summary>
    public int Count => _count;

    /// <summary>Room between cells: across and down.</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>Room before the first and after the last cell, along the way in which the list moves.</summary>
    public float Padding { get; set; }

    /// <summary>Where the entries come from. Setting it fills the list from its beginning.</summary>
    public IListSource? Source
    {
        get => _source;
        set
        {
            _source = value;
            Reload();
        }
    }

    public ScrollView View => _view ??= Object.GetOrAdd<ScrollView>();

    /// <summary>The cells that are there, with the entries that they show.</summary>
    public IReadOnlyList<(int Index, SceneObject Cell)> Cells => _shown;

    /// <summary>Where the list stands, from 0 at its beginning to 1 at its end.</summary>
    public float Share => Hidden <= 0 ? 0 : Math.Clamp(Offset / Hidden, 0, 1);

    /// <summary>The length of the list that does not fit into the view.</summary>
    public float Hidden => Along(View.Hidden);

    /// <summary>The length of a cell as its template has it.</summary>
    internal float NaturalCellSize => Along(_pool.SizeOf(RequiredCell, View.Content!.Object));

    private bool IsDown => View.IsVertical;

    private float Offset => Along(View.Offset);

    private Template RequiredCell => Cell ?? throw new InvalidOperationException($"{this} has no Cell to copy.");

    /// <summary>Shows entries in copies of <see cref="Cell"/>, from the beginning.</summary>
    public void Show(int count, Action<SceneObject, int> fill) => Source = new ListCells(count, fill);

    /// <summary>Shows entries in copies of <see cref="Cell"/>, from the beginning, filled through a component of theirs.</summary>
    public void Show<T>(int count, Action<T, int> fill)
        where T : class =>
        Source = ListCells.Of(count, fill);

    /// <summary>A cell to fill: one that went out of view, or a new copy.</summary>
    public SceneObject TakeCell(Template? template = null) => _pool.Take(template ?? RequiredCell, View.Content!.Object);

    /// <summary>A cell to fill, by a component of it.</summary>
    public T TakeCell<T>(Template? template = null)
        where T : class =>
        TakeCell(template).GetBelow<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"A cell of {this} has no {typeof(T).Name}.");

    /// <summary>
    /// Asks the source for everything anew and shows the list from a share of its way, 0 being the beginning. The cells
    /// that are seen are there when the call returns.
    /// </summary>
    public void Reload(float share = 0)
    {
        if (_source == null)
            return;
        PutBack(keepFrom: 0, keepTo: 0);
        Measure();
        SetOffset(Math.Clamp(share, 0, 1) * Hidden);
        ShowCells();
        _pool.Rest();
    }

    /// <summary>As <see cref="Show{T}"/>, but without moving the list: for entries that have changed, come or gone while the player looks at them.</summary>
    public void Refresh<T>(int count, Action<T, int> fill)
        where T : class
    {
        _source = ListCells.Of(count, fill);
        Refresh();
    }

    /// <summary>Asks the source for everything anew without moving the list.</summary>
    public void Refresh()
    {
        if (_source == null)
            return;
        var offset = Offset;
        PutBack(keepFrom: 0, keepTo: 0);
        Measure();
        SetOffset(Math.Clamp(offset, 0, Hidden));
        ShowCells();
        _pool.Rest();
    }

    /// <summary>Brings an entry to the middle of the view, as far as the list reaches.</summary>
    public void ScrollTo(int index, bool glides = false)
    {
        if (_count == 0)
            return;
        var row = Math.Clamp(index, 0, _count - 1) / RowLength;
        var middle = (_starts[row] + _starts[row + 1] - AlongSpacing) / 2;
        var offset = Math.Clamp(middle - Along(Box.Size) / 2, 0, Hidden);
        if (glides)
            View.GlideTo(IsDown ? new Vector2(0, offset) : new Vector2(offset, 0));
        else
            SetOffset(offset);
        ShowCells();
    }

    /// <summary>Moves the list no further than it takes to see an entry whole. An index that there is not changes nothing.</summary>
    public void Reveal(int index)
    {
        if (index < 0 || index >= _count)
            return;
        var row = index / RowLength;
        var (from, to) = (_starts[row] - Padding, _starts[row + 1] - AlongSpacing + Padding);
        SetOffset(Math.Min(Math.Max(Offset, to - Along(Box.Size)), from));
        ShowCells();
    }

    protected override void OnEnabled() => Loop.Layout += ShowCells;

    protected override void OnDisabled() => Loop.Layout -= ShowCells;

    private void SetOffset(float offset) => View.Offset = IsDown ? new Vector2(0, offset) : new Vector2(offset, 0);

    private float Along(Vector2 value) => IsDown ? value.Y : value.X;

    private float Across(Vector2 value) => IsDown ? value.X : value.Y;
}
