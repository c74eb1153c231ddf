/*
 * Writes a cell and an object id as text like 3/5/12 and reads it back; both methods must keep the
 * same order.
 */
using System.Diagnostics.CodeAnalysis;

namespace Assets.Modules.Battle;

/// <summary>An object on a cell, as a text can tell it.</summary>
public record ObjInfo(GridPos pos, uint objID)
{
    public string ToText() => $"{pos.x}/{pos.y}/{objID}";

    /// <summary>
    /// Null, a wrong number of parts or a negative id gives false and a null info.
    /// </summary>
    public static bool Transfer(string? text, [NotNullWhen(true)] out ObjInfo? info)
    {
        info = text?.Split('/') is [var x, var y, var id] && int.TryParse(x, out var column) && int.TryParse(y, out var row) && uint.TryParse(id, out var obj)
            ? new ObjInfo(new GridPos(column, row), obj)
            : null;
        return info != null;
    }
}
