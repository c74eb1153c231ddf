using System.Numerics;

namespace Vyr.Engine;

/// <summary>Cells that wait to show another entry, by what they were copied from.</summary>
internal sealed class CellPool
{
    private readonly Dictionary<Template, Queue<SceneObject>> _free = [];
    private readonly Dictionary<Template, Vector2> _sizes = [];

    /// <summary>Gives the cell that waits longest: after a reload that is the one which showed the same entry.</summary>
    public SceneObject Take(Template template, SceneObject parent)
    {
        while (Of(template).TryDequeue(out var cell))
        {
            if (!cell.Alive())
                continue;
            cell.Active = true;
            return cell;
        }

        return template.Copy(parent);
    }

    /// <summary>Takes a cell back. It stays switched on until <see cref="Rest"/>, so that one used at once never blinks.</summary>
    public void PutBack(SceneObject cell)
    {
        if (cell.Alive() && cell.Template != null)
            Of(cell.Template).Enqueue(cell);
    }

    /// <summary>Switches off what is not used.</summary>
    public void Rest()
    {
        foreach (var cells in _free.Values)
        {
            foreach (var cell in cells)
                cell.Active = false;
        }
    }

    /// <summary>The size that the template's copies have of their own.</summary>
    public Vector2 SizeOf(Template template, SceneObject parent)
    {
        if (_sizes.TryGetValue(template, out var size))
            return size;
        var cell = Take(template, parent);
        PutBack(cell);
        return _sizes[template] = cell.Box?.Size ?? Vector2.Zero;
    }

    private Queue<SceneObject> Of(Template template)
    {
        if (!_free.TryGetValue(template, out var cells))
            _free[template] = cells = [];
        return cells;
    }
}
