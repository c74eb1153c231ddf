using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// Fills its object, usually a row, column or grid, with cells: those that are there are used again, and what is too many
/// is hidden. For lists that are longer than the screen take a <see cref="ListView"/>.
/// </summary>
public sealed class CellGroup : Component
{
    private readonly List<SceneObject> _cells = [];

    [Wired] private Template Cell = null!;

    /// <summary>Shows one cell for each entry.</summary>
    public void Show<TCell, TData>(IReadOnlyList<TData> entries, Action<TCell, TData> fill)
        where TCell : class
    {
        while (_cells.Count < entries.Count)
            _cells.Add(Cell.Copy(Object));
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].Active = i < entries.Count;
            if (i < entries.Count)
                fill(_cells[i].GetBelow<TCell>(includeInactive: true)!, entries[i]);
        }
    }
}
