using System.Numerics;

namespace Vyr.Engine;

/// <summary>Gives its box the size that the text, image or row on the same object would like.</summary>
public sealed class Fit : Arrangement
{
    private bool _width;
    private bool _height;
    private Vector2 _limit = new(float.PositiveInfinity);

    public bool Width
    {
        get => _width;
        set => Set(ref _width, value);
    }

    public bool Height
    {
        get => _height;
        set => Set(ref _height, value);
    }

    /// <summary>The largest size that it gives; a text wraps there.</summary>
    public Vector2 Limit
    {
        get => _limit;
        set => Set(ref _limit, value);
    }

    protected override void Arrange()
    {
        if (FindSource() is not { } source)
            return;
        if (_width)
            Box.Size = Box.Size with { X = Math.Min(source.PreferredSize.X, _limit.X) };
        // Read again: the height of a text depends on the width that it has just been given.
        if (_height)
            Box.Size = Box.Size with { Y = Math.Min(source.PreferredSize.Y, _limit.Y) };
    }

    /// <summary>The last one counts: a button knows better than the image behind it.</summary>
    private IPreferredSize? FindSource()
    {
        for (var i = Object.Components.Count - 1; i >= 0; i--)
        {
            if (Object.Components[i] is IPreferredSize source)
                return source;
        }

        return null;
    }
}
