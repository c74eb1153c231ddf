/*
 * Turns a cell's mark bits and editor state into what its images show. Set calls UpdateCell after
 * changing marks, and UpdateCell redraws from the current state, so repeating it does no harm. It
 * walks Squares in order and gives each row that applies the next free layer through ShowSquare.
 * Outside the tools it also hides the tail image, so a path must be drawn after the marks are set.
 */
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The marks of a cell, as coloured squares that lie one on the other.</remarks>
public partial class BattleCell
{
    private static readonly Color Clear = Color.White.WithAlpha(0);
    private static readonly Color EditorOpen = new(1, 1, 1, 0.8f);
    private static readonly Color EditorLocked = new(0.48f, 0.48f, 0.9f, 0.9f);
    private static readonly Color EditorClosed = new(1, 0, 0, 0.9f);

    /// <summary>Lowest first. A square gives way to a mark that says more; those for which no layer is left drop out.</summary>
    private static readonly (Marks Mark, Marks Unless, string Sprite, bool Pulses)[] Squares =
    [
        (Marks.PlayerEdit, 0, "SquareBlue", false),
        (Marks.EnemyEdit, Marks.PlayerEdit, "SquareRed", false),
        (Marks.PlayerEventPos, 0, "SquarePlus", false),
        (Marks.EnemyEventPos, 0, "SquareRedTarget", false),
        (Marks.MoveFar, 0, "SquareBlue2", true),
        (Marks.Move, Marks.MoveFar, "SquareBlue", true),
        (Marks.SkillFar, 0, "SquareYellow2", true),
        (Marks.Skill, Marks.SkillFar, "SquareYellow", true),
        (Marks.Atk, 0, "SquareRed", true),
        (Marks.CureFar, 0, "SquareGreen2", true),
        (Marks.Cure, Marks.CureFar, "SquareGreen", true),
        (Marks.Danger, 0, "SquareRed", true),
        (Marks.EnemyDanger, 0, "SquareDanger02", true),
        (Marks.EnemyVeryDanger, 0, "SquareDanger03", true),
    ];

    [Wired] private Image m_CellBase = null!;
    [Wired] private Image[] m_CellLayer = null!;
    [Wired] private Image m_CellAnim = null!;

    /// <summary>Shows the marks, and takes the path away.</summary>
    public void UpdateCell()
    {
        if (m_BattleSquareAtlas == null)
            return;
        var isEditor = m_bEditor && !IsHide;
        // A full lock wins over IsLock, and a hidden cell stays transparent even in tools.
        m_CellBase.Color = !isEditor ? Clear : m_AllLock ? EditorClosed : IsLock ? EditorLocked : EditorOpen;
        m_CellTail.Object.Active = isEditor && m_bHasEvent;
        m_CellAnim.Object.Active = IsEditPartyTip && !IsHide;
        // Only for tools: in battle a redraw must leave the marker as ShowFocusCell or HideFocus
        // set it.
        if (isEditor)
            m_FocusWCell.Active = IsHover || HasArrow;
        var used = 0;
        foreach (var square in _marks == 0 || IsBlank ? [] : Squares.AsSpan())
        {
            // An Unless of 0 suppresses nothing, as Has(0) is false. With Move, MoveFar and Atk
            // set, layer 0 gets SquareBlue2, Move is skipped, and layer 1 gets SquareRed.
            if (Has(square.Mark) && !Has(square.Unless) && used < m_CellLayer.Length)
                ShowSquare(m_CellLayer[used++], m_BattleSquareAtlas[square.Sprite], square.Pulses);
        }
        // Switches off layers that an earlier call with more marks had filled.
        for (; used < m_CellLayer.Length; used++)
            m_CellLayer[used].Object.Active = false;
    }

    private static void ShowSquare(Image layer, Sprite? sprite, bool pulses)
    {
        layer.Sprite = sprite;
        // Layers are reused for different marks, so pulsing is set both ways each time.
        if (layer.Get<TweenGroup>() is { } tweens)
            tweens.Enabled = pulses;
        layer.Object.Active = true;
    }
}
