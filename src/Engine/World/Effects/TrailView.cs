using System.Numerics;

namespace Vyr.Engine;

/// <summary>A band that stays where its object went, and fades.</summary>
public sealed class TrailView : WorldGraphic
{
    private readonly List<(Vector3 Place, double Time)> _points = [];
    private Vector3[] _places = [];

    /// <summary>Seconds after which a piece is gone.</summary>
    public float Life { get; set; } = 0.4f;

    /// <summary>How far the object goes before the band gets another corner.</summary>
    public float Step { get; set; } = 0.05f;

    /// <summary>Widths from the end to the object, at even distances.</summary>
    public float[] Widths { get; set; } = [0, 0.2f];

    /// <summary>Colours from the end to the object, at even distances.</summary>
    public Color[] Colors { get; set; } = [Color.Clear, Color.White];

    public Sprite? Sprite { get; set; }

    public bool Glows { get; set; }

    protected internal override void Draw(Painter painter)
    {
        if (_places.Length < _points.Count + 1)
            _places = new Vector3[_points.Count * 2 + 8];
        for (var i = 0; i < _points.Count; i++)
            _places[i] = _points[i].Place;
        _places[_points.Count] = Object.Position;
        Ribbon.Draw(painter, _places.AsSpan(0, _points.Count + 1), Sprite, Widths, Colors, Color, Glows);
    }

    protected internal override bool IsHit(Vector2 point) => false;

    protected override void OnEnabled() => _points.Clear();

    protected override void OnUpdate()
    {
        var place = Object.Position;
        if (_points.Count == 0 || Vector3.Distance(_points[^1].Place, place) >= Step)
            _points.Add((place, Clock.Time));
        var gone = 0;
        while (gone < _points.Count && Clock.Time - _points[gone].Time > Life)
            gone++;
        _points.RemoveRange(0, gone);
    }
}
