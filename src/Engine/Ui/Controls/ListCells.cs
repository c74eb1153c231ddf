namespace Vyr.Engine;

/// <summary>A list source made of two functions, with cells of one kind and size.</summary>
internal sealed class ListCells(int count, Action<SceneObject, int> fill) : IListSource
{
    private float _size;

    /// <summary>Cells that are filled through a component of theirs.</summary>
    public static ListCells Of<T>(int count, Action<T, int> fill)
        where T : class =>
        new(count, (cell, index) => fill(cell.GetBelow<T>(includeInactive: true) ?? throw new InvalidOperationException($"{cell} has no {typeof(T).Name}."), index));

    public int GetNumberOfCells(ListView list) => count;

    public float GetCellViewSize(ListView list, int index) => _size > 0 ? _size : _size = list.NaturalCellSize;

    public SceneObject GetCellView(ListView list, int index)
    {
        var cell = list.TakeCell();
        fill(cell, index);
        return cell;
    }
}
