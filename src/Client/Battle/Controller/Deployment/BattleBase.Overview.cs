using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>What is seen of the board while the party is placed: where it will stand, and what decides the battle.</remarks>
public partial class BattleBase
{
    // What the panels of the deployment cover, in design units. The one on the left opens with the first choice.
    private const float CoveredLeft = 340;
    private const float CoveredRight = 10;
    private const float CoveredAbove = 76;
    private const float CoveredBelow = 180;

    // How far a cell and who stands on it reach beyond its middle.
    private static readonly Vector2 ReachDown = new(1.5f, 0.8f);
    private static readonly Vector2 ReachUp = new(1.5f, 2.2f);

    private IEnumerable<BattleCell> DecidingCells => m_CheckingWinPosForPlayer.Keys.Concat(m_CheckingWinPosForEnemy.Keys).Concat(m_CheckingLosePosForEnemy.Keys)
        .Concat(m_ProtectTarget.Select(unit => unit.m_Pos)).Select(GetBattleCell).OfType<BattleCell>()
        .Concat(AllCells.Where(cell => cell.IsPlayerEventPos || cell.IsEnemyEventPos)).Concat(m_EnemyBirthCells);

    /// <summary>Whether one of the cells lies where no panel of the deployment covers it.</summary>
    public bool IsInTheOpen(IEnumerable<BattleCell> cells)
    {
        var edge = Screen.Size / 2;
        return cells.Select(cell => m_BCamera.ToScreen(cell.Object.Position)).Any(place =>
            place.X > CoveredLeft - edge.X && place.X < edge.X - CoveredRight && place.Y > CoveredBelow - edge.Y && place.Y < edge.Y - CoveredAbove);
    }

    /// <summary>Shows the party's cells and all that decides the battle; where that lies too far apart, as much of it as fits in beside the party.</summary>
    public void CameraToBothSides()
    {
        var own = m_PlayerCells.ToList();
        if (own.Count == 0)
            return;
        var (covered, room) = (new Vector2(CoveredLeft - CoveredRight, CoveredBelow - CoveredAbove) / 2, Screen.Size - new Vector2(CoveredLeft + CoveredRight, CoveredBelow + CoveredAbove));
        var (party, all) = (Outline(own), Outline([.. own, .. DecidingCells]));
        var size = MathF.Min(SizeFor(all), MathF.Max(SizeFor(party), FitSize(FarthestZoom)));

        // In units of the world from here on. The party stays in view, whatever else does not.
        var unit = 2 * size / Screen.Size.Y;
        var rest = Vector2.Max(room * unit - (party.Most - party.Least), Vector2.Zero) / 2;
        var middle = (party.Least + party.Most) / 2;
        middle = Vector2.Clamp((all.Least + all.Most) / 2, middle - rest, middle + rest);
        KeepCameraSize(size);
        MoveCameraObj(m_BCameraObj.Position + AlongGround(middle - covered * unit), size);

        float SizeFor((Vector2 Least, Vector2 Most) outline)
        {
            var needed = (outline.Most - outline.Least) / room * Screen.Size.Y / 2;
            return MathF.Max(DefaultOrthographicSize, MathF.Max(needed.X, needed.Y));
        }
    }

    /// <summary>The room that cells and figures take in the picture, from its middle.</summary>
    private (Vector2 Least, Vector2 Most) Outline(List<BattleCell> cells)
    {
        var camera = m_BCamera.Object;
        Vector2[] seen = [.. cells.Select(cell => cell.Object.Position - camera.Position).Select(way => new Vector2(Vector3.Dot(way, camera.Right), Vector3.Dot(way, camera.Up)))];
        return (seen.Aggregate(Vector2.Min) - ReachDown, seen.Aggregate(Vector2.Max) + ReachUp);
    }
}
