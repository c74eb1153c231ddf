using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The piece of a path that leads over the cell. Tools show the numbers of events in its place.</remarks>
public partial class BattleCell
{
    // By MoveDirect. Unturned, the start leaves to the left, and the corner joins the lower side with the right one.
    private static readonly float[] StartAngles = [270, 90, 0, 180];
    private static readonly float[,] TurnAngles = { { 90, 90, 270, 0 }, { 90, 90, 180, 90 }, { 90, 0, 0, 0 }, { 180, 270, 0, 0 } };

    [Wired] private Image m_CellTail = null!;
    [Wired("CellTail")] private TweenScale _tailPulse = null!;

    private bool m_bHasEvent;

    public Sprite? SpriteSquareLine1 { get; set; }

    public Sprite? SpriteSquareLine2 { get; set; }

    public Sprite? SpriteSquareLine3 { get; set; }

    public Sprite? SpriteSquareMainTarget { get; set; }

    /// <param name="aMoveDirect">The first step.</param>
    public void ShowMoveRailStart(MoveDirect aMoveDirect) => ShowRail(SpriteSquareLine1, StartAngles[(int)aMoveDirect]);

    /// <param name="beforeMove">The step onto the cell.</param>
    /// <param name="nextMove">The step that leaves it.</param>
    public void ShowMoveRailTurn(MoveDirect beforeMove, MoveDirect nextMove)
    {
        var isStraight = (beforeMove.ToStep().x == 0) == (nextMove.ToStep().x == 0);
        ShowRail(isStraight ? SpriteSquareLine2 : SpriteSquareLine3, TurnAngles[(int)beforeMove, (int)nextMove]);
    }

    public void ShowMoveRailFinal() => ShowRail(SpriteSquareMainTarget, null);

    public void ShowMoveForEditor(int nNum, bool bOur, Atlas battleWordAtlas, CameraRote turn = CameraRote._0)
    {
        m_bHasEvent = true;
        ShowTail(battleWordAtlas[$"w_{(bOur ? "Blue" : "Red")}_{nNum}"], false);
        // Upright for the camera, and of a digit's shape instead of the cell's.
        (m_CellTail.Object.LocalAngles, m_CellTail.Object.LocalScale) = (turn.LabelAngles(), new Vector3(nNum < 10 ? 0.35f : 0.6f, 0.7f, 1));
    }

    public void CloseMoveForEditor()
    {
        m_bHasEvent = false;
        m_CellTail.Object.Active = false;
    }

    /// <param name="angle">None for the end of the path, which pulses instead.</param>
    private void ShowRail(Sprite? sprite, float? angle)
    {
        if (!CanShowMarkers)
            return;
        if (angle is { } z)
            m_CellTail.Object.LocalAngles = new Vector3(0, 0, z);
        ShowTail(sprite, angle == null);
    }

    private void ShowTail(Sprite? sprite, bool pulses)
    {
        m_CellTail.Sprite = sprite;
        m_CellTail.Object.Active = sprite != null;
        _tailPulse.Enabled = pulses;
        if (!pulses)
            _tailPulse.ResetToBeginning();
    }
}
