using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace MapSpace;

// The pictures of the street, and how far they can slide.
public sealed partial class VillageWnd
{
    /// <summary>Villages are drawn this high, and grow with a higher screen.</summary>
    private const float ViewHeight = 720;
    private const float HeroMargin = 55;

    private static readonly Layer[] Layers = Enum.GetValues<Layer>();

    /// <summary>In the order of <see cref="Layer"/>.</summary>
    [Wired("Area")] private VillageLayer[] _areas = null!;
    [Wired(".")] private Box _screen = null!;

    /// <summary>Hangs by its middle.</summary>
    [Wired] private Template UpImagePrefab = null!;

    /// <summary>Stands on the lower edge of the screen.</summary>
    [Wired] private Template DownImagePrefab = null!;

    private float _halfWidth;

    /// <summary>From the back to the front.</summary>
    public enum Layer
    {
        Sky,
        BG,
        LongShot1,
        LongShot2,
        Road,
        MediumShot,
        CloseShot,
    }

    public bool IsCalcBorderEnd { get; private set; }

    private VillageLayer Road => AreaOf(Layer.Road);

    // A road that is narrower than the view stands still.
    private float RightBorder => Math.Max(Road.Right - _halfWidth, 0);

    private float LeftBorder => Math.Min(Road.Left + _halfWidth, 0);

    public VillageLayer AreaOf(Layer layer) => _areas[(int)layer];

    private void ForgetBorders() => IsCalcBorderEnd = false;

    private IEnumerator SetVillagePic(Layer layer)
    {
        var village = m_VillageSetting;
        var (pictures, moveScale) = layer switch
        {
            Layer.Sky => (village.SkyDatas, village.SkyMoveScale),
            Layer.BG => (village.BGDatas, village.BGMoveScale),
            Layer.LongShot1 => (village.LongShot1Datas, village.LongShot1MoveScale),
            Layer.LongShot2 => (village.LongShot2Datas, village.LongShot2MoveScale),
            Layer.Road => (village.RoadDatas, 1),
            Layer.MediumShot => (village.MediumShotDatas, 1),
            _ => (village.CloseShotDatas, village.CloseShotMoveScale),
        };
        yield return AreaOf(layer).Load(village, pictures, layer is Layer.Road or Layer.CloseShot ? DownImagePrefab : UpImagePrefab, moveScale);
        IsCalcBorderEnd |= layer == Layer.Road;
    }

    private void FitView()
    {
        var scale = Math.Max(_screen.Size.Y / ViewHeight, 1);
        var halfWidth = _screen.Size.X / scale / 2;
        if (halfWidth == _halfWidth)
            return;
        _halfWidth = halfWidth;
        Content.LocalScale = new Vector3(scale, scale, 1);
        Walk(0);
    }

    private void SlideTo(float roadX)
    {
        foreach (var area in _areas)
            area.X = roadX * area.MoveScale;
    }
}
