/*
 * Works out a camera centre and size for a planned action and hands both to the battle's camera.
 * ShowPreviewCamera picks the framing by the number of defenders and the skill's shape. All but
 * the whole-board view go through LookAt, which limits the size. Distances are counted in cells,
 * centres in world positions.
 */
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

// Brings all who take part in a planned action into view.
public sealed partial class BattleWnd
{
    public const float CAMERA_PREVIEW_SIZE = 3.5f;
    public const float CAMERA_SIZE_SCAL_PREVIEW = 2;

    /// <summary>
    /// Halves round to the even number: a longest side of 13 gives 6.5, then 6, so 18; 15 gives
    /// 7.5, then 8, so 24.
    /// </summary>
    private float WholeBoardSize => 3 * MathF.Round(Math.Max(m_battleBase.MapSize.x, m_battleBase.MapSize.y) / 2f, MidpointRounding.ToEven);

    public void ShowPreviewCamera(BattleUnit[] defenderUnits, SkillSetting skill, BattleUnit atkUnit, BattleUnit? targetUnit, BattleCell targetCell)
    {
        if (defenderUnits is [var only] && skill.SpreadShape != SpreadShape.ShiftAttack_LookTerrain)
        {
            targetUnit ??= only;
            // Places (2,3) and (5,7) lie 5 apart, which asks for size 10.
            LookAt((atkUnit.Object.Position + targetUnit.Object.Position) / 2 - 2 * Vector3.UnitY, Apart(PlaceOf(atkUnit), PlaceOf(targetUnit)) * CAMERA_SIZE_SCAL_PREVIEW);
        }
        else if (skill.SpreadShape.IsDash())
        {
            LookAt(Between(PlaceOf(atkUnit), targetCell.m_Pos) - Vector3.UnitY, Apart(PlaceOf(atkUnit), targetCell.m_Pos) * CAMERA_SIZE_SCAL_PREVIEW);
        }
        else if (skill.SpreadShape == SpreadShape.FillMap)
        {
            m_battleBase.MoveCameraObj(Vector3.Zero, m_battleBase.FitSize(WholeBoardSize));
        }
        else
        {
            MoveCameraPosAndSizeToUnitsCenter([.. defenderUnits, atkUnit], CAMERA_SIZE_SCAL_PREVIEW);
        }
    }

    /// <summary>Frames the longer of the two diagonals between the outermost units.</summary>
    public void MoveCameraPosAndSizeToUnitsCenter(BattleUnit[] units, float cameraSizeScal)
    {
        var (one, other) = new[] { (Corner(-1, 1), Corner(1, -1)), (Corner(1, 1), Corner(-1, -1)) }.MaxBy(ends => Apart(ends.Item1, ends.Item2));
        LookAt(Between(one, other), Apart(one, other) * cameraSizeScal);

        // A unit takes the corner only if it is at least as far out on both axes. For Corner(1,
        // 1), (3,1) replaces (0,0), but (1,4) then doesn't replace (3,1). There is no seed, so
        // units must not be empty.
        GridPos Corner(int x, int y) => units.Select(PlaceOf).Aggregate((corner, pos) => (pos.x - corner.x) * x >= 0 && (pos.y - corner.y) * y >= 0 ? pos : corner);
    }

    /// <summary>The chosen unit is seen where it has walked to.</summary>
    private GridPos PlaceOf(BattleUnit unit) => unit == m_battleBase.m_NowFocusUnit ? m_battleBase.m_MoveTmpPos : unit.m_Pos;

    private static float Apart(GridPos a, GridPos b) => new Vector2(a.x - b.x, a.y - b.y).Length();

    private Vector3 Between(GridPos a, GridPos b) => (m_battleBase.GetBattleCell(a)!.Object.Position + m_battleBase.GetBattleCell(b)!.Object.Position) / 2;

    /// <summary>
    /// The upper limit is applied last and wins: neighbours ask for 2 and get 3.5, but a board with
    /// a longest side of 2 allows only 3.
    /// </summary>
    private void LookAt(Vector3 centre, float size) =>
        m_battleBase.MoveCameraObj(centre, m_battleBase.FitSize(Math.Min(Math.Max(size, CAMERA_PREVIEW_SIZE), WholeBoardSize)));
}
