namespace Vyr.Engine;

/// <summary>
/// How one axis of a scroll view moves: with the finger, on after it let go, past the ends against a growing pull, and
/// back. Offsets count in design units from the beginning of the content.
/// </summary>
internal sealed class ScrollMotion
{
    // How quickly a glide dies down, and how hard ends and pages pull, each for a second.
    private const float Friction = 2.2f;
    private const float Pull = 14;
    private const float WheelSpeed = 16;

    // How far the content follows the finger past an end; less is stiffer.
    private const float Give = 0.75f;

    // In design units a second; what is slower has come to rest.
    private const float Rest = 4;

    private bool _isDragged;
    private float _finger;
    private float _moved;
    private float _velocity;
    private float _wheel;
    private float? _goal;

    public float Offset { get; private set; }

    /// <summary>The length of the content that does not fit, 0 if all does.</summary>
    public float Hidden { get; set; }

    /// <summary>The length that is seen at a time.</summary>
    public float Seen { get; set; }

    /// <summary>Lets the content rest only at multiples of this; 0 for anywhere.</summary>
    public float PageSize { get; set; }

    /// <summary>How far the content is past its beginning (negative) or end.</summary>
    public float Over => Offset < 0 ? Offset : MathF.Max(Offset - Hidden, 0);

    /// <summary>0 at the beginning, 1 at the end; past them it counts in lengths of what is seen.</summary>
    public float Share
    {
        get
        {
            // Where everything fits, beginning and end are one, and the pull alone tells which of them is meant.
            var inside = Offset <= 0 ? 0 : Offset >= Hidden ? 1 : Offset / Hidden;
            return Seen <= 0 ? inside : inside + Over / Seen;
        }
    }

    public void Stop()
    {
        (_velocity, _wheel, _goal) = (0, 0, null);
    }

    /// <summary>A finger that holds the content goes on from there.</summary>
    public void JumpTo(float offset)
    {
        Stop();
        Offset = offset;
        _finger = Offset - Over + Stretch(Over);
    }

    public void BeginDrag()
    {
        JumpTo(Offset);
        _isDragged = true;
        _moved = 0;
    }

    public void Drag(float movement)
    {
        _finger += movement;
        _moved += movement;
        Offset = Follow(_finger);
    }

    public void EndDrag()
    {
        _isDragged = false;
        if (PageSize > 0)
            GlideTo(PageNear(Offset + Math.Clamp(_velocity * 0.2f, -PageSize * 0.6f, PageSize * 0.6f)));
    }

    public void Turn(float distance, bool overshoots)
    {
        // Turning back must not first eat up what is left of the way forth.
        if (_wheel * distance < 0)
            _wheel = 0;
        (_velocity, _goal) = (0, null);
        if (PageSize > 0)
            GlideTo(PageNear(Offset + MathF.CopySign(PageSize, distance)));
        else
            _wheel = overshoots ? _wheel + distance : Math.Clamp(Offset + _wheel + distance, 0, Hidden) - Offset;
    }

    public void GlideTo(float offset)
    {
        _wheel = 0;
        _goal = Math.Clamp(offset, 0, Hidden);
    }

    public void Step(float seconds)
    {
        if (_isDragged)
        {
            if (seconds > 0)
                _velocity += (_moved / seconds - _velocity) * MathF.Min(1, seconds * 12);
            _moved = 0;
        }
        else if (MathF.Abs(_wheel) > 0.5f)
        {
            var move = _wheel * (1 - MathF.Exp(-WheelSpeed * seconds));
            _wheel -= move;
            Offset = Follow(Offset - Over + Stretch(Over) + move);
        }
        else if (_goal is { } goal)
        {
            PullTo(goal, seconds);
            if (Offset == goal)
                _goal = null;
        }
        else if (Over != 0)
        {
            PullTo(Offset - Over, seconds);
        }
        else if (_velocity != 0)
        {
            Offset += _velocity * seconds;
            _velocity *= MathF.Exp(-Friction * seconds);
            if (MathF.Abs(_velocity) < Rest)
                _velocity = 0;
        }
    }

    /// <summary>Pulls as hard as it can without swinging past the goal.</summary>
    private void PullTo(float goal, float seconds)
    {
        var away = Offset - goal;
        var step = (_velocity + Pull * away) * seconds;
        var left = MathF.Exp(-Pull * seconds);
        Offset = goal + (away + step) * left;
        _velocity = (_velocity - Pull * step) * left;
        if (MathF.Abs(Offset - goal) < 0.25f && MathF.Abs(_velocity) < Rest * 4)
            (Offset, _velocity) = (goal, 0);
    }

    private float PageNear(float offset) => MathF.Round(offset / PageSize) * PageSize;

    /// <summary>Where the content is while the finger has pulled it to a place that may lie past an end.</summary>
    private float Follow(float finger)
    {
        var inside = Math.Clamp(finger, 0, Hidden);
        var over = finger - inside;
        return over == 0 || Seen <= 0 ? inside : inside + MathF.CopySign(Seen * (1 - 1 / (MathF.Abs(over) * Give / Seen + 1)), over);
    }

    /// <summary>How far the finger pulls for the content to be this far past an end.</summary>
    private float Stretch(float over)
    {
        if (over == 0 || Seen <= 0)
            return 0;
        var share = MathF.Min(MathF.Abs(over) / Seen, 0.95f);
        return MathF.CopySign(Seen * (1 / (1 - share) - 1) / Give, over);
    }
}
