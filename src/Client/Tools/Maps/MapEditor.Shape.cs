/*
 * Tilts and raises the selected cells through four fields, each with a plus and a minus button. An
 * index from 0 to 3 ties a field to its buttons and its value, so ShapeInputs and the two button
 * arrays must share one order. Buttons and typed text both end in Reshape, which changes each
 * cell's tile and then copies all four values to its point.
 */
using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The tilt and the height of the selected cells: four values, of which the first three are angles.</remarks>
public sealed partial class MapEditor
{
    private const int Height = 3;
    private const float AngleStep = 0.5f, HeightStep = 0.1f;

    [Wired] private InputField m_CellRX = null!, m_CellRY = null!, m_CellRZ = null!, m_CellHeight = null!;
    [Wired] private Button m_CellRotationXAdd = null!, m_CellRotationYAdd = null!, m_CellRotationZAdd = null!, m_CellHeightAdd = null!;
    [Wired] private Button m_CellRotationXMinus = null!, m_CellRotationYMinus = null!, m_CellRotationZMinus = null!, m_CellHeightMinus = null!;

    private InputField[] ShapeInputs => [m_CellRX, m_CellRY, m_CellRZ, m_CellHeight];

    /// <summary>
    /// The height is the raw z, so one press of plus on a cell at 0 makes it -0.1, and the field
    /// shows it with that sign.
    /// </summary>
    private static float ValueOf(BattleCell cell, int value) => value == Height ? cell.Object.LocalPosition.Z : cell.Object.LocalAngles[value];

    private void SetUpShape()
    {
        Button[] more = [m_CellRotationXAdd, m_CellRotationYAdd, m_CellRotationZAdd, m_CellHeightAdd];
        Button[] less = [m_CellRotationXMinus, m_CellRotationYMinus, m_CellRotationZMinus, m_CellHeightMinus];
        foreach (var (value, input) in ShapeInputs.Index())
        {
            // Cells rise towards -z.
            var step = value == Height ? -HeightStep : AngleStep;
            // Steps from each cell's own value, so differences within the selection remain, while
            // a typed value makes them all equal.
            more[value].Clicked = () => Reshape(value, old => old + step);
            less[value].Clicked = () => Reshape(value, old => old - step);
            input.Ended = text => onChangeCellInput(text, value);
        }
    }

    // Adding zero takes the sign off a negative one.
    private static string TextOf(BattleCell cell, int value) => $"{MathF.Round(ValueOf(cell, value), 2) + 0f:0.00}";

    private void ShowShape(BattleCell cell)
    {
        foreach (var (value, input) in ShapeInputs.Index())
            input.Text = TextOf(cell, value);
    }

    private void onChangeCellInput(string text, int value)
    {
        // A field that was only passed through would round the cell, and all others to it.
        if (m_FocusCells is not [.., var last] || text == TextOf(last, value) || NumberFields.ToFloat(text) is not { } typed)
            return;
        var step = value == Height ? HeightStep : AngleStep;
        // Rounds to the nearest step, with halves going up. For an angle, 1.3 gives floor(1.55 /
        // 0.5) = 3 steps, so 1.5; -0.25 gives 0.
        var applied = MathF.Floor((typed + step / 2) / step) * step;
        EngineLog.Info($"{applied}");
        // A huge number can overflow to infinity in the division by the step, and must not reach
        // the tiles.
        if (float.IsFinite(applied))
            Reshape(value, _ => applied);
    }

    private void Reshape(int value, Func<float, float> change) => EditCells((cell, point) =>
    {
        var (tile, changed) = (cell.Object, change(ValueOf(cell, value)));
        if (value == Height)
            tile.LocalPosition = tile.LocalPosition with { Z = changed };
        else
            tile.LocalAngles = tile.LocalAngles.WithElement(value, changed);
        point.SetDataForCell(tile.LocalAngles.X, tile.LocalAngles.Y, tile.LocalAngles.Z, tile.LocalPosition.Z);
    });
}
