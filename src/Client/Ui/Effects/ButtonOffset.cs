/*
 * Shifts a target away from its resting position on hover and press. OnUpdate records the target
 * and where it rests; the pointer hooks then place it at that position plus an offset, so repeated
 * events do not add up.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Moves an object a little while the pointer is over the button, and the other way while it is pressed.</summary>
public sealed class ButtonOffset : ButtonFeedback
{
    [Wired] public SceneObject? TargetRect;

    public Vector2 HighlightedOffset = new(-0.5f, 0.5f);
    public Vector2 PressedOffset = new(1, -1);

    private SceneObject? AppliedTargetRect;
    private Vector3 StartPosition;
    private bool InDown;

    protected override void OnUpdate()
    {
        var target = TargetRect ?? Object;
        // Reading the position again each frame would take a shifted place for the resting one.
        if (AppliedTargetRect == target)
            return;
        AppliedTargetRect = target;
        StartPosition = target.LocalPosition;
    }

    protected override void Enter()
    {
        if (!InDown)
            MoveBy(HighlightedOffset);
    }

    protected override void Leave()
    {
        // A press outranks hovering: the pressed offset stays until Release, even if the pointer
        // leaves.
        if (!InDown)
            MoveBy(Vector2.Zero);
    }

    protected override void Press()
    {
        InDown = true;
        MoveBy(PressedOffset);
    }

    protected override void Release()
    {
        InDown = false;
        MoveBy(Vector2.Zero);
    }

    private void MoveBy(Vector2 offset)
    {
        if (AppliedTargetRect != null)
            AppliedTargetRect.LocalPosition = StartPosition + new Vector3(offset, 0);
    }
}
